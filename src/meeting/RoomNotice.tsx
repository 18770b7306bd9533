import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideNetworkToast } from '../api/BaseRequest';
import { PrimaryButton } from '../Components/buttons/PrimaryButton';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { textStyles } from '../Components/texts/textStyles';
import type { TextKey } from '../i18n/textKey';
import { getColor } from '../utils/colors';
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

/** Something about the room that the doctor has to know now. */
export const Notice = ({ tx, children }: { tx: TextKey; children?: ReactNode }) => (
  <View role="alert" style={styles.notice}>
    <TranslatedText tx={tx} style={noticeText} />
    {children}
  </View>
);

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
    </Notice>
  );
};

export const noticeText = textStyles.text;

const styles = StyleSheet.create({
  notice: {
    backgroundColor: getColor('yellow-bg'),
    borderRadius: 12,
    gap: 12,
    margin: 8,
    padding: 16,
  },
});
