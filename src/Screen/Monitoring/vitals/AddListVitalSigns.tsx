/*
 * Shows the signs from the route's params in two columns of read-only fields, below a day that can
 * be changed in a bottom sheet. The save button at the bottom is disabled. The day in force and
 * the day the wheel is turned to are kept apart, so turning the wheel changes nothing until it is
 * confirmed.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { CancelButton } from '../../../Components/buttons/CancelButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { DateTimeWheel } from '../../../Components/forms/DateTimeWheel';
import { FormField, formStyles } from '../../../Components/forms/FormField';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { DayField } from '../parts/DayField';
import type { MonitoringParams } from '../routes';

/** The latest values of several signs on one page, to read: values are added sign by sign. */
export default function AddListVitalSigns() {
  const t = useText();
  const { params } = useRoute<RouteProp<MonitoringParams, 'AddListVitalSigns'>>();
  const [day, setDay] = useState(() => new Date());
  // This is also what opens the sheet: it is visible while a day is set here. Pressing the day
  // field copies the present day in, so the wheel starts from it.
  const [turnedTo, setTurnedTo] = useState<Date>();
  // Closing also forgets the wheel's day. With 3 May in force and the wheel on 5 May, cancelling
  // leaves 3 May, and the next opening starts there again.
  const close = () => setTurnedTo(undefined);

  // The day must be taken over before close clears it. The check is needed because the state may
  // be undefined, while day must not be.
  const choose = () => {
    if (turnedTo) setDay(turnedTo);
    close();
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CareplanParticipatingDetail.AddHealthIndexModal.title')} />
      <FlatList
        data={params?.data}
        numColumns={2}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={
          <View style={styles.tile}>
            <DayField title={t('common.time')} day={day} onPress={() => setTurnedTo(day)} />
          </View>
        }
        renderItem={({ item: { name, value, unit } }) => (
          <View style={[styles.tile, styles.half]}>
            <FormField title={name}>
              <TextInput
                readOnly
                value={value}
                aria-label={name}
                placeholder="--"
                style={[formStyles.box, formStyles.text, styles.input]}
              />
              <Text style={formStyles.text}>{unit}</Text>
            </FormField>
          </View>
        )}
        contentContainerStyle={styles.list}
      />
      <BottomBar>
        <PrimaryButton disabled tx="CareplanParticipatingDetail.AddHealthIndexModal.save" />
      </BottomBar>
      <BottomSheet visible={!!turnedTo} onClose={close} label={t('common.time')}>
        <View style={styles.sheet}>
          <DateTimeWheel
            mode="date"
            value={turnedTo ?? day}
            onChange={setTurnedTo}
            maximumDate={new Date()}
            label={t('common.time')}
          />
          <PrimaryButton tx="common.save" onPress={choose} />
          <CancelButton onPress={close} />
        </View>
      </BottomSheet>
    </ScreenFrame>
  );
}

/**
 * The width of half goes with the list's two columns: a last sign without a neighbour stays in its
 * half instead of filling the row. The header's tile leaves it out and spans both columns.
 */
const styles = StyleSheet.create({
  list: { padding: 10 },
  tile: { padding: 6 },
  half: { width: '50%' },
  input: { height: 52 },
  sheet: { gap: 12, padding: 16 },
});
