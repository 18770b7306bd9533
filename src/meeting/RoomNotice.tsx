import { useEffect } from 'react';
import { hideNetworkToast } from '../api/networkToast';
import { PrimaryButton } from '../Components/buttons/PrimaryButton';
import type { TextKey } from '../i18n/textKey';
import { Notice } from './Notice';
import type { RoomEnd, RoomTrouble } from './useRoom';

export type Texts = Record<RoomEnd, TextKey>;

const visitTexts: Texts = {
  lost: 'VideoVisit.lost',
  refused: 'CallScreen2.alertJoin',
  ended: 'VideoVisit.ended',
  removed: 'VideoVisit.ended',
  duplicate: 'CallScreen2.alertDuplicate',
};

export const troubleText = (trouble: RoomTrouble, texts: Texts): TextKey => {
  if (trouble === 'slow') return 'Meeting.slow';
  return trouble === 'reconnecting' ? 'VideoVisit.reconnecting' : texts[trouble];
};

type Props = {
  trouble: RoomTrouble;
  /** For a room that isn't the visit of a patient */
  texts?: Texts;
  onJoin: () => void;
};

/** Says what is wrong with the room, and offers the way back in where there is one. */
export const RoomNotice = ({ trouble, texts = visitTexts, onJoin }: Props) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each failure brings it, over the button
  useEffect(hideNetworkToast, [trouble]);
  return (
    <Notice tx={troubleText(trouble, texts)}>
      {trouble === 'lost' || trouble === 'refused' || trouble === 'slow' ? (
        <PrimaryButton tx="common.reload" onPress={onJoin} />
      ) : null}
      {trouble === 'duplicate' ? <PrimaryButton tx="Meeting.joinHere" onPress={onJoin} /> : null}
    </Notice>
  );
};
