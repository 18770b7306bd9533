import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import type { Appointment } from '../../api/records/appointments';
import { HeaderCustom } from '../../Components/Header/HeaderCustom';
import { LoadFailed } from '../../Components/LoadFailed';
import { ScreenFrame } from '../../Components/ScreenFrame';
import { useText } from '../../i18n/useText';
import { getColor } from '../../utils/colors';
import { AppointmentCard } from './parts/AppointmentCard';
import { JoinBar } from './parts/JoinBar';
import { JoiningDialog } from './parts/JoiningDialog';
import { PatientCard } from './parts/PatientCard';
import { PaymentCard } from './parts/PaymentCard';
import { PermissionBox } from './parts/PermissionBox';
import { useAppointment, useCareTeam, useDoctorId } from './queries';
import { careTeamState, ONLINE } from './records';
import type { TelemedicineParams } from './routes';
import { useJoinVisit } from './useJoinVisit';

const logEvent = (name: string, { id, request_id, person }: Appointment) =>
  $amp.logEvent(name, {
    Screen: 'Telemedicine Detail Screen',
    'Patient ID': person?.id ?? '',
    'Patient name': person?.name ?? '',
    'Appointment ID': id,
    'Request ID': request_id ?? '',
  });

export default function TelemedicineDetailScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'TelemedicineDetailScreen'>>();
  const { data: appointment, isFetching, isError, refetch } = useAppointment(params.id);
  const { data: careTeam } = useCareTeam(appointment?.person_diseases_id);
  const doctorId = useDoctorId();
  const visit = useJoinVisit();

  useEffect(() => {
    if (appointment && !isFetching) logEvent('Open Telemed detail', appointment);
  }, [appointment, isFetching]);

  const join = (joined: Appointment) => {
    logEvent('Join TeleRoom', joined);
    visit.join(joined);
  };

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
      ) : null}
      {appointment && invoice && appointment.room_call ? (
        <JoinBar
          onJoin={appointment.doctor_id === doctorId ? () => join(appointment) : undefined}
        />
      ) : null}
      {!appointment && isFetching ? <ActivityIndicator color={getColor('main-color')} /> : null}
      {!appointment && !isFetching && isError ? (
        <LoadFailed onReload={() => void refetch()} />
      ) : null}
      {visit.isJoining ? <JoiningDialog /> : null}
      <PermissionBox visible={visit.isRefused} onClose={visit.closeRefusal} />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: getColor('main-bg-color') },
  page: { gap: 12, padding: 16, paddingBottom: 32 },
});
