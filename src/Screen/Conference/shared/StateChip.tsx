import { StyleSheet } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { normalize } from '../../../utils/normalize';
import { stateTexts, type TimeState } from '../records';

const colors = {
  running: { color: '#B42318', backgroundColor: '#FEF3F2' },
  coming: { color: '#027A48', backgroundColor: '#ECFDF3' },
  over: { color: '#475467', backgroundColor: '#F2F4F7' },
};

type Props = { state: TimeState; tx?: TextKey };

export const StateChip = ({ state, tx = stateTexts[state] }: Props) => (
  <TranslatedText tx={tx} style={[styles.chip, colors[state]]} />
);

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    borderRadius: 12,
    fontFamily: FontPicker.bold,
    fontSize: normalize(12),
    lineHeight: normalize(16),
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
