/*
 * Checks that a push which arrives in the open app makes a query on the screen read its data again
 * and is shown once as a notice.
 */
import { QueryObserver } from '@tanstack/react-query';
import { showPushNotice } from '../platform/push/showPushNotice';
import { queryClient } from '../utils/queryClient';
import { announceNotice } from './announceNotice';

jest.mock('../platform/push/showPushNotice', () => ({ showPushNotice: jest.fn() }));

test('the screen shows what a notice tells of, without being left and opened again', async () => {
  // A mounted client listens for the signals that make it read again; `unmount` at the end takes
  // the listener away.
  queryClient.mount();
  let visits = ['08:00'];
  const shown = new QueryObserver(queryClient, { queryKey: ['today'], queryFn: () => visits });
  const hide = shown.subscribe(() => {});
  // Lets the first answer arrive, so that the later change can't be mistaken for it.
  await new Promise(setImmediate);
  visits = ['08:00', '08:30'];
  announceNotice({ body: 'Hoa' }, { class: 'NewAppointmentPatientNotify' });
  await new Promise(setImmediate);
  expect(shown.getCurrentResult().data).toEqual(['08:00', '08:30']);
  expect(showPushNotice).toHaveBeenCalledTimes(1);
  hide();
  queryClient.unmount();
});
