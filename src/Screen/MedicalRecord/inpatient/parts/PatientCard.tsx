/*
 * Shows whose record it is in two rows, and the rest of its details on demand. Whether they are
 * unfolded is kept in the card itself, so it starts folded whenever it is mounted anew. The
 * details are drawn from the same record and request nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MedicalRecord } from '../../../../api/records/medicalRecords';
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { LabelledRow } from '../../parts/LabelledRow';
import { patientText, statusOf } from '../records';
import { ArrowButton } from './ArrowButton';

export const PatientCard = ({ record }: { record: MedicalRecord }) => {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View style={styles.card}>
      <LabelledRow title="Họ tên" value={patientText(record)} />
      <LabelledRow title="Mã BA" value={record.ref_id} />
      {isExpanded ? <Details record={record} /> : null}
      <ArrowButton
        title={isExpanded ? 'Thu gọn' : 'Hiển thị thêm'}
        icon={Images.DOWN}
        isTurned={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
      />
    </View>
  );
};

/**
 * Mounted only while the card is unfolded. It returns a fragment, so that its rows are direct
 * children of the card and get the same gap as the two above.
 */
const Details = ({ record }: { record: MedicalRecord }) => {
  // The person, the master record and both doctors may be missing: each is read with "?.", and its
  // row then gets undefined as its value.
  const { person, medical_record_master: master, main_doctor, treat_doctor } = record;
  return (
    <>
      <LabelledRow title="SĐT" value={person?.phone} />
      <LabelledRow title="CCCD" value={person?.cmnd} />
      <LabelledRow title="BHYT" value={person?.insurance_number} />
      <LabelledRow title="Phòng" value={master?.admission_room} />
      <LabelledRow title="Giường" value={master?.admission_bed} />
      <LabelledRow title="Bs chính" value={main_doctor?.name} />
      <LabelledRow title="Bs Điều trị" value={treat_doctor?.name} />
      <LabelledRow title="Trạng thái">
        <StatusPill {...statusOf(record)} />
      </LabelledRow>
    </>
  );
};

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderRadius: 16,
    gap: 8,
    padding: 16,
    paddingBottom: 4,
  },
});
