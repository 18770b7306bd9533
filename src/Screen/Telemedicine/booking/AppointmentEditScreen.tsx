/*
 * Moves an existing appointment to another time, in two steps under a single button: first the day
 * and time, then the note and, where allowed, the price. The step, time and price share one state,
 * while the note has its own because it outlives a reset. Saving sends everything through
 * useReschedule; if the time was taken meanwhile, the form returns to the first step and loads the
 * times again.
 */
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Appointment, AppointmentTimeSlot } from '../../../api/records/appointments';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { BackHeader } from '../../../Components/headers/BackHeader';
import { LoadingOrFailed } from '../../../Components/lists/LoadingOrFailed';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { goBack } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { windowHeight } from '../../../utils/window';
import { useAppointment } from '../queries';
import type { TelemedicineParams } from '../routes';
import { useSettled } from '../useSettled';
import { NoteField } from './parts/NoteField';
import { PriceField } from './parts/PriceField';
import { type Step, StepBar, stepTitle } from './parts/StepBar';
import { isTaken, useReschedule } from './queries';
import { mayChangePrice } from './records';
import { TimeSlotCalendar } from './TimeSlotCalendar';
import { useFreeSlots } from './useFreeSlots';

export default function AppointmentEditScreen() {
  const t = useText();
  // The route carries only the id. The form is mounted once the appointment is there, so it can
  // rely on having one; until then the loading or failure state takes its place.
  const { id } = useRoute<RouteProp<TelemedicineParams, 'AppointmentEditScreen'>>().params;
  const query = useAppointment(id);
  return (
    <ScreenFrame>
      <BackHeader goback={goBack} title={t('AppointmentEditScreen.title')} />
      {query.data ? <RescheduleForm appointment={query.data} /> : <LoadingOrFailed query={query} />}
    </ScreenFrame>
  );
}

/**
 * Everything that is dropped when the screen loses focus. The price is kept as typed text, empty
 * when nothing was entered.
 */
type Choice = { step: Step; slot: AppointmentTimeSlot | null; price: string };

/**
 * Used both as the initial state and for the reset. It can be shared because change copies the
 * former state instead of writing into it.
 */
const noChoice: Choice = { step: 'day', slot: null, price: '' };

/** First another day and time, then the note that goes with it. */
const RescheduleForm = ({ appointment }: { appointment: Appointment }) => {
  const t = useText();
  const navigation = useNavigation();
  // The room is that of the appointment; this form offers no other.
  const { day, reload, picker } = useFreeSlots(appointment.consulting_room.id);
  const [{ step, slot, price }, setChoice] = useState(noChoice);
  const [note, setNote] = useState('');
  const reschedule = useReschedule();
  // The same button leads to the next step and then saves, so it stays disabled until this is true
  // for the current step.
  const isSettled = useSettled(step);
  // Merges into the latest state rather than the one of this render, because save calls it after
  // waiting for the back end. Values that aren't named stay: change({ step: 'day', slot: null })
  // keeps the price.
  const change = (values: Partial<Choice>) => setChoice((former) => ({ ...former, ...values }));

  // Whoever comes back from another screen begins anew; only the note stays.
  useFocusEffect(useCallback(() => () => setChoice(noChoice), []));

  // Takes the time as an argument, so that goOn's check for null holds here too; the day, note and
  // price are those of the render in which the button was pressed.
  const save = useOneAtATime(async (chosen: AppointmentTimeSlot) => {
    try {
      await reschedule.mutateAsync({ appointment, day, slot: chosen, note, price });
      showAlert('AppointmentEditScreen.editAppointmentSuccessfully');
      // The doctor may have left while the request was running; going back then would close
      // whichever screen he is on now.
      if (navigation.isFocused()) navigation.goBack();
    } catch (failure) {
      // A taken time can't be sent again, so it is cleared and the list reloaded, while note and
      // price stay for the next try. After other failures nothing is reset, and another press
      // sends the same choice.
      if (isTaken(failure)) {
        showAlert('AppointmentCreate.slotTaken');
        change({ step: 'day', slot: null });
        reload();
      } else showAlert('common.unknownErrorMessage');
    }
  });

  // The time is checked before the step, so neither step gets past without one. With no slot, a
  // press only alerts; with one, the first press goes from 'day' to 'note' and the second saves.
  const goOn = () => {
    if (!slot) showAlert('AppointmentEditScreen.alertTime');
    else if (step === 'day') change({ step: 'note' });
    else save(slot);
  };

  // The note and price fields exist only in the second step, but their text is held in this
  // component, so it survives a return to the calendar.
  return (
    <View style={styles.body}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <StepBar current={step} />
        <TranslatedText role="heading" tx={stepTitle(step)} style={styles.title} />
        {/* Only hidden, so that it still marks the day when the doctor has to choose again. */}
        <View style={step !== 'day' && styles.hidden}>
          <TimeSlotCalendar
            {...picker}
            SelectedTime={slot}
            setSelectedTime={(chosen) => change({ slot: chosen })}
          />
        </View>
        {step === 'note' ? (
          <>
            <NoteField
              label={t('AppointmentEditScreen.appointmentNote')}
              placeholder={t('AppointmentEditScreen.notePlaceholder')}
              value={note}
              onChangeText={setNote}
              height={windowHeight / 4}
            />
            {mayChangePrice(appointment) ? (
              <PriceField
                invoice={appointment.invoice}
                price={price}
                onChange={(text) => change({ price: text })}
              />
            ) : null}
          </>
        ) : null}
      </ScrollView>
      <BottomBar>
        <PrimaryButton
          tx={
            step === 'day'
              ? 'AppointmentEditScreen.addNote'
              : 'AppointmentEditScreen.createAppointment'
          }
          disabled={!isSettled || reschedule.isPending}
          onPress={goOn}
          customStyle={styles.button}
        />
      </BottomBar>
      {reschedule.isPending ? <LoadingOverlay /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  body: { flex: 1 },
  form: { gap: 16, paddingBottom: 80, paddingHorizontal: 16, paddingTop: 10 },
  hidden: { display: 'none' },
  title: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(16) },
  button: { backgroundColor: getColor('sub-main-color') },
});
