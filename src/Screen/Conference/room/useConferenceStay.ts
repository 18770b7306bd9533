import { useEffect, useRef, useState } from 'react';
import { afterClosing } from '../../../Components/dialogs/BottomSheet';
import { translate } from '../../../i18n/i18n';
import { useIsOnPhone } from '../../../meeting/useIsOnPhone';
import { useRoomTiles } from '../../../meeting/useRoomTiles';
import type { RoomClient } from '../../../platform/videoRooms/RoomClient';
import type { RoomEvent, RoomNotes, TrackKind } from '../../../platform/videoRooms/records';
import { useSession } from '../../../session/useSession';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { aboutOf, type Cabin, isHeardBy } from './people';
import { useRoomChat } from './useRoomChat';

/** A host wants the doctor to take a role, or to switch something on. */
export type HostRequest = { from: string } & ({ role: string } | { device: TrackKind });

/** What lies over the room; one thing at a time */
export type OpenPart = 'leave' | 'people' | 'chat' | 'cabins' | 'request';

const requestIn = (change: RoomEvent): HostRequest | undefined => {
  if (change.event === 'roleChangeRequest')
    return { from: change.requestedBy?.name ?? '', role: change.suggestedRole.name };
  if (change.event === 'trackStateChangeRequest' && !change.mute)
    return { from: change.requestedBy?.name ?? '', device: change.track.type };
  return undefined;
};

const tellOfFailure = () => showToast(false, 'error', translate('common.unknownErrorMessage'));

/** The doctor's stay in a conference room. He comes in without being seen or heard. */
export const useConferenceStay = (pass: string) => {
  const { name = '', avatar } = useSession() ?? {};
  const isOnPhone = useIsOnPhone();
  const [openPart, setOpenPart] = useState<OpenPart>();
  const [notes, setNotes] = useState<RoomNotes>({});
  const [request, setRequest] = useState<HostRequest>();
  const [cabin, setCabin] = useState<Cabin>();
  const heard = useRef({ cabin, isOnPhone });
  heard.current = { cabin, isOnPhone };

  const hearAnew = (room?: RoomClient) =>
    room?.hearOnly((peer) => !heard.current.isOnPhone && isHeardBy(heard.current.cabin, peer));

  const follow = (change: RoomEvent, room: RoomClient) => {
    if (change.event === 'join') hearAnew(room);
    if (change.event === 'message') chat.add(change.message);
    setNotes(room.notes);
    const asked = requestIn(change);
    if (!asked) return;
    setRequest(asked);
    setOpenPart(undefined);
    afterClosing(() => setOpenPart('request'));
  };

  const metadata = JSON.stringify({ avatar: avatar ?? '', isHandRaised: false });
  const entry = { pass, name, metadata, isAudioMuted: true, isVideoMuted: true };
  const stay = useRoomTiles(entry, follow);
  const { hmsInstanceRef, localPeer, peers } = stay;
  const chat = useRoomChat(openPart === 'chat', () => hmsInstanceRef.current);

  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever one of them changes
  useEffect(() => {
    hearAnew(hmsInstanceRef.current);
  }, [cabin, isOnPhone]);

  const isOver = !!localPeer && !!cabin && !peers.some(({ role }) => role.name === cabin);
  useEffect(() => {
    if (!isOver) return;
    showToast(false, 'info', translate('VideoConference.changeCabin'));
    setCabin(undefined);
  }, [isOver]);

  const switchHand = useOneAtATime(async () => {
    const about = aboutOf(localPeer);
    const turned = { ...about, isHandRaised: !about.isHandRaised, isBRBOn: false };
    const metadata = JSON.stringify(turned);
    if (!(await hmsInstanceRef.current?.requests.describe({ metadata }))) tellOfFailure();
  });

  const acceptRequest = async () => {
    const room = hmsInstanceRef.current;
    setOpenPart(undefined);
    if (request && 'device' in request) room?.setMuted(request.device, false);
    else if (!(await room?.requests.acceptRoleChange())) tellOfFailure();
  };

  return {
    ...stay,
    ...{ isOnPhone, notes, chat, cabin, setCabin, request, openPart, setOpenPart },
    ...{ switchHand, acceptRequest },
  };
};

export type ConferenceStay = ReturnType<typeof useConferenceStay>;
