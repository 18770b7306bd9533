import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { AppointmentTimeSlot, ConsultingRoom } from '../../../api/records/appointments';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { ModalSheetHeader } from '../../../Components/headers/ModalSheetHeader';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { goBack } from '../../../navigation/navigationService';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { showAlert } from '../../../utils/showAlert';
import { ONLINE, priceText } from '../records';
import type { TelemedicineParams } from '../routes';
import { ChoiceField } from './parts/ChoiceField';
import { ModalPickMethod, ModalPickPerson, ModalPickRoom } from './parts/ModalPick';
import { NoteField } from './parts/NoteField';
import { useAccountPersons, useConsultingRooms } from './queries';
import { type BookedPerson, type Method, methods } from './records';
import { TimeSlotCalendar } from './TimeSlotCalendar';
import { useBooking } from './useBooking';
import { loadState, useFreeSlots } from './useFreeSlots';

type Form = {
  person?: BookedPerson;
  room?: ConsultingRoom;
  method: Method;
  slot: AppointmentTimeSlot | null;
  note: string;
};

const emptyForm: Form = { method: methods[0], slot: null, note: '' };

export default function AppointmentCreate() {
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'AppointmentCreate'>>();
  const [form, setForm] = useState(emptyForm);
  const [openDialog, setOpenDialog] = useState<'person' | 'room' | 'method'>();
  const change = (values: Partial<Form>) => setForm((former) => ({ ...former, ...values }));

  const person = form.person ?? params.person;
  const persons = useAccountPersons(params.person?.user_id);
  const rooms = useConsultingRooms();
  const room = form.room ?? rooms.data?.[0];
  const { reload, picker } = useFreeSlots(room?.id);
  const { method, slot, note } = form;

  const { book, isSaving } = useBooking(() => {
    change({ slot: null });
    reload();
  });

  // Whoever comes back from another screen begins anew; only the day stays.
  useFocusEffect(useCallback(() => () => setForm(emptyForm), []));

  const hasPerson = !!params.person;
  useEffect(() => {
    if (!hasPerson) showAlert('common.alertContent.alertPatient');
  }, [hasPerson]);

  const relation = t(person?.parent_type ? 'common.parent' : 'common.patient');
  const dialog = (name: typeof openDialog) => ({
    visible: openDialog === name,
    onClose: () => setOpenDialog(undefined),
  });

  return (
    <ScreenFrame>
      <ModalSheetHeader tx="AppointmentCreate.createAppointment" onClose={goBack} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <ChoiceField
          tx="AppointmentCreate.createAppointmentWith"
          value={`${person?.name || t('AppointmentCreate.noName')} (${relation})`}
          onPress={() => setOpenDialog('person')}
        />
        <ChoiceField
          tx="AppointmentCreate.selectConsultingRoom"
          value={room?.name}
          onPress={() => setOpenDialog('room')}
        />
        <ChoiceField
          tx="AppointmentCreate.selectMethod"
          value={t(method.label)}
          onPress={() => setOpenDialog('method')}
        />
        <View>
          <FieldLabel tx="AppointmentCreate.selectTime" />
          <TimeSlotCalendar
            {...picker}
            {...(!room && loadState(rooms))}
            SelectedTime={slot}
            setSelectedTime={(chosen) => change({ slot: chosen })}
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
      </ScrollView>
      <BottomBar>
        <PrimaryButton
          tx="AppointmentCreate.createAppointment"
          disabled={isSaving}
          onPress={() =>
            book({ carePlanId: params.person_diseases_id, person, room, method, slot, note })
          }
        />
      </BottomBar>
      <ModalPickPerson
        {...dialog('person')}
        listObject={persons.data ?? (params.person && [params.person])}
        object={person}
        setObject={(chosen) => change({ person: chosen })}
      />
      <ModalPickRoom
        {...dialog('room')}
        listObject={rooms.data}
        object={room}
        // The slots of the former room don't hold for this one.
        setObject={(chosen) => change({ room: chosen, slot: null })}
      />
      <ModalPickMethod
        {...dialog('method')}
        listObject={methods}
        object={method}
        setObject={(chosen) => change({ method: chosen })}
      />
      {isSaving ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const Price = ({ price }: { price?: number | null }) => {
  const t = useText();
  return (
    <View style={styles.price}>
      <FieldLabel tx="AppointmentCreate.price" />
      {price ? (
        <Text style={[styles.amount, { color: Colors.green_700 }]}>{priceText(price)}</Text>
      ) : (
        <Text style={[styles.amount, { color: '#DC0026' }]}>{t('TopicDetail.noPrice')}</Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 20, padding: 16, paddingBottom: 100 },
  price: { flexDirection: 'row', justifyContent: 'space-between' },
  amount: { fontFamily: FontPicker.bold, fontSize: normalize(14) },
});
