import type { Arrival, PushMessage } from '../../src/platform/push/records.ts';
import { addControl } from '../controls.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { onNotice } from '../notices/notices.ts';
import { envelope, type Requests, refusal } from '../router.ts';
import { signOut } from '../sessions.ts';
import { forgetDevice, hasOpenDevice, registerDevice, sendPush, tapToStart } from './service.ts';

onNotice(sendPush);

const sample: PushMessage = {
  notification: { title: 'Lịch hẹn mới', body: 'Nguyễn Thị Hoa vừa đặt lịch hẹn.' },
  data: { class: 'App\\Notifications\\NewAppointmentPatientNotify', appt_id: '6001' },
};

addControl({
  name: 'push',
  title: 'A push message arrives: front, background, opened (tapped) or initial (starts the app)',
  fields: { email: 'doctor@zeva.test', how: 'front', message: JSON.stringify(sample) },
  run: ({
    email,
    how,
    message,
  }: {
    email: string;
    how: Arrival | 'initial';
    message: PushMessage | string;
  }) => {
    const account = accountByEmail(email);
    if (!account || !hasOpenDevice(account.id))
      throw refusal(409, { message: `No device of ${email} is open` });
    const push: PushMessage = typeof message === 'string' ? JSON.parse(message) : message;
    if (how === 'initial') tapToStart(account.id, push);
    else sendPush(account.id, push, how);
  },
});

export const pushRequests: Requests = {
  'POST api/auth/devices': ({ body, session }) => {
    if (!body.device_token || !body.device_id)
      throw refusal(422, { message: 'device_id and device_token are missing' });
    registerDevice(session, body.device_id, body.device_token);
    return envelope(null);
  },
  // The last that the app sends of a session: a copy of its token would outlive the doctor's sign-out.
  'DELETE api/go/core/devices/token': ({ body, session }) => {
    forgetDevice(String(body.DeviceToken));
    signOut(session);
    return envelope(null);
  },
};
