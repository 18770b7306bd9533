import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CancelButton } from '../../../Components/buttons/CancelButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DateTimeWheel } from '../../../Components/forms/DateTimeWheel';
import { textStyles } from '../../../Components/texts/textStyles';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import type { PendingSlot } from '../records';

type SheetProps = {
  currentPickDate: PendingSlot;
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
  <TimeSheet {...sheet} onSet={onChangeSlotTime} disabledColor="#d3d9eb" />
);

/** The first step of a new slot. */
export const ModalPickTimeCreate = ({
  onChangeSlotTimeCreate,
  ...sheet
}: SheetProps & { onChangeSlotTimeCreate: () => void }) => (
  <TimeSheet {...sheet} onSet={onChangeSlotTimeCreate} disabledColor="#677db5" />
);

const tabs = [
  { time: 'Start', label: 'SetupWorkingTimeSlot.start' },
  { time: 'End', label: 'SetupWorkingTimeSlot.end' },
] as const;

const TimeSheet = ({
  currentPickDate,
  setCurrentPickDate,
  fault,
  onCancel,
  onSet,
  disabledColor,
}: SheetProps & { onSet: () => void; disabledColor: string }) => {
  const t = useText();
  const [selected, select] = useState<(typeof tabs)[number]>(tabs[0]);

  return (
    <>
      {fault ? (
        <Text role="alert" style={styles.fault}>
          {fault}
        </Text>
      ) : null}
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab) => {
          const isSelected = tab === selected;
          return (
            <Pressable
              key={tab.time}
              role="tab"
              aria-selected={isSelected}
              onPress={() => select(tab)}
              style={[styles.tab, isSelected && styles.selected]}
            >
              <Text style={[textStyles.quiet, isSelected && styles.selectedLabel]}>
                {t(tab.label)}
              </Text>
              <Text style={textStyles.title}>{currentPickDate[tab.time]}</Text>
            </Pressable>
          );
        })}
      </View>
      <DateTimeWheel
        key={selected.time}
        mode="time"
        label={t(selected.label)}
        value={localTime(currentPickDate[selected.time], 'HH:mm').toDate()}
        onChange={(date) =>
          setCurrentPickDate({
            ...currentPickDate,
            [selected.time]: localTime(date).format('HH:mm'),
          })
        }
      />
      <View style={styles.buttons}>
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
    backgroundColor: 'rgba(198, 60, 68, 1)',
    padding: 12,
    textAlign: 'center',
  },
  tabs: {
    backgroundColor: Colors.gray_light,
    borderRadius: 12,
    flexDirection: 'row',
    margin: 16,
    padding: 4,
  },
  tab: {
    alignItems: 'center',
    borderRadius: 10,
    flex: 1,
    gap: 2,
    justifyContent: 'center',
    minHeight: 56,
  },
  selected: { backgroundColor: Colors.white },
  selectedLabel: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold },
  buttons: { gap: 4, paddingHorizontal: 16 },
});
