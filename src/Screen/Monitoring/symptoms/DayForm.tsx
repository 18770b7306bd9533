import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type ImageSourcePropType, RefreshControl, StyleSheet, View } from 'react-native';
import type { PersonSymptom } from '../../../api/records/monitoring';
import { DashedButton } from '../../../Components/buttons/DashedButton';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { useForm } from '../../../Components/forms/useForm';
import { Loaded } from '../../../Components/lists/Loaded';
import { usePull } from '../../../Components/lists/usePull';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { drafts } from '../../../session/drafts';
import { askToDiscard } from '../../../utils/askToDiscard';
import { localTime, toServerDay } from '../../../utils/dates';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { usePatientName } from '../../Careplan/queries';
import { DayField } from '../parts/DayField';
import type { Plan } from '../plan';
import { AnswerRow } from './parts/AnswerRow';
import { OtherSymptomModal } from './parts/OtherSymptomModal';
import { saveAnswers, useDayAnswers } from './queries';
import { answerOf, answersIn, nameOf } from './records';

type DayPicker = { visible: boolean; onClose: () => void; setDateValue: (day: Date) => void };

type Props = {
  plan: Plan;
  day: Date;
  /** The format in which `day` is sent to the back end */
  dayFormat: string;
  onPickDay: (day: Date) => void;
  /** Called when the page was left open overnight with nothing entered. */
  onNewDay: () => void;
  renderPicker: (picker: DayPicker) => ReactNode;
  title: TextKey;
  header?: ReactNode;
  other: { tx: TextKey; icon: ImageSourcePropType };
  /** Offers "yes" and "no" instead of a box to tick. */
  hasChoices?: boolean;
  /** Stays open after saving, and shows what was saved. */
  staysOpen?: boolean;
};

const answersOf = ({ planId }: Plan) => `symptoms of ${planId} on `;

/** The day whose answers an expired session has left unsaved */
export const unsavedDay = (plan: Plan) => {
  const day = drafts.about(answersOf(plan));
  return day ? localTime(day).toDate() : undefined;
};

/**
 * Asks for each symptom whether the patient had it on one day. Pass the day as `key` too, so that
 * each day has its own form.
 */
export const DayForm = ({
  plan,
  day,
  dayFormat,
  onPickDay,
  onNewDay,
  renderPicker,
  title,
  header,
  other,
  hasChoices,
  staysOpen,
}: Props) => {
  const t = useText();
  const screen = useOwnScreen();
  const [dialog, setDialog] = useState<'day' | 'symptom'>();
  const close = () => setDialog(undefined);
  const symptoms = useDayAnswers(plan.planId, day, dayFormat);
  const pull = usePull(symptoms.refetch);
  const patientName = usePatientName(plan);
  const shownName = (symptom: PersonSymptom) => nameOf(symptom) || t('SymptomUpdate.noSymptomName');

  const form = useForm({
    initial: answersIn(symptoms.data ?? []),
    draft: answersOf(plan) + toServerDay(day),
    about: () => ({ matter: title, name: patientName }),
    save: async (_, merge) => {
      const asked = symptoms.data ?? [];
      // The patient may have answered for himself meanwhile. What the doctor has answered is saved,
      // whatever a colleague has added to the list or taken off it.
      const { data = [] } = await symptoms.refetch({ throwOnError: true });
      const current = asked.map((symptom) => data.find(({ id }) => id === symptom.id) ?? symptom);
      await saveAnswers(plan, day, current, await merge(answersIn(current)));
    },
    describe: (answers) =>
      Object.fromEntries(
        (symptoms.data ?? []).map((symptom) => {
          const { hasSymptom, description } = answers[symptom.id] ?? answerOf(symptom);
          const words = description || t(hasSymptom ? 'SymptomUpdate.yes' : 'SymptomUpdate.no');
          return [symptom.id, `${shownName(symptom)}: ${words}`];
        }),
      ),
    onSaved: (_, leave, confirm) => {
      confirm('SymptomUpdate.updated');
      if (staysOpen) form.reset();
      else leave();
    },
  });

  const today = useHospitalToday();
  const isUsed = form.isChanged || form.isSaving || !!dialog;
  const isOld = !isUsed && toServerDay(day) !== toServerDay(today);
  const goOn = useEffectEvent(onNewDay);
  useEffect(() => {
    if (isOld) goOn();
  }, [isOld]);

  const pickDay = (picked: Date) => {
    const isOther = toServerDay(picked) !== toServerDay(day);
    if (isOther && form.isChanged) askToDiscard(() => onPickDay(picked));
    else onPickDay(picked);
  };

  return (
    <FormScreen
      tx={title}
      subTitle={patientName}
      header={header}
      button={
        symptoms.data?.length
          ? { tx: 'common.update', onPress: () => void form.submit() }
          : undefined
      }
      isSaving={form.isSaving}
      isLost={form.isLost}
      refreshControl={<RefreshControl {...pull} />}
    >
      <DayField title={t('SymptomUpdate.day')} day={day} onPress={() => setDialog('day')} />
      <Loaded
        isPart
        query={symptoms}
        below={
          <DashedButton {...other} onPress={() => setDialog('symptom')} style={styles.other} />
        }
      >
        {(rows) => (
          <View>
            {rows.map((symptom) => (
              <AnswerRow
                key={symptom.id}
                name={shownName(symptom)}
                answer={form.values[symptom.id] ?? answerOf(symptom)}
                hasChoices={hasChoices}
                onChange={(answer) => form.change({ [symptom.id]: answer })}
              />
            ))}
          </View>
        )}
      </Loaded>
      {renderPicker({ visible: dialog === 'day', onClose: close, setDateValue: pickDay })}
      <OtherSymptomModal
        visible={dialog === 'symptom'}
        plan={plan}
        day={day}
        onClose={close}
        onReload={() => {
          // Answers that aren't saved yet keep the screen open.
          if (!staysOpen && !form.isChanged) screen.goBack();
        }}
      />
    </FormScreen>
  );
};

const styles = StyleSheet.create({ other: { flexDirection: 'row', justifyContent: 'center' } });
