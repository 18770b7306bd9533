import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { BlockTitle } from './BlockTitle';

const blocks: [tx: TextKey, height: number][] = [
  ['WorkspaceScreen.examinationAndConsultation', normalize(160)],
  ['WorkspaceScreen.messages', normalize(130)],
  ['WorkspaceScreen.meetingAndMdt', normalize(76)],
];

/** Keeps the place of the previews, so that nobody reads "no patients" before the answer is there. */
export const PendingPreviews = () =>
  blocks.map(([tx, height]) => (
    <View key={tx} aria-busy style={styles.block}>
      <BlockTitle tx={tx} />
      <View style={[styles.shape, { height }]} />
    </View>
  ));

const styles = StyleSheet.create({
  block: { gap: 8 },
  shape: { backgroundColor: Colors.gray_light, borderRadius: 16 },
});
