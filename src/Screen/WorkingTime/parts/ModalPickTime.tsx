/*
 * Lets the doctor set the start and end of a slot, for an existing one as well as for a new one.
 * The times belong to the caller: each pick is reported as a changed slot and comes back through
 * the props, together with a fault if they can't be used. Both variants show the same `TimeSheet`
 * and differ in what the button does and in its colour while it is disabled.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CancelButton } from '../../../Components/buttons/CancelButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { PeriodPicker } from '../../../Components/forms/PeriodPicker';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { ofServerClock, toServerClock } from '../../../utils/dates';
import type { PendingSlot } from '../records';

type SheetProps = {
  /**
   * Holds the times as texts of the server's clock. They become dates for the picker alone and are
   * turned back on every change.
   */
  currentPickDate: PendingSlot;
  /**
   * Called on each change of the picker, before anything is confirmed, so the caller can judge the
   * times at once.
   */
  setCurrentPickDate: (slot: PendingSlot) => void;
  /** Why the times can't be set */
  fault?: string;
  onCancel: () => void;
};

/** Re-times a slot. */
export const ModalPickTime = ({
  onChangeSlotTime,
  ...sheet
}: SheetProps & { onChangeSlotTime: () => void }) => (
  <TimeSheet {...sheet} onSet={onChangeSlotTime} disabledColor={Colors.blue_245} />
);

/** The first step of a new slot. */
export const ModalPickTimeCreate = ({
  onChangeSlotTimeCreate,
  ...sheet
}: SheetProps & { onChangeSlotTimeCreate: () => void }) => (
  <TimeSheet {...sheet} onSet={onChangeSlotTimeCreate} disabledColor={Colors.blue_540} />
);

/**
 * The picker works with `Date` objects. This must stay the counterpart of `toServerClock`, or a
 * time would shift between being shown and being stored.
 */
const dateOf = (time: string) => ofServerClock(time).toDate();

/**
 * A change replaces one end and copies the rest: with 07:00 to 11:00, picking 12:00 as the end
 * leaves the start and the slot's `Index` as they were. A fault shows above the picker and
 * disables the button, while the picker itself stays usable to mend it.
 */
const TimeSheet = ({
  currentPickDate,
  setCurrentPickDate,
  fault,
  onCancel,
  onSet,
  disabledColor,
}: SheetProps & { onSet: () => void; disabledColor: string }) => {
  const t = useText();

  return (
    <>
      {fault ? (
        <Text role="alert" style={styles.fault}>
          {fault}
        </Text>
      ) : null}
      <View style={styles.body}>
        <PeriodPicker
          mode="time"
          labels={{ Start: t('SetupWorkingTimeSlot.start'), End: t('SetupWorkingTimeSlot.end') }}
          value={{ Start: dateOf(currentPickDate.Start), End: dateOf(currentPickDate.End) }}
          onChange={(end, date) =>
            setCurrentPickDate({ ...currentPickDate, [end]: toServerClock(date) })
          }
        />
        <PrimaryButton
          tx="SetupWorkingTimeSlot.setTime"
          disabled={!!fault}
          onPress={onSet}
          customStyle={fault && { backgroundColor: disabledColor, opacity: 1 }}
        />
        <CancelButton tx="SetupWorkingTimeSlot.cancel" onPress={onCancel} />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  fault: {
    ...whiteTexts.strong,
    backgroundColor: Colors.red_620,
    padding: 12,
    textAlign: 'center',
  },
  body: { gap: 4, padding: 16, paddingBottom: 0 },
});
