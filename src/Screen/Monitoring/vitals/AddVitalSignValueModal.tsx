/*
 * Asks for a reading of one vital sign, with two fields for blood pressure and one for other
 * signs. Typed text passes through withText into the form's values, and sentValue joins them into
 * the one text that is checked and saved. Before submitting, an improbable value has to be
 * confirmed. The day is the picked one, else the day of typing, else today.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { FormField, formStyles, PLACEHOLDER_COLOR } from '../../../Components/forms/FormField';
import { FormSheet } from '../../../Components/forms/FormSheet';
import { useForm } from '../../../Components/forms/useForm';
import { translate } from '../../../i18n/i18n';
import { useText } from '../../../i18n/useText';
import { ask } from '../../../utils/ask';
import { hospitalToday } from '../../../utils/hospitalClock';
import { isSame } from '../../../utils/isSame';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { usePatient } from '../../Careplan/queries';
import { DatePickerModal } from '../parts/DatePickerModal';
import { DayField } from '../parts/DayField';
import { useAddReading } from './queries';
import {
  dayOf,
  isBloodPressure,
  isImpossible,
  measuredText,
  type NewReading,
  type VitalSign,
} from './records';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The sign that was measured */
  item?: VitalSign;
  /** Starts from the latest value and doesn't ask for the day. */
  isForNow?: boolean;
  onSaved?: (value: string) => void;
};

/** As doctors write it, with a comma or a point */
const NUMBER = /^\d+([.,]\d+)?$/;

/**
 * What stands in the fields once this text is in one of them. Which number is meant in a pasted "Glucose
 * 2h 7.8" only the doctor can say: it stays as it is, since its digits alone would read as 27.8.
 */
const withText = (values: string[], part: number, text: string) => {
  // Text without digits empties the field, and a unit behind a single number falls away: "72 bpm"
  // becomes "72". A trailing comma is kept, so that "7," can grow into "7,5".
  const numbers = text.match(/\d[\d.,]*/g) ?? [''];
  // A pasted "120/80 mmHg" fills both fields, whichever of them it was pasted into. With only one
  // field it isn't split.
  if (text.includes('/') && numbers.length === 2 && values.length === 2) return numbers;
  // Text with several numbers is kept whole. It then fails the NUMBER pattern, so the form can't
  // be saved until the doctor has corrected it.
  const typed = numbers.length > 1 ? text : numbers[0];
  return values.map((value, index) => (index === part ? (typed ?? '') : value));
};

/** Many iPhones offer only a comma, and not everyone who reads the value knows it. */
const sentValue = (values: string[]) => values.join('/').replaceAll(',', '.');

const wantsAnyway = (reading: string) =>
  ask(reading, translate('CareplanParticipatingDetail.VitalSign.isHardlyPossible'), [
    { text: translate('common.continueEditing'), style: 'cancel', value: false },
    { text: translate('common.save'), value: true },
  ]);

/**
 * Both days are optional: day is set only by the date picker, and typedAt only while the values
 * differ from the initial ones.
 */
type Entries = Pick<NewReading, 'day' | 'typedAt'> & { values: string[] };

/** Adds a value of a vital sign. It is empty each time it opens. */
export const AddVitalSignValueModal = ({ visible, item, ...rest }: Props) =>
  visible && item ? <ValueForm item={item} {...rest} /> : null;

type FormProps = Omit<Props, 'visible'> & { item: VitalSign };

/**
 * Mounted only while the modal is visible and has a sign, so the states below, including the
 * confirmed value, start anew with each opening.
 */
