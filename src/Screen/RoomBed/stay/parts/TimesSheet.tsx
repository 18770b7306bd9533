import type { Reservation } from '../../../../api/records/beds';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { useForm } from '../../../../Components/forms/useForm';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { tellRefusal } from '../../queries';
import { useTimeChange } from '../queries';
import { TimesFields } from './TimesFields';

type Props = { stay: Reservation; onClose: () => void };

/** The planned times, as they were when the sheet opened. */
export const TimesSheet = ({ stay, onClose }: Props) => {
  const form = useForm({
    initial: { timeIn: hospitalTime(stay.date_in), timeOut: hospitalTime(stay.date_out) },
    draft: `times of stay ${stay.ID}`,
    save: useTimeChange(stay),
    onSaved: (_, leave) => leave(onClose),
    onRefused: (failure) => tellRefusal(failure, 'RoomBedScreen.timeNotAvailable'),
  });

  return (
    <FormSheet title="Chọn thời gian" form={form} closeTx="common.close" onClose={onClose}>
      <TimesFields span={form.values} onChange={form.change} />
    </FormSheet>
  );
};
