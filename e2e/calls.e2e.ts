import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { accountByEmail } from '../sandbox/identity/data.ts';
import { journeys } from './app.ts';
import { onObjects, openRoute } from './appObjects.ts';

const { signIn, control, closePhone } = journeys();

/** The energy of a silent line, which is not quite nothing. */
const SILENCE = 0.0001;
const READY_WITHIN = 15_000;

const ANH = 'doctor@zeva.test';
const HA = 'hospital@zeva.test';
const nameOf = (email: string) => accountByEmail(email)?.name ?? '';

/** Presses the call button on a colleague's profile. */
const callDoctor = async (page: Page, email: string) => {
  await openRoute(page, 'WorkspaceMemberDetail', { doctor_id: accountByEmail(email)?.doctorId });
  await page.getByRole('heading', { name: nameOf(email) }).waitFor();
  await press(page, 'Voice Call');
};

/** The sound that has arrived at a phone so far. */
const heard = (page: Page) =>
  onObjects<number>(
    page,
    'RTCPeerConnection.prototype',
    `async function () {
      const open = this.find(({ connectionState }) => connectionState === 'connected');
      const reports = [...((await open?.getStats()) ?? [])].map(([, report]) => report);
      return reports.find(({ type }) => type === 'inbound-rtp')?.totalAudioEnergy ?? 0;
    }`,
  );

const panel = (page: Page, name: string) => page.getByRole('dialog', { name });
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const says = (page: Page, text: string) => page.getByRole('status').getByText(text).waitFor();
const closes = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });

/** A phone that can call, and rings when it is called. */
const openPhone = async (email: string) => {
  const page = await signIn(email, { permissions: ['microphone'] });
  const isReady = `function () {
    const has = (part) => this.find((candidate) => Object.hasOwn(candidate, part));
    return !!has('AppUserStore')?.AppUserStore.info.id && !!has('knownInvites')?.deviceToken;
  }`;
  const deadline = Date.now() + READY_WITHIN;
  while (!(await onObjects(page, 'Object.prototype', isReady))) {
    assert.ok(Date.now() < deadline, 'the phone is ready for calls');
    await page.waitForTimeout(100);
  }
  return page;
};

const openPhones = () => Promise.all([openPhone(ANH), openPhone(HA)]);

const talk = async () => {
  const [anh, ha] = await openPhones();
  await callDoctor(anh, HA);
  await says(anh, 'Đang đổ chuông');
  await panel(ha, nameOf(ANH)).waitFor();
  await press(ha, 'Nghe');
  await Promise.all([anh, ha].map((page) => page.getByRole('timer').waitFor()));
  return { anh, ha };
};

test('two doctors talk until the caller hangs up', async () => {
  const { anh, ha } = await talk();
  await anh.getByRole('timer').getByText('00:02').waitFor();
  for (const page of [anh, ha]) assert.ok((await heard(page)) > 0, 'sound arrives');

  await anh.getByRole('switch', { name: 'Tắt tiếng' }).click();
  await anh.waitForTimeout(500);
  const before = await heard(ha);
  await anh.waitForTimeout(1500);
  assert.ok((await heard(ha)) - before < SILENCE, 'a muted microphone is silent');

  await press(anh, 'Kết thúc');
  await says(ha, 'Kết thúc cuộc gọi');
  await Promise.all([anh, ha].map(closes));
});

test('the one who was called hangs up, and can call back', async () => {
  const { anh, ha } = await talk();
  await press(ha, 'Kết thúc');
  await says(anh, 'Kết thúc cuộc gọi');
  await Promise.all([anh, ha].map(closes));

  await callDoctor(ha, ANH);
  await panel(anh, nameOf(HA)).waitFor();
  await press(ha, 'Kết thúc');
  await closes(anh);
});

test('a call is declined, and a doctor in a call is busy', async () => {
  const [anh, ha] = await openPhones();
  await callDoctor(anh, HA);
  await press(ha, 'Từ chối');
  await says(anh, 'Người dùng không liên lạc được');
  await Promise.all([anh, ha].map(closes));

  await control('patient-call', { patient: 3001, email: HA });
  await panel(ha, 'Nguyễn Thị Hoa').waitFor();
  await press(ha, 'Nghe');
  await ha.getByRole('timer').waitFor();
  await callDoctor(anh, HA);
  await says(anh, 'Người dùng bận');
  await closes(anh);
  await ha.getByRole('timer').waitFor();
  await control('patient-hang-up', { patient: 3001 });
  await closes(ha);
});

test('a call ends when the other end is gone', async () => {
  const { anh, ha } = await talk();
  await closePhone(ha);
  await says(anh, 'Kết thúc cuộc gọi');
  await closes(anh);
});