const ValueForm = ({ item, isForNow, onSaved, onClose }: FormProps) => {
  const t = useText();
  const { code, name, unit, person_id } = item;
  const [isPicking, setPicking] = useState(false);
  // Named by sign and patient, so that a draft for one patient's pulse can't turn up under another
  // sign or another patient.
  const draft = `${code} of ${person_id}`;
  const addReading = useAddReading(person_id, draft);
  const patient = usePatient({ personId: person_id });
  const labels = isBloodPressure(code)
    ? [
        t('CareplanParticipatingDetail.VitalSign.systolic'),
        t('CareplanParticipatingDetail.VitalSign.diastolic'),
      ]
    : [name];
  // A latest value of "120/80" gives "120" and "80" for the two fields. Without a value, or when
  // not starting from the latest one, the fields begin empty.
  const latest = isForNow ? item.value?.split('/') : undefined;

  const initial: Entries = { values: labels.map((_, part) => latest?.[part] ?? '') };
  // Each change notes the hospital's day anew. Going back to the initial values removes it, since
  // then nothing is entered that belongs to a day.
  const type = (values: string[]) =>
    form.change({ values, typedAt: isSame(values, initial.values) ? undefined : hospitalToday() });

  const form = useForm<Entries, NewReading>({
    initial,
    draft,
    check: () => (person_id ? undefined : 'common.alertContent.alertPatient'),
    about: () => ({ matter: 'CareplanParticipatingDetail.VitalSign.title', name: patient?.name }),
    // The typed parts become one text here: "120" and "80" are sent as "120/80", and "7,8" as
    // "7.8". The rest, day and typedAt, goes along unchanged.
    save: ({ values: typed, ...time }) => addReading({ code, value: sentValue(typed), ...time }),
    onSaved: (reading, leave, confirm) => {
      onSaved?.(reading.value);
      // The screen below may show other days, and what isn't seen there would be entered again.
      const more = `${name}: ${measuredText(reading.value, unit)}, ${dayOf(reading)}`;
      confirm('SymptomUpdate.updated', { more });
      leave(onClose);
    },
  });
  const today = useHospitalToday();
  // A form left open past midnight keeps the day of the last typing: values typed on 3 May still
  // show 3 May on the 4th. An untouched form moves on with today, and a picked day goes before
  // both.
  const { values, day = form.values.typedAt ?? today } = form.values;

  // The last improbable value the doctor agreed to, in its sent form. If saving fails, trying
  // again doesn't repeat the question, but a different improbable value is asked about.
  const [confirmed, setConfirmed] = useState('');
  const submit = useOneAtATime(async () => {
    const value = sentValue(values);
    // Compared in the sent form, so changing "7,8" to "7.8" doesn't count as a new value.
    if (value !== confirmed && isImpossible(item, value, patient?.birthday)) {
      if (!(await wantsAnyway(`${name}: ${measuredText(value, unit)}`))) return;
      setConfirmed(value);
    }
    // Reached only after the question is settled: whoever chooses to continue editing has
    // submitted nothing, and the entries stay in the form.
    await form.submit();
  });

  return (
    <FormSheet
      title={isForNow ? `${t('common.addData')} ${name}` : name}
      form={{ ...form, submit }}
      saveTx={isForNow ? 'common.update' : 'common.save'}
      canSave={values.every((value) => NUMBER.test(value))}
      onClose={onClose}
    >
      {isForNow ? null : (
        <DayField title={t('calendar.day')} day={day} onPress={() => setPicking(true)} />
      )}
      <FormField title={name}>
        <View style={styles.values}>
          {labels.map((label, part) => (
            <View key={label} style={styles.part}>
              {part > 0 ? <Text style={formStyles.text}>/</Text> : null}
              <TextInput
                autoFocus={part === 0}
                value={values[part]}
                onChangeText={(text) => type(withText(values, part, text))}
                aria-label={label}
                placeholder={isForNow ? '--' : '0'}
                placeholderTextColor={PLACEHOLDER_COLOR}
                keyboardType="decimal-pad"
                style={[formStyles.box, formStyles.text, styles.input]}
              />
            </View>
          ))}
          <Text style={formStyles.text}>{unit}</Text>
        </View>
      </FormField>
      <DatePickerModal
        visible={isPicking}
        onClose={() => setPicking(false)}
        setDateValue={(picked) => form.change({ day: picked })}
      />
    </FormSheet>
  );
};

/**
 * The parts share the width equally, so blood pressure gets two fields of similar size, and a
 * single field takes all the room beside the unit.
 */
const styles = StyleSheet.create({
  values: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  part: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 8 },
  input: { flex: 1, height: 52 },
});
