import { StyleSheet } from 'react-native';
import type { ReservationPatient } from '../../../api/records/beds';
import { PressableCard } from '../../../Components/lists/PressableCard';
import { birthdayText } from '../records';
import { Fact } from './Fact';

type Props = { patient: ReservationPatient; onPress?: () => void };

/** Who gets a bed. */
export const PatientInfoCard = ({ patient, onPress }: Props) => {
  const birthday = birthdayText(patient.birthday);
  return (
    <PressableCard
      disabled={!onPress}
      role={onPress ? 'button' : undefined}
      onPress={onPress}
      style={styles.card}
    >
      <Fact tx="RoomBedScreen.fullName" value={patient.name} />
      <Fact tx="RoomBedScreen.treatmentCode" value={patient.medical_record_code} />
      {birthday ? <Fact isPlain tx="RoomBedScreen.dob" value={birthday} /> : null}
      {patient.medical_record_name ? (
        <Fact isPlain tx="RoomBedScreen.medicalRecordName" value={patient.medical_record_name} />
      ) : null}
    </PressableCard>
  );
};

const styles = StyleSheet.create({ card: { gap: 2, padding: 16 } });
