/*
 * Shows the form in which a doctor books an appointment for a patient. The values live in
 * useBookingForm: fields, calendar and dialogs all report through its change, and the button calls
 * its book. The room in force decides which free times useFreeSlots loads, so a new room means a
 * new list and no chosen time. Rooms and persons are loaded separately and feed the dialogs.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ChoiceDialog } from '../../../Components/dialogs/ChoiceDialog';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { ModalSheetHeader } from '../../../Components/headers/ModalSheetHeader';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors, getColor } from '../../../utils/colors';
import { priceText } from '../../../utils/money';
import { showAlert } from '../../../utils/showAlert';
import { relationLabel } from '../../Patients/records';
import { useOwnConsultingRooms } from '../../WorkingTime/queries';
import { roomOf, roomText } from '../../WorkingTime/records';
import { ONLINE } from '../records';
import type { TelemedicineParams } from '../routes';
import { ChoiceField } from './parts/ChoiceField';
import { NoFreeTime } from './parts/NoFreeTime';
import { NoteField } from './parts/NoteField';
import { useAccountPersons, useRoomsToBook } from './queries';
import { methods } from './records';
import { TimeSlotCalendar } from './TimeSlotCalendar';
import { useBookingForm } from './useBookingForm';
import { useFreeSlots } from './useFreeSlots';

export default function AppointmentCreate() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'AppointmentCreate'>>();
  // One state serves all three dialogs, so two can't be open at once; undefined means that none
  // is.
  const [openDialog, setOpenDialog] = useState<'person' | 'room' | 'method'>();
  // The arrow function matters: free is declared further down, so naming free.reload directly here
  // would throw on the first render. It is read only when the callback runs, which must be after
  // this render has reached that line.
  const { values, change, book, isSaving, isLost } = useBookingForm(params, () => free.reload());
  const { person, method, slot, note } = values;

  // Asks for the person the screen was opened with, not the one chosen since, so the list stays
  // the same when another of them is picked.
  const persons = useAccountPersons(params.person);
  const rooms = useRoomsToBook();
  // Also those of his other workspaces: one may have the same name.
  const { data: ownRooms = [] } = useOwnConsultingRooms();
  // Until the doctor picks a room, the first one loaded stands in without being written to the
  // form's values. It is undefined while the rooms are loading, after a failure without data, or
  // when there are none.
  const room = values.room ?? rooms.data?.[0];
  const free = useFreeSlots(room?.id, slot);

  // Reduced to a boolean so that the effect depends on whether there is a patient, not on the
  // identity of the object; a new object for the same patient doesn't bring the alert again.
  const hasPerson = !!params.person;
  useEffect(() => {
    if (!hasPerson) showAlert('common.alertContent.alertPatient');
  }, [hasPerson]);

  const relation = t(relationLabel(person));
  // Gives a ChoiceDialog the two props that tie it to openDialog; for example, dialog('room') is
  // visible only while openDialog is 'room'.
  const dialog = (name: typeof openDialog) => ({
    visible: openDialog === name,
    onClose: () => setOpenDialog(undefined),
  });

  return (
    <FormScreen
      tx="AppointmentCreate.createAppointment"
      header={
        <ModalSheetHeader
          tx="AppointmentCreate.createAppointment"
          subTitle={person?.name}
          onClose={goBack}
        />
      }
      button={{ tx: 'AppointmentCreate.createAppointment', onPress: book }}
      isSaving={isSaving}
      isLost={isLost}
      lostTx="AppointmentCreate.bookingUnclear"
    >
      <ChoiceField
        tx="AppointmentCreate.createAppointmentWith"
        value={`${person?.name || t('AppointmentCreate.noName')} (${relation})`}
        onPress={() => setOpenDialog('person')}
      />
      <ChoiceField
        tx="AppointmentCreate.selectConsultingRoom"
        value={room && roomText(roomOf(room), ownRooms)}
        onPress={() => setOpenDialog('room')}
      />
      <ChoiceField
        tx="AppointmentCreate.selectMethod"
        value={t(method.label)}
        onPress={() => setOpenDialog('method')}
      />
      {/* Whoever can be chosen belongs to the same account. */}
      {method.id === ONLINE && params.person && !params.person.user_id ? (
        <FailureLine tx="AppointmentCreate.noAccount" />
      ) : null}
      <View>
        <FieldLabel tx="AppointmentCreate.selectTime" />
        <TimeSlotCalendar
          slots={room ? free.slots : { ...rooms, data: [] }}
          obstacle={
            room ? (
              <NoFreeTime roomId={room.id} />
            ) : (
              `${t('SetupWorkingTimeSlot.empty1')}\n${t('SetupWorkingTimeSlot.empty2')}`
            )
          }
          day={free.day}
          shownDay={free.shownDay}
          onChooseDay={free.chooseDay}
          chosen={slot}
          // Looking at another day is no change yet.
          onChoose={(chosen) => chosen !== slot && change({ slot: chosen, room })}
        />
      </View>
      {method.id === ONLINE ? <Price price={slot?.price} /> : null}
      <View>
        <FieldLabel tx="AppointmentCreate.note" />
        <NoteField
          label={t('AppointmentCreate.note')}
          placeholder={t('AppointmentCreate.notePlaceholder')}
          value={note}
          onChangeText={(text) => change({ note: text })}
          height={100}
        />
      </View>
      <ChoiceDialog
        {...dialog('person')}
        label={t('AppointmentCreate.createAppointmentWith')}
        query={persons}
        textOf={({ name, phone, parent_type }) =>
          [name, phone || parent_type].filter(Boolean).join(' - ')
        }
        chosen={person}
        onChoose={(chosen) => change({ person: chosen })}
      />
      <ChoiceDialog
        {...dialog('room')}
        label={t('AppointmentCreate.selectConsultingRoom')}
        query={rooms}
        textOf={({ name }) => name}
        chosen={room}
        // The slots of the former room don't hold for this one.
        onChoose={(chosen) => change({ room: chosen, slot: null })}
      />
      <ChoiceDialog
        {...dialog('method')}
        label={t('AppointmentCreate.selectMethod')}
        rows={methods}
        textOf={({ label }) => t(label)}
        chosen={method}
        onChoose={(chosen) => change({ method: chosen })}
      />
    </FormScreen>
  );
}

/**
 * Stands in the form only for the online method. A price of 0, null or undefined, the last also
 * when no time is chosen yet, is shown as "no price".
 */
const Price = ({ price }: { price?: number | null }) => {
  const t = useText();
  return (
    <View style={styles.price}>
      <FieldLabel tx="AppointmentCreate.price" />
      {price ? (
        <Text style={[textStyles.strong, { color: Colors.green_700 }]}>{priceText(price)}</Text>
      ) : (
        <Text style={[textStyles.strong, { color: getColor('red') }]}>
          {t('TopicDetail.noPrice')}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  price: { flexDirection: 'row', justifyContent: 'space-between' },
});
