/*
 * Lets the doctor change the planned times of a stay. The form holds them in the shape of
 * `plannedTimes`, while the fields work with a span, so the values are converted on the way in and
 * out.
 */
import type { Reservation } from '../../../../api/records/beds';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { useForm } from '../../../../Components/forms/useForm';
import { plannedTimes, timesOf } from '../../records';
import { tellRefusal } from '../../refusals';
import { askWhichTimes } from '../askWhichTimes';
import { useTimeChange } from '../queries';
import { TimesFields } from './TimesFields';

type Props = { stay: Reservation; onClose: () => void };

/** Changes the planned times. */
export const TimesSheet = ({ stay, onClose }: Props) => {
  const changeTimes = useTimeChange(stay.ID);
  const form = useForm({
    initial: plannedTimes(timesOf(stay)),
    draft: `planned times of stay ${stay.ID}`,
    about: () => ({ matter: 'RoomBedScreen.bedReservation', name: stay.persons.name }),
    // The form's values are ignored here because `changeTimes` loads the stay again and has
    // `merge` work out the wanted times from what is stored by then.
    save: (_, merge) => changeTimes(merge),
    onConflict: async (theirs, ends) =>
      (await askWhichTimes(stay.persons.name, theirs, ends)) ? [] : ends,
    onSaved: (_, leave) => leave(onClose),
    // Passes a message of its own, since a refusal here can mean that the bed isn't free at these
    // times.
    onRefused: (failure) => tellRefusal(failure, 'RoomBedScreen.timeNotAvailable'),
  });

  return (
    <FormSheet title="Chọn thời gian" form={form} closeTx="common.close" onClose={onClose}>
      <TimesFields
        span={timesOf(form.values)}
        onChange={(span) => form.change(plannedTimes(span))}
      />
    </FormSheet>
  );
};
