/*
 * Lists the name, record code, birthday and record name of a patient on a card, which can be
 * pressed if `onPress` is given. Name and code keep their labels even without a value, while the
 * other two lines disappear.
 */
import { StyleSheet } from 'react-native';
import type { ReservationPatient } from '../../../api/records/beds';
import { Card } from '../../../Components/frame/Card';
import { birthdayText } from '../records';
import { Fact } from './Fact';

type Props = { patient: ReservationPatient; onPress?: () => void };

/** Who gets a bed. */
export const PatientInfoCard = ({ patient, onPress }: Props) => {
  // Undefined for a missing birthday, which hides the line below.
  const birthday = birthdayText(patient.birthday);
  return (
    <Card onPress={onPress} style={styles.card}>
      <Fact tx="RoomBedScreen.fullName" value={patient.name} />
      <Fact tx="RoomBedScreen.treatmentCode" value={patient.medical_record_code} />
      {birthday ? <Fact isPlain tx="RoomBedScreen.dob" value={birthday} /> : null}
      {patient.medical_record_name ? (
        <Fact isPlain tx="RoomBedScreen.medicalRecordName" value={patient.medical_record_name} />
      ) : null}
    </Card>
  );
};

const styles = StyleSheet.create({ card: { gap: 2 } });
