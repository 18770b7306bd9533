/*
 * Shows signs and their values in two columns under a date field. The signs come with the route's
 * params, and nothing is loaded here. The inputs are read-only and the save button is disabled, so
 * the only thing that can change on the page is the day. Pressing the date field mounts the
 * dialog, which closes on a choice or on dismissal.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DateTimeDialog } from '../../../Components/dialogs/DateTimeDialog';
import { FormField, formStyles } from '../../../Components/forms/FormField';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { DayField } from '../parts/DayField';
import type { MonitoringParams } from '../routes';

/** The latest values of several signs on one page, to read: values are added sign by sign. */
export default function AddListVitalSigns() {
  const t = useText();
  const { params } = useRoute<RouteProp<MonitoringParams, 'AddListVitalSigns'>>();
  // Serves both as the day shown at first and as the latest that the dialog allows.
  const today = useHospitalToday();
  // The state stays undefined until a day is chosen, and the default fills in today. If `today`
  // changes while the page is open, an unchosen day moves along with it; a chosen one stays.
  const [day = today, setDay] = useState<Date>();
  // The dialog is mounted only while this is true, so each opening starts from the current `day`.
  const [isChoosing, setChoosing] = useState(false);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CareplanParticipatingDetail.AddHealthIndexModal.title')} />
      <FlatList
        data={params?.data}
        numColumns={2}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={
          <View style={styles.tile}>
            <DayField title={t('common.time')} day={day} onPress={() => setChoosing(true)} />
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
      {isChoosing ? (
        <DateTimeDialog
          mode="date"
          title={t('common.time')}
          value={day}
          maximumDate={today}
          onClose={() => setChoosing(false)}
          onConfirm={(chosen) => {
            // Confirming doesn't rely on `onClose`: the dialog is taken away here as well.
            setChoosing(false);
            setDay(chosen);
          }}
        />
      ) : null}
    </ScreenFrame>
  );
}

/**
 * Two tiles fill a row. The fixed half keeps the last tile of an odd count as wide as the others:
 * with five signs, the fifth takes the left half. The date field's tile has no such width, as it
 * stands alone in the header.
 */
const styles = StyleSheet.create({
  list: { padding: 10 },
  tile: { padding: 6 },
  half: { width: '50%' },
  input: { height: 52 },
});
