import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { bedColors } from '../../parts/BedListItem';
import { type SpanName, spans } from '../filter';

/** A white bed has some time left in the chosen days; somebody may well be in it now. */
export const BedLegend = ({ span }: { span: SpanName }) => {
  const t = useText();
  const days = t(spans[span]).toLowerCase();
  return (
    <View style={styles.row}>
      <View style={[styles.bed, bedColors.free]} />
      <Text style={styles.text}>{`${t('RoomBedScreen.someFreeTime')} (${days})`}</Text>
      <View style={[styles.bed, bedColors.taken]} />
      <Text style={styles.text}>{t('RoomBedScreen.noFreeTime')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 6,
    paddingBottom: 8,
    paddingHorizontal: 4,
  },
  bed: { borderRadius: 4, borderWidth: 1, height: 14, width: 14 },
  text: {
    color: Colors.neutral_60,
    fontFamily: FontPicker.normal,
    fontSize: normalize(12),
    marginRight: 10,
  },
});
