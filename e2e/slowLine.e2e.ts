/*
 * Opens screen after screen while answers are held back, and expects no button to shift once it
 * could be pressed. A watch is started in the page before a screen opens, and reading its result
 * also ends it, so each screen needs a new one. The first test runs through the list of screens
 * with both orders of answers; the second delays only the hospital's requests.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { movedButtons, slowDown, watchButtons } from './slowLine.ts';

const { signIn } = journeys();

const plan = { person_diseases_id: 7001, person_id: 20001 };
const pressure = { code: 'huyet_ap', person_id: 20001, name: 'Huyết áp', unit: 'mmHg', stat: {} };
const hoa = { id: 20001, name: 'Nguyễn Thị Hoa' };

/** In milliseconds: longer than the app waits before it shows what is known. */
const HOSPITAL = 4000;

/** The screens that doctors use most. What opens first finds nothing that another one has loaded. */
const screens: [name: string, params?: object][] = [
  ['CareplanParticipatingDetail', { person_diseases_id: 7001 }],
  ['TelemedicineDetailScreen', { id: 6001 }],
  ['AppointmentScreen'],
  ['AppointmentEditScreen', { id: 6001 }],
  ['AppointmentCreate', { person_diseases_id: 7001, person: hoa }],
  ['VitalSignDetail', { bigItem: pressure }],
  ['VitalSigns', plan],
  ['Symptoms', plan],
  ['Medicine', plan],
  ['TestReport', plan],
  ['DoctorAdvice', plan],
  ['CareplanNewDetail', { person_diseases_id: 7002 }],
  ['CareplanPending'],
  ['TopicDetails', { topicItem: { ID: 8001 } }],
  ['ListTopic'],
  ['PatientDetailScreen', { user_id: 20001 }],
  ['PatientAddScreen'],
  ['EMRDetail', { id: 11001 }],
  ['TabCLS', { id: 11001 }],
  ['TabImageAnalyst', { id: 11001 }],
  ['TabTreatment', { id: 11001 }],
  ['DoctorViewHealthRecords'],
  ['ChannelScreen', { channelId: 'noi-tiet' }],
  ['NotificationTypeScreen'],
  ['GroupDoctor'],
  ['SetupWorkingTimeSlot'],
  ['RoomBedScreen'],
  ['MdtListScreen'],
  ['MarketDetail'],
  ['MarketCart'],
  ['CircleDetail', { circle_id: 8501, isMember: true }],
  ['CircleTopicList', { circle_id: 8501 }],
  ['ChatStack'],
  ['CareplanHomeStack'],
  ['CircleStack'],
  ['ConferenceStack'],
];

test('on a slow line no button moves once it can be pressed, in whichever order the answers come', async () => {
  const open = async (isReversed: boolean) => {
    const page = await signIn();
    // Comes before the reload, so that the requests of the home are slowed down too.
    const isFilled = await slowDown(page, isReversed);
    const moved: Record<string, string[]> = {};
    // Waits for the outstanding answers before it reads the watch, as a late one could still move
    // something. Only a screen with moved buttons gets an entry, so a good run returns an empty
    // object and a bad one names the screen and its buttons.
    const note = async (name: string) => {
      await isFilled();
      const buttons = await movedButtons(page);
      if (buttons.length > 0) moved[name] = buttons;
    };

    await page.reload();
    // The watch lives in the page's window and would be lost in a reload, so it starts after it.
    await watchButtons(page);
    await note('Home');
    for (const [name, params] of screens) {
      await openRoute(page, 'TabBar');
      await watchButtons(page);
      await openRoute(page, name, params);
      await note(name);
    }
    return moved;
  };
  // The two runs go side by side, each with its own sign-in and page. The first object belongs to
  // the order of the requests, the second to the reverse.
  assert.deepEqual(await Promise.all([open(false), open(true)]), [{}, {}]);
});

test('results stay where they are while the hospital takes its time', async () => {
  const page = await signIn();
  await page.route('**/zeva-hv/**', async (request) => {
    await wait(HOSPITAL);
    await request.continue().catch(() => {});
  });
  const moved: Record<string, string[]> = {};
  for (const name of ['TabCLS', 'TabImageAnalyst', 'TabTreatment']) {
    await openRoute(page, 'TabBar');
    await watchButtons(page);
    await openRoute(page, name, { id: 11001 });
    const state = (words: string) => page.getByText(words).filter({ visible: true }).first();
    // This state has to be seen before the next one: it shows that the screen was already up
    // during the 4000 ms in which the hospital's answer is held back.
    await state('Đang cập nhật từ bệnh viện').waitFor();
    await state('Đã cập nhật từ bệnh viện').waitFor();
    // Gives the layout another second to settle, so that a shift caused by the new results is
    // still recorded.
    await wait(1000);
    const buttons = await movedButtons(page);
    if (buttons.length > 0) moved[name] = buttons;
  }
  assert.deepEqual(moved, {});
});
