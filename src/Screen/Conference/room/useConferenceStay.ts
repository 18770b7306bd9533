import { useEffect, useState } from 'react';
import { CLOSING_TIME } from '../../../Components/dialogs/BottomSheet';
import { translate } from '../../../i18n/i18n';
import { useRoomSettings } from '../../../meeting/roomSettings';
import { useRoomTiles } from '../../../meeting/useRoomTiles';
import type { RoomClient } from '../../../platform/videoRooms/RoomClient';
import type { RoomEvent, RoomNotes, TrackKind } from '../../../platform/videoRooms/records';
import { useSession } from '../../../session/useSession';
import { showToast } from '../../../utils/showToast';
import { useDebounced } from '../../../utils/useDebounced';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { askForToken } from '../shared/askForToken';
import type { VideoConferenceRoom } from '../shared/openRoom';
import { carryOut } from './carryOut';
import { aboutOf, isGuest } from './people';
import type { RoomTool } from './tools/RoomTool';
import { useCabin } from './useCabin';
import { useRoomChat } from './useRoomChat';

/** A host wants the doctor to take a role, or to switch something on. */
export type HostRequest = { from: string } & ({ role: string } | { device: TrackKind });

/** What lies over the room; one thing at a time */
export type OpenPart = 'leave' | 'people' | 'chat' | 'cabins' | RoomTool;

const requestIn = (change: RoomEvent): HostRequest | undefined => {
  if (change.event === 'roleChangeRequest')
    return { from: change.requestedBy?.name ?? '', role: change.suggestedRole.name };
  if (change.event === 'trackStateChangeRequest' && !change.mute)
    return { from: change.requestedBy?.name ?? '', device: change.track.type };
  return undefined;
};

/** The doctor's stay in a conference room. He comes in without being seen or heard, unless he wants. */
export const useConferenceStay = ({ room_token, room_id, role }: VideoConferenceRoom) => {
  const { userID = 0, name = '', avatar } = useSession() ?? {};
  const [pass, setPass] = useState(room_token);
  const [openPart, setOpenPart] = useState<OpenPart>();
  const [notes, setNotes] = useState<RoomNotes>({});
  const [request, setRequest] = useState<HostRequest>();

  const follow = (change: RoomEvent, room: RoomClient) => {
    if (change.event === 'join') hearAnew(room);
    if (change.event === 'message') chat.add(change.message);
    setNotes(room.notes);
    const asked = requestIn(change);
    if (asked) setRequest(asked);
    if (change.event === 'peerUpdate' && change.type === 'roleChanged' && change.peer.isLocal) {
      // Both belong to what he was before.
      setRequest(undefined);
      setOpenPart((part) => (part === 'cabins' ? undefined : part));
    }
    if (!('reason' in change)) return;
    // There is nothing to do any more in whatever is open.
    setRequest(undefined);
    setOpenPart(undefined);
  };

  const metadata = JSON.stringify({ avatar: avatar ?? '', isHandRaised: false });
  const { mutedAudio: isAudioMuted, mutedVideo: isVideoMuted } = useRoomSettings();
  const entry = { pass, name, metadata, isAudioMuted, isVideoMuted };
  const stay = useRoomTiles(entry, follow);
  const { hmsInstanceRef, localPeer, peers, trouble } = stay;
  const room = () => hmsInstanceRef.current;
  const chat = useRoomChat(openPart === 'chat', room);
  const { hearAnew, ...listening } = useCabin({ room, localPeer, peers });

  const switchHand = useOneAtATime(async () => {
    const about = aboutOf(localPeer);
    const turned = { ...about, isHandRaised: !about.isHandRaised, isBRBOn: false };
    await carryOut(room()?.requests.describe({ metadata: JSON.stringify(turned) }));
  });

  const hasNoHand = !!localPeer && !isGuest(localPeer);
  const isHandLeftUp = hasNoHand && !trouble && !!aboutOf(localPeer).isHandRaised;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, and again when the room was out of reach
  useEffect(() => {
    if (isHandLeftUp) void switchHand();
  }, [isHandLeftUp]);

  const joinAgain = useOneAtATime(async () => {
    if (trouble !== 'refused') return stay.joinRoom();
    const place = { user_id: userID, room_id, role };
    await askForToken(place).then(setPass, () =>
      showToast(false, 'error', translate('circle.joinConfRoomNope')),
    );
  });

  const acceptRequest = async () => {
    setRequest(undefined);
    if (request && 'device' in request) room()?.devices.setMuted(request.device, false);
    else await carryOut(room()?.requests.acceptRoleChange());
  };

  const hasClosed = useDebounced(!openPart, CLOSING_TIME) && !openPart;

  return {
    ...{ ...stay, ...listening, joinAgain, notes, chat, openPart, setOpenPart, switchHand },
    ...{ request, acceptRequest, rejectRequest: () => setRequest(undefined) },
    /** Whoever is reading or writing answers afterwards. */
    isAsked: !!request && hasClosed,
  };
};

export type ConferenceStay = ReturnType<typeof useConferenceStay>;
