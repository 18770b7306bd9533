/*
 * Moves an appointment in two steps that share one form: the calendar sets the slot, then the note
 * and, where allowed, the price are filled in. The loaded appointment gives the form its starting
 * values, and the form's slot in turn steers which day `useFreeSlots` keeps. Saving goes through
 * `useReschedule`, which reads the appointment again and merges the form's changes into it. A slot
 * that was taken meanwhile leads back to the first step with the note kept.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { AppointmentTimeSlot } from '../../../api/records/appointments';
import { tellFailure } from '../../../api/tellFailure';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { useForm } from '../../../Components/forms/useForm';
import { BackHeader } from '../../../Components/headers/BackHeader';
import { Loaded } from '../../../Components/lists/Loaded';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { getColor } from '../../../utils/colors';
import { showAlert } from '../../../utils/showAlert';
import { windowHeight } from '../../../utils/window';
import { NoteField } from '../booking/parts/NoteField';
import { isTaken } from '../booking/queries';
import { TimeSlotCalendar } from '../booking/TimeSlotCalendar';
import { useFreeSlots } from '../booking/useFreeSlots';
import { timeText } from '../records';
import type { TelemedicineParams } from '../routes';
import { PriceField } from './PriceField';
import { useEditedAppointment, useReschedule } from './queries';
import { mayChangePrice, unchanged } from './records';
import { type Step, StepBar, stepTitle } from './StepBar';

/** First another day and time, then the note that goes with it. */
export default function AppointmentEditScreen() {
  const { goBack, isInFront } = useOwnScreen();
  const t = useText();
  const { id } = useRoute<RouteProp<TelemedicineParams, 'AppointmentEditScreen'>>().params;
  const query = useEditedAppointment(id);
  // Kept outside the form's values, so going from one step to the other doesn't count as a change
  // to the appointment.
  const [step, setStep] = useState<Step>('day');
  const reschedule = useReschedule(id);

  // Until the appointment has loaded, `query.data` is undefined and `unchanged` has to cope with
  // that.
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: unchanged(query.data),
    draft: `time of ${id}`,
    about: () => ({ matter: 'AppointmentEditScreen.title', name: query.data?.person?.name }),
    // The form's own values are ignored here: `reschedule` gets them from `merge`, once it has
    // read the latest state of the appointment.
    save: (_, merge) => reschedule(merge),
    onSaved: (_, leave, confirm) => {
      const done = 'AppointmentEditScreen.editAppointmentSuccessfully';
      // Asked before `leave`, since afterwards this screen is no longer the one in front. If the
      // doctor has already gone elsewhere, `confirm` reports the success instead of an alert.
      if (isInFront()) showAlert(done);
      else confirm(done);
      leave();
    },
    onRefused: (failure) => {
      if (!isTaken(failure)) return tellFailure(failure);
      showAlert('AppointmentCreate.slotTaken');
      // `choose` and `free` are declared further down, which works because this callback runs only
      // after the render is done. The slot is cleared first, the calendar is shown again, and the
      // reload fetches the times that are still free.
      choose(null);
      setStep('day');
      free.reload();
    },
  });
  const { slot, note, price } = values;
  // Needs the slot from the form, so it must come after `useForm`. The room is undefined until the
  // appointment has loaded.
  const free = useFreeSlots(query.data?.consulting_room?.id, slot);

  // Slot and time text must change together, because `useReschedule` compares the two to learn
  // whose time has won. With null, the text returns to the loaded appointment's own time, so the
  // form no longer claims a new one.
  const choose = (chosen: AppointmentTimeSlot | null) =>
    change({ slot: chosen, time: timeText(chosen ?? query.data ?? {}) });

  // One button serves both steps: without a slot it only asks for a time, on the first step it
  // leads to the note, and on the second it submits.
  const goOn = () => {
    if (!slot) showAlert('AppointmentEditScreen.alertTime');
    else if (step === 'day') setStep('note');
    else submit();
  };
  // Indexed by the step, so a new step without a label here fails the type check.
  const button = {
    day: 'AppointmentEditScreen.addNote',
    note: 'AppointmentEditScreen.createAppointment',
  } as const;

  return (
    <FormScreen
      tx="AppointmentEditScreen.title"
      header={<BackHeader goback={goBack} title={t('AppointmentEditScreen.title')} />}
      button={
        query.data && {
          tx: button[step],
          onPress: goOn,
          customStyle: styles.button,
        }
      }
      isSaving={isSaving}
      isLost={isLost}
    >
      <Loaded isPart query={query}>
        {(appointment) => (
          <>
            <StepBar current={step} />
            <TranslatedText role="heading" tx={stepTitle(step)} style={textStyles.heading} />
            {step === 'day' ? (
              <TimeSlotCalendar
                slots={free.slots}
                day={free.day}
                shownDay={free.shownDay}
                onChooseDay={free.chooseDay}
                chosen={slot}
                // Looking at another day is no change yet.
                onChoose={(chosen) => chosen !== slot && choose(chosen)}
              />
            ) : (
              <NoteField
                label={t('AppointmentEditScreen.appointmentNote')}
                placeholder={t('AppointmentEditScreen.notePlaceholder')}
                value={note}
                onChangeText={(text) => change({ note: text })}
                height={windowHeight / 4}
              />
            )}
            {step === 'note' && mayChangePrice(appointment) ? (
              <PriceField
                invoice={appointment.invoice}
                price={price}
                onChange={(text) => change({ price: text })}
              />
            ) : null}
          </>
        )}
      </Loaded>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ button: { backgroundColor: getColor('sub-main-color') } });
