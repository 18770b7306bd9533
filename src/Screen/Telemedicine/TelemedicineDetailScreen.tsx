import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadingOrFailed } from '../../Components/lists/LoadingOrFailed';
import { useText } from '../../i18n/useText';
import { getColor } from '../../utils/colors';
import { JoiningDialog } from '../VideoVisit/shared/JoiningDialog';
import { PermissionBox } from '../VideoVisit/shared/PermissionBox';
import { logVisitEvent } from './logVisitEvent';
import { AppointmentCard } from './parts/AppointmentCard';
import { JoinBar } from './parts/JoinBar';
import { PatientCard } from './parts/PatientCard';
import { PaymentCard } from './parts/PaymentCard';
import { useAppointment, useCareTeam, useDoctorId } from './queries';
import { careTeamState, ONLINE } from './records';
import type { TelemedicineParams } from './routes';
import { useJoinVisit } from './useJoinVisit';

export default function TelemedicineDetailScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'TelemedicineDetailScreen'>>();
  const query = useAppointment(params.id);
  const { data: appointment, isFetching } = query;
  const { data: careTeam } = useCareTeam(appointment?.person_diseases_id);
  const doctorId = useDoctorId();
  const visit = useJoinVisit();

  useEffect(() => {
    if (appointment && !isFetching) logVisitEvent('Open Telemed detail', appointment);
  }, [appointment, isFetching]);

  const invoice = appointment?.method === ONLINE ? appointment.invoice : null;

  return (
    <ScreenFrame style={styles.frame}>
      <HeaderCustom showBack title={t('TelemedicineDetailScreen.title')} />
      {appointment ? (
        <ScrollView contentContainerStyle={styles.page}>
          {appointment.person ? (
            <PatientCard
              person={appointment.person}
              planId={appointment.person_diseases_id}
              place={careTeamState(careTeam, doctorId)}
            />
          ) : null}
          <AppointmentCard appointment={appointment} />
          {invoice ? <PaymentCard invoice={invoice} /> : null}
        </ScrollView>
      ) : (
        <LoadingOrFailed query={query} />
      )}
      {appointment && invoice && appointment.room_call ? (
        <JoinBar
          onJoin={appointment.doctor_id === doctorId ? () => visit.join(appointment) : undefined}
        />
      ) : null}
      {visit.isJoining ? <JoiningDialog tx="TelemedicineDetailScreen.isJoiningCall" /> : null}
      <PermissionBox
        visible={visit.isRefused}
        onClose={visit.closeRefusal}
        texts={permissionTexts}
      />
    </ScreenFrame>
  );
}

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
