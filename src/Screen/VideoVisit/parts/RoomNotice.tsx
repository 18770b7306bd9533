/*
 * Shows an alert box with the text for a given trouble, and a button that calls onJoin when
 * joining again can help. That is so after a lost connection or a refusal. While reconnecting, or
 * after an end, a removal or a duplicate, the text stands alone.
 */
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { Colors, getColor } from '../../../utils/colors';
import type { RoomTrouble } from '../usePeerTrackNodesV2';

/**
 * A removal reads the same as a regular end. A new kind of trouble needs an entry here to compile,
 * but gets no button unless the condition below names it too.
 */
const texts: Record<RoomTrouble, TextKey> = {
  reconnecting: 'VideoVisit.reconnecting',
  lost: 'VideoVisit.lost',
  refused: 'CallScreen2.alertJoin',
  ended: 'VideoVisit.ended',
  removed: 'VideoVisit.ended',
  duplicate: 'CallScreen2.alertDuplicate',
};

/** Says what is wrong with the room, and offers the way back in where there is one. */
export const RoomNotice = ({ trouble, onJoin }: { trouble: RoomTrouble; onJoin: () => void }) => (
  <View role="alert" style={styles.notice}>
    <TranslatedText tx={texts[trouble]} style={styles.text} />
    {trouble === 'lost' || trouble === 'refused' ? (
      <PrimaryButton tx="common.reload" onPress={onJoin} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  notice: { backgroundColor: getColor('yellow-bg'), borderRadius: 12, gap: 12, padding: 16 },
  text: { color: Colors.neutral_90, fontFamily: FontPicker.normal, fontSize: 15, lineHeight: 22 },
});
