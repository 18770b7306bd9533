import { useEffect, useRef, useState } from 'react';
import { translate } from '../../../i18n/i18n';
import { useIsOnPhone } from '../../../meeting/useIsOnPhone';
import type { RoomClient } from '../../../platform/videoRooms/RoomClient';
import type { Peer } from '../../../platform/videoRooms/records';
import { showToast } from '../../../utils/showToast';
import { useDebounced } from '../../../utils/useDebounced';
import { type Cabin, isGuest, isHeardBy, isSilent, voicesOf } from './people';

/** Interpreters take turns: a pause this long, in milliseconds, needs no word. */
const PAUSE = 2000;

type Stay = { room: () => RoomClient | undefined; localPeer?: Peer; peers: readonly Peer[] };

/** Whom the doctor listens to: the speakers, or the interpreter that he has chosen as a guest. */
export const useCabin = ({ room, localPeer, peers }: Stay) => {
  const isOnPhone = useIsOnPhone();
  const [chosen, setCabin] = useState<Cabin>();
  const cabin = localPeer && !isGuest(localPeer) ? undefined : chosen;
  const heard = useRef({ cabin, isOnPhone });
  heard.current = { cabin, isOnPhone };

  const hearAnew = (client = room()) =>
    client?.hearOnly((peer) => !heard.current.isOnPhone && isHeardBy(heard.current.cabin, peer));

  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever one of them changes
  useEffect(() => {
    hearAnew();
  }, [cabin, isOnPhone]);

  const isOver = !!localPeer && !!cabin && voicesOf(cabin, peers).length === 0;
  useEffect(() => {
    if (!isOver) return;
    showToast(false, 'info', translate('VideoConference.changeCabin'));
    setCabin(undefined);
  }, [isOver]);

  const isMuted = !!localPeer && !!cabin && isSilent(cabin, peers);
  const wasMuted = useDebounced(isMuted, PAUSE);
  return { cabin, setCabin, hearAnew, isCabinSilent: isMuted && wasMuted };
};
