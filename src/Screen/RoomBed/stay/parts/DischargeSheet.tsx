/*
 * Shows the facts of one stay and sends its discharge once the doctor confirms. The form has no
 * values of its own, so saving hands over only the stay's ID, and `discharge` adds the moment of
 * leaving. After a success the sheet closes by way of `leave`; a refusal goes to `tellRefusal`.
 */
import type { Reservation } from '../../../../api/records/beds';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { useForm } from '../../../../Components/forms/useForm';
import { hospitalNow } from '../../../../utils/hospitalClock';
import { useTimePassing } from '../../../../utils/useTimePassing';
import { Fact } from '../../parts/Fact';
import { stayTimeText, toMinute } from '../../records';
import { tellRefusal } from '../../refusals';
import { discharge } from '../queries';

type Props = { stay: Reservation; onClose: () => void };

/** Asks once more, with the patient's name, before he leaves the hospital. */
export const DischargeSheet = ({ stay, onClose }: Props) => {
  // The time out on display is read from the clock at each render, so it would stand still in an
  // open sheet without this.
  useTimePassing('minute');
  const form = useForm({
    initial: {},
    draft: { isNotKept: 'nothing is entered' },
    about: () => ({ matter: 'RoomBedScreen.discharge', name: stay.persons.name }),
    // The time sent is read when this runs, not taken from the minute on display.
    save: () => discharge(stay.ID),
    onSaved: (_, leave) => leave(onClose),
    onRefused: tellRefusal,
  });

  return (
    <FormSheet
      tx="RoomBedScreen.confirmDischarge"
      form={form}
      saveTx="RoomBedScreen.confirmDischarge"
      closeTx="common.close"
      onClose={onClose}
    >
      <Fact tx="RoomBedScreen.fullName" value={stay.persons.name} />
      <Fact tx="RoomBedScreen.treatmentCode" value={stay.emr_data.ref_id} />
      <Fact tx="RoomBedScreen.bedType" value={stay.bed.type_bed} />
      <Fact tx="RoomBedScreen.timeIn" value={stayTimeText(stay.date_in)} />
      <Fact tx="RoomBedScreen.timeOut" value={stayTimeText(toMinute(hospitalNow()))} />
    </FormSheet>
  );
};
