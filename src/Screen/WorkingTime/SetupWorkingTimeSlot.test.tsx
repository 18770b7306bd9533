import { act, screen } from '@testing-library/react-native';
import { envelope, openScreen } from '../../testing/openScreen';
import SetupWorkingTimeSlot from './SetupWorkingTimeSlot';

it('leaves the doctor at his week when a colleague closes his only room meanwhile', async () => {
  jest.useFakeTimers();
  const getListCRRooms = jest.fn().mockResolvedValue(envelope([]));
  getListCRRooms.mockResolvedValueOnce(envelope([{ id: 1, name: 'Phòng 1' }]));
  const getListDoctorWorkingTime = async () => envelope([]);
  await openScreen(SetupWorkingTimeSlot, { getListCRRooms, getListDoctorWorkingTime });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.getByRole('button', { name: 'Lưu' })).toBeOnTheScreen();
});
