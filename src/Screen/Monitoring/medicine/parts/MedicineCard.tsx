/*
 * Draws one medicine as a card: a head with its name, day and monitoring badge, and six labelled
 * cells below. Values become text before anything is drawn: numbers go through `amountOf`, and
 * notes through `plainTextOf`, with a translated sentence where that leaves nothing. `isOlder`
 * adds the picture, lets `is_monitor` decide about the badge, and lays out the cells by their
 * position.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { PersonMedicine } from '../../../../api/records/monitoring';
import { Card } from '../../../../Components/frame/Card';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { plainTextOf } from '../../../../utils/text';
import { DAY } from '../../../../utils/timeFormats';

/** Nobody takes "0 viên" because the dose isn't written down. */
const amountOf = (amount: number | null, unit: string | null) =>
  amount == null ? '--' : `${amount} ${unit ?? ''}`;

type Props = {
  medicine: PersonMedicine;
  /** Says of each medicine whether it is monitored, and puts short values beside their names. */
  isOlder?: boolean;
};

export const MedicineCard = ({ medicine, isOlder }: Props) => {
  const t = useText();
  const { name, created_at, amount, amount_unit, freq_per_day, amount_per_one } = medicine;
  const { gap_day, doctor_note, side_effect, is_monitor } = medicine;
  // Without `isOlder` the badge is ticked whatever `is_monitor` says. With it only 1 counts, so 0,
  // null and undefined all give the empty ring.
  const isMonitored = !isOlder || is_monitor === 1;

  // The order matters, because an older card styles its cells by index: the first `SHORT_CELLS`
  // must be the short ones, and the two notes come last. The first item of a pair is both the
  // React key and the end of a `MedicineList.` text key, so `as const` has to keep it literal. An
  // amount of 2 with the unit "viên" reads "2 viên", while null or undefined gives "--".
  const cells = [
    ['amount', amountOf(amount, amount_unit)],
    ['frequencyPerDay', amountOf(freq_per_day, t('MedicineList.each'))],
    ['amountPerOne', amountOf(amount_per_one, amount_unit)],
    ['gapDay', amountOf(gap_day, t('MedicineList.day'))],
    ['instruction', plainTextOf(doctor_note) || t('MedicineList.noInstruction')],
    ['sideEffect', plainTextOf(side_effect) || t('MedicineList.noSideEffect')],
  ] as const;

  // In an older card, cells 0 to 3 put label and value side by side at half width, and cells 4 and
  // 5 take the full width. Otherwise all six are half as wide as the card's content, with the
  // label above the value.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        {isOlder ? (
          <View style={styles.circle}>
            <Image source={Images.MEDICINE} resizeMode="contain" style={styles.medicine} />
          </View>
        ) : null}
        <View style={styles.titles}>
          <TranslatedText
            text={plainTextOf(name) || t('MedicineList.noMedicineName')}
            style={textStyles.heading}
          />
          <TranslatedText text={hospitalTime(created_at).format(DAY)} style={textStyles.quiet} />
        </View>
        <View style={[styles.badge, !isMonitored && styles.outline]}>
          {isMonitored ? (
            <Image source={Images.TICK_WHITE} resizeMode="contain" style={styles.tick} />
          ) : (
            <View style={[styles.tick, styles.ring]} />
          )}
          <TranslatedText
            tx="MedicineList.monitorMedicine"
            style={[textStyles.badge, !isMonitored && styles.outlineText]}
          />
        </View>
      </View>
      <View style={styles.cells}>
        {cells.map(([label, value], index) => (
          <View
            key={label}
            style={[styles.cell, isOlder && (index < SHORT_CELLS ? styles.line : styles.wide)]}
          >
            <TranslatedText tx={`MedicineList.${label}`} style={textStyles.quiet} />
            <TranslatedText text={value} style={textStyles.text} />
          </View>
        ))}
      </View>
    </Card>
  );
};

/** The others hold whole sentences. */
const SHORT_CELLS = 4;

/**
 * Two cells of 50% fill a line, so six of them wrap into three. `wide` stands after `cell` in the
 * style list and therefore wins with its width. The radius of `ring` is half the size of `tick`,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  card: { gap: 16, marginBottom: 12 },
  head: { alignItems: 'flex-start', flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  titles: { flex: 1, gap: 4, minWidth: 130 },
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 12,
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  tick: { height: 12, width: 12 },
  outline: { backgroundColor: Colors.white, borderColor: Colors.blue_310, borderWidth: 1 },
  ring: { borderColor: Colors.blue_primary, borderRadius: 6, borderWidth: 1 },
  outlineText: { color: Colors.blue_primary },
  circle: { backgroundColor: Colors.primary_50, borderRadius: 20, padding: 8 },
  medicine: { height: 24, width: 24 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  cell: { gap: 4, paddingRight: 12, width: '50%' },
  line: { alignItems: 'baseline', columnGap: 4, flexDirection: 'row', flexWrap: 'wrap' },
  wide: { width: '100%' },
});
