/*
 * Draws the two steps of moving an appointment side by side, joined by a line, with the current
 * one highlighted. The `steps` table is the source for the labels, the icons and the `Step` type,
 * and the edit screen takes its heading from the same table through `stepTitle`.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Colors, getColor } from '../../../utils/colors';

/**
 * In each pair the plain icon comes first and the highlighted one second; `Entry` relies on that
 * order. `satisfies` checks the shape but keeps the exact keys, from which `Step` is made.
 */
const steps = {
  day: {
    label: 'AppointmentEditScreen.appointmentDay',
    icons: [Images.APPT_CALENDAR_NORMAL, Images.APPT_CALENDAR_FOCUS],
  },
  note: {
    label: 'AppointmentEditScreen.appointmentNote',
    icons: [Images.APPT_PENCIL_NORMAL, Images.APPT_PENCIL_FOCUS],
  },
} satisfies Record<string, { label: TextKey; icons: [ImageSourcePropType, ImageSourcePropType] }>;

/**
 * Follows the keys of the table. `StepBar` names its entries one by one, so a further step must be
 * added there too.
 */
export type Step = keyof typeof steps;

export const stepTitle = (step: Step) => steps[step].label;

/** Where the doctor is on the way to another time for an appointment. */
export const StepBar = ({ current }: { current: Step }) => (
  <View style={styles.card}>
    <Entry step="day" isCurrent={current === 'day'} />
    <View style={styles.join} />
    <Entry step="note" isCurrent={current === 'note'} />
  </View>
);

/**
 * Declared after `StepBar`, which is fine because it is first used when that renders, after the
 * module has loaded. The current step is marked for screen readers as well as by colour and icon.
 */
const Entry = ({ step, isCurrent }: { step: Step; isCurrent: boolean }) => {
  const { label, icons } = steps[step];
  return (
    <View aria-current={isCurrent ? 'step' : undefined} style={styles.entry}>
      <Image source={icons[isCurrent ? 1 : 0]} resizeMode="contain" style={styles.icon} />
      <TranslatedText tx={label} style={[styles.label, isCurrent && styles.current]} />
    </View>
  );
};

/**
 * Shared by the border, the joining line and the labels of steps that aren't current.
 */
const LINE = getColor('text-muted');

/**
 * `current` is applied after `label`, so its colour replaces the muted one.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: LINE,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    padding: 12,
  },
  entry: { alignItems: 'center', flex: 1, gap: 4 },
  icon: { height: 28, width: 28 },
  label: { ...textStyles.quiet, color: LINE },
  current: { color: getColor('sub-main-color') },
  join: { backgroundColor: LINE, height: 2, width: 48 },
});
