import { Image, StyleSheet, Text, View } from 'react-native';
import type { UpcomingAppointment } from '../../../api/records/appointments';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { navigate } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { startOf } from '../../Telemedicine/records';
import { BlockTitle } from './BlockTitle';
import { Card } from './Card';
import { LightButton } from './LightButton';

const SHOWN = 3;
const AT_CLINIC = 1;

const AppointmentCard = ({ appointment }: { appointment: UpcomingAppointment }) => {
  const t = useText();
  const { id, patient_name, appt_reason, method, location } = appointment;
  const start = startOf(appointment);
  const isAtClinic = method === AT_CLINIC;
  return (
    <Card onPress={() => navigate('TelemedicineDetailScreen', { id })} style={styles.card}>
      <View style={styles.when}>
        <Text style={styles.time}>{start?.format('HH:mm')}</Text>
        <Text style={styles.day}>{start?.format('DD/MM/YY')}</Text>
      </View>
      <View style={styles.who}>
        <Text numberOfLines={2} style={styles.name}>
          {patient_name}
        </Text>
        {appt_reason ? (
          <Text numberOfLines={1} style={styles.reason}>
            {appt_reason}
          </Text>
        ) : null}
      </View>
      <View style={styles.where}>
        <Image
          source={isAtClinic ? Images.OFFLINE_WORKSPACE : Images.ONLINE_WORKSPACE}
          style={styles.icon}
        />
        <Text numberOfLines={2} style={styles.place}>
          {isAtClinic ? location : t('common.online')}
        </Text>
      </View>
    </Card>
  );
};

type Props = {
  appointments?: UpcomingAppointment[];
  /** All that are coming, not only those in the list. */
  total?: number;
  healthRecords: { count: number; isLoading: boolean };
};

/** The next visits, and the results of those that have been. */
export const HomeAppointmentsPreview = ({ appointments = [], total, healthRecords }: Props) => {
  const t = useText();
  return (
    <View style={styles.block}>
      <BlockTitle
        tx="WorkspaceScreen.examinationAndConsultation"
        count={total}
        onLink={() => navigate('AppointmentScreen')}
      />
      {appointments.length === 0 ? (
        <LightButton
          icon={Images.PLUS}
          label={t('WorkspaceScreen.SetUpSchedule')}
          onPress={() => navigate('SetupWorkingTimeSlot')}
        />
      ) : null}
      {appointments.slice(0, SHOWN).map((appointment) => (
        <AppointmentCard key={appointment.id} appointment={appointment} />
      ))}
      {healthRecords.count ? (
        <LightButton
          label={`Kết quả khám bệnh ( ${healthRecords.count} bệnh nhân )`}
          isBusy={healthRecords.isLoading}
          onPress={() => navigate('DoctorViewHealthRecords')}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8 },
  card: { alignItems: 'center', flexDirection: 'row', minHeight: 76, paddingVertical: 12 },
  when: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderRightColor: Colors.gray_300,
    borderRightWidth: 1,
    gap: 4,
    justifyContent: 'center',
    minWidth: normalize(78),
    paddingHorizontal: 8,
  },
  time: {
    color: Colors.blue_primary,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(18),
  },
  day: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(12) },
  who: { flex: 1, gap: 4, paddingHorizontal: 12 },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  reason: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(13) },
  where: { alignItems: 'center', gap: 4, paddingRight: 12, width: normalize(90) },
  icon: { height: 20, width: 20 },
  place: {
    color: '#13795B',
    fontFamily: FontPicker.bold,
    fontSize: normalize(12),
    textAlign: 'center',
  },
});
