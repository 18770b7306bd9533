import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { FormField, formStyles, PLACEHOLDER_COLOR } from '../../../Components/forms/FormField';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { moment } from '../../../utils/dates';
import { normalize } from '../../../utils/normalize';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { DatePickerModal } from '../parts/DatePickerModal';
import { DayField } from '../parts/DayField';
import { useAddReading } from './queries';
import { isBloodPressure, type VitalSign } from './records';

type Props = {
  /** The sign to measure; closed without one. */
  item?: VitalSign;
  onClose: () => void;
};

export const AddVitalSignValueModal = ({ item, onClose }: Props) => (
  <DialogBox visible={!!item} onClose={onClose} role="dialog" aria-label={item?.name}>
    {item ? <ValueForm item={item} onClose={onClose} /> : null}
  </DialogBox>
);

/** Keeps the value until the back end has it. */
const ValueForm = ({ item, onClose }: { item: VitalSign; onClose: () => void }) => {
  const t = useText();
  const [openedAt] = useState(() => new Date());
  const [pickedDay, setPickedDay] = useState<Date>();
  const [isPicking, setPicking] = useState(false);
  const labels = isBloodPressure(item.code)
    ? [
        t('CareplanParticipatingDetail.VitalSign.systolic'),
        t('CareplanParticipatingDetail.VitalSign.diastolic'),
      ]
    : [item.name];
  const [values, setValues] = useState(labels.map(() => ''));
  const { mutateAsync, isPending } = useAddReading(item.person_id);
  const isComplete = values.every(Boolean);

  const save = useOneAtATime(async () => {
    if (!item.person_id) {
      showAlert('common.alertContent.alertPatient');
      return;
    }
    const created_at = pickedDay
      ? moment(pickedDay).format('[00:00] DD-MM-YYYY')
      : moment().format('HH:mm DD-MM-YYYY');
    const value = { created_at, code: item.code, value: values.join('/') };
    await mutateAsync(value, { onSuccess: onClose }).catch(() => {});
  });

  return (
    <>
      <Text role="heading" style={styles.title}>
        {item.name}
      </Text>
      <DayField
        title={t('calendar.day')}
        day={pickedDay ?? openedAt}
        onPress={() => setPicking(true)}
      />
      <FormField title={item.name}>
        <View style={styles.values}>
          {labels.map((label, index) => (
            <View key={label} style={styles.part}>
              {index > 0 ? <Text style={formStyles.text}>/</Text> : null}
              <TextInput
                value={values[index]}
                onChangeText={(text) => setValues(values.with(index, text.replace(/[^\d.,]/g, '')))}
                aria-label={label}
                placeholder="0"
                placeholderTextColor={PLACEHOLDER_COLOR}
                keyboardType="decimal-pad"
                style={[formStyles.box, formStyles.text, styles.input]}
              />
            </View>
          ))}
          <Text style={formStyles.text}>{item.unit}</Text>
        </View>
      </FormField>
      <View style={styles.buttons}>
        <Pressable role="button" onPress={onClose} style={styles.button}>
          <TranslatedText tx="common.cancel" style={styles.buttonText} />
        </Pressable>
        <Pressable
          role="button"
          disabled={!isComplete || isPending}
          onPress={() => void save()}
          style={styles.button}
        >
          <TranslatedText
            tx="common.save"
            style={[styles.buttonText, isComplete && styles.ready]}
          />
        </Pressable>
      </View>
      {isPending ? <LoadingOverlay /> : null}
      <DatePickerModal
        visible={isPicking}
        onClose={() => setPicking(false)}
        setDateValue={setPickedDay}
      />
    </>
  );
};

const styles = StyleSheet.create({
  title: {
    fontFamily: FontPicker.bold,
    fontSize: normalize(17),
    marginBottom: 16,
    textAlign: 'center',
  },
  values: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  part: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 8 },
  input: { flex: 1, height: 52, minWidth: 0 },
  buttons: { flexDirection: 'row', marginTop: 16 },
  button: { alignItems: 'center', flex: 1, justifyContent: 'center', minHeight: 48 },
  buttonText: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(16),
  },
  ready: { color: Colors.blue_1 },
});
