import { useEffect, useRef, useState } from 'react';
import { aboutOf, switchOwnHand } from '../../../meeting/aboutPeer';
import { useLeaveQuestion } from '../../../meeting/useLeaveQuestion';
import { useRoom } from '../../../meeting/useRoom';
import { useRoomChat } from '../../../meeting/useRoomChat';
import type { RoomEvent, TrackKind } from '../../../platform/videoRooms/records';
import { useDoctor } from '../../../session/useDoctor';
import { useSession } from '../../../session/useSession';
import { tuningOf, useRoomSettings } from '../../../store/roomSettings';
import { avatarUrl } from '../../../utils/avatarUrl';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { askForToken } from '../shared/askForToken';
import type { VideoConferenceRoom } from '../shared/openRoom';
import { isGuest } from './people';
import { tellIfFailed } from './tellIfFailed';
import type { RoomTool } from './tools/RoomTool';
import { useCabin } from './useCabin';

/** A host wants the doctor to take a role, or to switch something on. */
export type HostRequest = { from?: string } & ({ role: string } | { device: TrackKind });

type ChatPart =
  | 'chat'
  /** The chat with a choice of who gets a message. No control of the room opens it. */
  | 'chatFilter';

/** What lies over the room; one thing at a time */
type OpenPart =
  | ChatPart
  | 'leave'
  | 'people'
  | 'cabins'
  | RoomTool
  /** The room as one small picture. No control of the room opens it. */
  | 'picture';

export const isChat = (part?: OpenPart): part is ChatPart =>
  part === 'chat' || part === 'chatFilter';

const requestIn = (change: RoomEvent): HostRequest | undefined => {
  if (change.event === 'roleChangeRequest')
    return { from: change.requestedBy?.name, role: change.suggestedRole.name };
  if (change.event === 'trackStateChangeRequest' && !change.mute)
    return { from: change.requestedBy?.name, device: change.track.type };
  return undefined;
};

/**
 * The doctor's stay in a conference room. Microphone and camera start as in his settings for these
 * rooms.
 */
export const useConferenceStay = ({ room_token, room_id, role }: VideoConferenceRoom) => {
  const { userID = 0 } = useSession() ?? {};
  const { name = '', user } = useDoctor();
  const pass = useRef<string | undefined>(room_token);
  const [part, setPart] = useState<OpenPart>();
  /** The doctor comes back to it from whatever he opens meanwhile. */
  const [chatPart, setChatPart] = useState<ChatPart>();
  const openPart = part ?? chatPart;
  const setOpenPart = (next?: OpenPart) => {
    if (isChat(next)) setChatPart(next);
    else if (!next && !part) setChatPart(undefined);
    setPart(isChat(next) ? undefined : next);
  };
  const [request, setRequest] = useState<HostRequest>();

  const follow = (change: RoomEvent) => {
    const asked = requestIn(change);
    if (asked) setRequest(asked);
    if (change.event === 'peerUpdate' && change.type === 'roleChanged' && change.peer.isLocal) {
      // The request and the choice of interpreters were meant for the former role.
      setRequest(undefined);
      setPart((open) => (open === 'cabins' ? undefined : open));
    }
    if (!('reason' in change)) return;
    if (change.reason === 'refused') pass.current = undefined;
    // The doctor is out of the room, so close whatever is open.
    setRequest(undefined);
    setPart(undefined);
    setChatPart(undefined);
  };

  // Members who aren't in this app don't know where its pictures are stored.
  const picture = user.avatar ? avatarUrl(user.avatar).uri : '';
  const metadata = JSON.stringify({ avatar: picture, isHandRaised: false });
  const settings = useRoomSettings();
  const { isAudioEnabled, isVideoEnabled } = settings;
  const stay = useRoom({
    async findPass() {
      pass.current ??= await askForToken({ user_id: userID, room_id, role });
      return pass.current;
    },
    name,
    metadata,
    isAudioEnabled,
    isVideoEnabled,
    tuning: tuningOf(settings),
    guard: useLeaveQuestion((leave) => {
      // Guests and viewers, whom nobody sees or hears, just go.
      if (localPeer?.role.publishSettings.allowed.length) setOpenPart('leave');
      else leave();
    }),
    onChange: follow,
  });
  const { access, localPeer, trouble } = stay;
  const chat = useRoomChat(stay, !!chatPart);
  const listening = useCabin(stay);

  const switchHand = useOneAtATime(() => tellIfFailed(switchOwnHand(access, localPeer)));

  const hasNoHand = !!localPeer && !isGuest(localPeer);
  const isHandLeftUp = hasNoHand && !trouble && !!aboutOf(localPeer).isHandRaised;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, and again when the room was out of reach
  useEffect(() => {
    if (isHandLeftUp) void switchHand();
  }, [isHandLeftUp]);

  const acceptRequest = async () => {
    setRequest(undefined);
    if (request && 'device' in request) access?.devices.setMuted(request.device, false);
    else await tellIfFailed(access?.requests.acceptRoleChange());
  };

  return {
    ...stay,
    ...listening,
    chat,
    openPart,
    setOpenPart,
    /** Also while something else lies above it */
    isChatOpen: !!chatPart,
    switchHand,
    request,
    acceptRequest,
    rejectRequest: () => setRequest(undefined),
  };
};

export type ConferenceStay = ReturnType<typeof useConferenceStay>;
