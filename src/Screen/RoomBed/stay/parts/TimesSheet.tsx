import { useState } from 'react';
import type { Reservation } from '../../../../api/records/beds';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { useForm } from '../../../../Components/forms/useForm';
import { tellRefusal } from '../../queries';
import { timesOf } from '../../records';
import { useTimeChange } from '../queries';
import { TimesFields } from './TimesFields';

type Props = { stay: Reservation; onClose: () => void };

/** The planned times, as they were when the sheet opened. */
export const TimesSheet = ({ stay, onClose }: Props) => {
  const [found] = useState(() => timesOf(stay));
  const form = useForm({
    initial: found,
    draft: `times of stay ${stay.ID}`,
    about: () => ({ matter: 'RoomBedScreen.bedReservation', name: stay.persons.name }),
    save: useTimeChange(stay.ID, found),
    onSaved: (_, leave) => leave(onClose),
    onRefused: (failure) => tellRefusal(failure, 'RoomBedScreen.timeNotAvailable'),
  });

  return (
    <FormSheet title="Chọn thời gian" form={form} closeTx="common.close" onClose={onClose}>
      <TimesFields span={form.values} onChange={form.change} />
    </FormSheet>
  );
};
