import { useEffect, useState } from 'react';
import { translate } from '../../../i18n/i18n';
import type { Room } from '../../../meeting/useRoom';
import { tell } from '../../../utils/tell';
import { useDebounced } from '../../../utils/useDebounced';
import { type Cabin, isGuest, isHeardBy, isSilent, voicesOf } from './people';

/** In milliseconds: interpreters take turns, so the doctor isn't told of a shorter silence. */
const PAUSE = 2000;

/** Whom the doctor listens to: the speakers, or the interpreter that he has chosen as a guest. */
export const useCabin = ({ access, localPeer, peers }: Room) => {
  const [chosen, setCabin] = useState<Cabin>();
  const cabin = localPeer && !isGuest(localPeer) ? undefined : chosen;

  useEffect(() => {
    access?.hearOnly((peer) => isHeardBy(cabin, peer));
  }, [access, cabin]);

  const isOver = !!localPeer && !!cabin && voicesOf(cabin, peers).length === 0;
  useEffect(() => {
    if (!isOver) return;
    tell(translate('VideoConference.changeCabin'), { at: 'bottom' });
    setCabin(undefined);
  }, [isOver]);

  const isMuted = !!localPeer && !!cabin && isSilent(cabin, peers);
  const wasMuted = useDebounced(isMuted, PAUSE);
  return { cabin, setCabin, isCabinSilent: isMuted && wasMuted };
};
