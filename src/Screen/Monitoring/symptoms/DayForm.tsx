/*
 * Shows a plan's symptoms for one day and saves which of them the patient had. DayForm finds the
 * plan and the day and mounts Answers under a key made of that day, so another day starts with
 * fresh state. Answers loads the symptoms, takes the form's initial values from them and looks up
 * each row's value by symptom id, falling back to the loaded answer. Saving loads the symptoms
 * once more, merges and only then sends. The props decide how the day is formatted, which picker
 * opens and whether the screen stays after saving.
 */
import { type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react';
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
import { toServerDay } from '../../../utils/dates';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { usePatientName } from '../../Careplan/queries';
import { DayField } from '../parts/DayField';
import { type Plan, usePlan } from '../plan';
import { AnswerRow } from './parts/AnswerRow';
import { OtherSymptomModal } from './parts/OtherSymptomModal';
import { saveAnswers, useDayAnswers } from './queries';
import { answerOf, answersIn, nameOf } from './records';
import { draftOf, useAnsweredDay } from './useAnsweredDay';

type DayPicker = {
  visible: boolean;
  onClose: () => void;
  /**
   * Takes the picked day; closing the picker is a separate call to onClose.
   */
  setDateValue: (day: Date) => void;
  day: Date;
  /** None until the doctor has picked one */
  pickedDay?: Date;
};

type Props = {
  /** The format in which the day is sent to the back end */
  dayFormat: (isPicked: boolean) => string;
  renderPicker: (picker: DayPicker) => ReactNode;
  title: TextKey;
  header?: ReactNode;
  other: { tx: TextKey; icon: ImageSourcePropType };
  /** Offers "yes" and "no" instead of a box to tick. */
  hasChoices?: boolean;
  /** Stays open after saving, and shows what was saved. */
  staysOpen?: boolean;
};

/** Whether the patient had each symptom on one day: today, until another one is picked. */
export const DayForm = (props: Props) => {
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const answered = useAnsweredDay(plan);
  // Each day has its own form.
  return <Answers {...props} key={toServerDay(answered.day)} plan={plan} answered={answered} />;
};

type AnswersProps = Props & { plan: Plan; answered: ReturnType<typeof useAnsweredDay> };

const Answers = ({ plan, answered, title, other, staysOpen, ...look }: AnswersProps) => {
  const { day, pickedDay, onPickDay, onNewDay } = answered;
  const t = useText();
  const screen = useOwnScreen();
  // One state for both dialogs, so at most one of them is open at a time.
  const [dialog, setDialog] = useState<'day' | 'symptom'>();
  const close = () => setDialog(undefined);
  // The format depends on whether the day was picked, so picking the day that is already shown can
  // still change what is asked of the back end.
  const symptoms = useDayAnswers(plan.planId, day, look.dayFormat(!!pickedDay));
  const pull = usePull(symptoms.refetch);
  const patientName = usePatientName(plan);
  const shownName = (symptom: PersonSymptom) => nameOf(symptom) || t('SymptomUpdate.noSymptomName');

  // The memo keeps the initial values the same object until new data arrives. The draft's key
  // holds the day, so what was typed for one day doesn't turn up on another.
  const form = useForm({
    initial: useMemo(() => answersIn(symptoms.data ?? []), [symptoms.data]),
    draft: draftOf(plan) + toServerDay(day),
    about: () => ({ matter: title, name: patientName }),
    save: async (_, merge) => {
      const asked = symptoms.data ?? [];
      // The patient may have answered for himself meanwhile. What the doctor has answered is saved,
      // whatever a colleague has added to the list or taken off it.
      const { data = [] } = await symptoms.refetch({ throwOnError: true });
      // Goes by the symptoms that were on screen, each in its latest state if it still exists.
      // With 1 and 2 asked and 2 and 3 fetched, the old 1 and the new 2 are saved, and 3 is left
      // out.
      const current = asked.map((symptom) => data.find(({ id }) => id === symptom.id) ?? symptom);
      // The merge gets the answers just fetched and is awaited, so nothing is sent before it has
      // settled. A failed fetch throws above and ends the saving there.
      await saveAnswers(plan, day, current, await merge(answersIn(current)));
    },
    describe: (answers) =>
      Object.fromEntries(
        (symptoms.data ?? []).map((symptom) => {
          // A symptom without an entry in the given answers is described by its loaded one. A
          // description takes the place of "yes" or "no", so the result reads like "Cough: at
          // night" or "Cough: No".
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
  // Changes, a running save or an open dialog all hold the form on its day, even past midnight.
  const isUsed = form.isChanged || form.isSaving || !!dialog;
  const isOld = !isUsed && toServerDay(day) !== toServerDay(today);
  // Calls the latest onNewDay without making it a dependency, so the effect runs when isOld
  // changes and not whenever the callback does.
  const goOn = useEffectEvent(onNewDay);
  useEffect(() => {
    if (isOld) goOn();
  }, [isOld]);

  const pickDay = (picked: Date) => {
    // Another day changes the key in DayForm and so drops this form, which is why leaving is asked
    // about first. The same day keeps the form and is passed on at once, so that it counts as
    // picked.
    const isOther = toServerDay(picked) !== toServerDay(day);
    if (isOther) form.askToLeave(() => onPickDay(picked));
    else onPickDay(picked);
  };

  return (
    <FormScreen
      tx={title}
      subTitle={patientName}
      header={look.header}
      button={symptoms.data?.length ? { tx: 'common.update', onPress: form.submit } : undefined}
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
                id={symptom.id}
                name={shownName(symptom)}
                answer={form.values[symptom.id] ?? answerOf(symptom)}
                hasChoices={look.hasChoices}
                onChange={form.change}
              />
            ))}
          </View>
        )}
      </Loaded>
      {look.renderPicker({
        visible: dialog === 'day',
        onClose: close,
        setDateValue: pickDay,
        day,
        pickedDay,
      })}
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
