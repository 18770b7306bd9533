/*
 * Shows one appointment with its patient, details and payment, and lets the doctor join the video
 * visit. The appointment comes from a query by the route's id, and the page is drawn only once it
 * has loaded; an empty answer says that it is gone. Joining is run by a hook whose state drives
 * the dialog and the permission box, which stand outside the loaded part.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Appointment } from '../../api/records/appointments';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { Loaded } from '../../Components/lists/Loaded';
import { useText } from '../../i18n/useText';
import { useDoctorId } from '../../session/useDoctorId';
import { getColor } from '../../utils/colors';
import { JoiningDialog } from '../VideoVisit/shared/JoiningDialog';
import { PermissionBox } from '../VideoVisit/shared/PermissionBox';
import { logVisitEvent } from './logVisitEvent';
import { AppointmentDetails } from './parts/AppointmentDetails';
import { JoinBar } from './parts/JoinBar';
import { PatientCard } from './parts/PatientCard';
import { PaymentCard } from './parts/PaymentCard';
import { useAppointment } from './queries';
import { mayJoinVisit, ONLINE } from './records';
import type { TelemedicineParams } from './routes';
import { useJoinVisit } from './useJoinVisit';

export default function TelemedicineDetailScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'TelemedicineDetailScreen'>>();
  const query = useAppointment(params.id);
  const { data: appointment } = query;
  const visit = useJoinVisit();

  // Turns true when the screen is in focus and the appointment is there, whichever comes last.
  // Coming back to the screen makes it true again and logs another opening.
  const isOpen = useIsFocused() && !!appointment;
  // Reads the latest appointment without being a dependency of the effect below. With the
  // appointment as a dependency, each refresh that changes it would log an opening.
  const logOpening = useEffectEvent(() => {
    if (appointment) logVisitEvent('Open Telemed detail', appointment);
  });
  useEffect(() => {
    if (isOpen) logOpening();
  }, [isOpen]);

  return (
    <ScreenFrame style={styles.frame}>
      <HeaderCustom showBack title={t('TelemedicineDetailScreen.title')} />
      <Loaded query={query} empty={<EmptyList label={t('TelemedicineDetailScreen.gone')} />}>
        {(loaded) => <AppointmentPage appointment={loaded} onJoin={visit.join} />}
      </Loaded>
      {visit.isJoining ? <JoiningDialog tx="TelemedicineDetailScreen.isJoiningCall" /> : null}
      <PermissionBox
        visible={visit.isRefused}
        onClose={visit.closeRefusal}
        texts={permissionTexts}
      />
    </ScreenFrame>
  );
}

/**
 * onJoin gets the appointment as it is on the screen at the tap.
 */
type Props = { appointment: Appointment; onJoin: (appointment: Appointment) => void };

const AppointmentPage = ({ appointment, onJoin }: Props) => {
  const { person, person_diseases_id, method, room_call } = appointment;
  // Outside online visits an invoice is ignored, which takes away the payment card and the join
  // bar together. A visit with method 1 shows neither, even if its record has both invoice and
  // room.
  const invoice = method === ONLINE ? appointment.invoice : null;
  // This decides only whether the bar gets an action. For a colleague's visit with invoice and
  // room the bar stays, but without onJoin.
  const mayJoin = mayJoinVisit(appointment, useDoctorId());
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {person ? <PatientCard person={person} planId={person_diseases_id} /> : null}
        <AppointmentDetails appointment={appointment} />
        {invoice ? <PaymentCard invoice={invoice} /> : null}
      </ScrollView>
      {invoice && room_call ? (
        <JoinBar onJoin={mayJoin ? () => onJoin(appointment) : undefined} />
      ) : null}
    </>
  );
};

/** The same words in every language. */
const permissionTexts = {
  request: 'ZEVA cần quyền truy cập Máy ảnh và Micro để thực hiện khám bệnh trực tuyến.',
  way: 'Vui lòng cho phép truy cập quyền trong trang "Cài đặt"',
  close: 'Đóng',
  open: 'Mở cài đặt',
};

const styles = StyleSheet.create({
  frame: { backgroundColor: getColor('main-bg-color') },
  page: { gap: 12, padding: 16, paddingBottom: 32 },
});
