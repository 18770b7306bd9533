/*
 * Checks when the preview reports that its rows have moved. A list in a new array with the same
 * ids must not count, or every refresh would do so; a list that lost its first visit must, as the
 * second patient's card then stands where the first one's was.
 */
import { render } from '@testing-library/react-native';
import type { UpcomingAppointment } from '../../../api/records/appointments';
import { taps } from '../../../utils/taps';
import { HomeAppointmentsPreview } from './HomeAppointmentsPreview';

const visits = ['Hoa', 'Thảo', 'Nam'].map(
  (patient_name, index) => ({ id: index + 1, patient_name }) as UpcomingAppointment,
);
const preview = (appointments: UpcomingAppointment[]) => (
  <HomeAppointmentsPreview
    appointments={appointments}
    healthRecords={{ count: 0, isCounting: false }}
  />
);

it('keeps a tap meant for a visit that is just over from opening that of the next patient', () => {
  // The spy still calls the real function and only counts the calls.
  const move = jest.spyOn(taps, 'move');
  const { rerender } = render(preview(visits));
  rerender(preview([...visits]));
  expect(move).not.toHaveBeenCalled();
  rerender(preview(visits.slice(1)));
  expect(move).toHaveBeenCalledTimes(1);
});
