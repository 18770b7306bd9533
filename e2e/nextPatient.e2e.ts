/*
 * Fills in four forms for one patient, leaves them unsent, and opens the same forms for another,
 * to see that nothing crosses over. A Form describes how to reach a page, what to type and what
 * its request must name; write, send and openSlowly work from that description alone. The pages
 * are opened while the service's answers are held back, when leftovers of the patient before would
 * show. The second patient's form is sent first, and the first one's draft must then still be
 * there and go out under her own numbers.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button, chooseTomorrow, text } from './seen.ts';

const { signIn, control } = journeys();

const EMAIL = 'doctor@zeva.test';
const API = /\/api\//;

const hoa = {
  person: { id: 20001, user_id: 3001, name: 'Nguyễn Thị Hoa' },
  ids: { plan: 7001, record: 11001, sheet: 13001, stay: 18003 },
  time: '11:00',
  /** What belongs to the other one: his name, note and bed */
  foreign: /Việt|chọc hút|302-3/,
};
/**
 * Typed after the first patient, so both carry the same fields and a form can take either.
 */
const viet: typeof hoa = {
  person: { id: 20006, user_id: 3006, name: 'Bùi Quốc Việt' },
  ids: { plan: 7005, record: 11006, sheet: 13025, stay: 18010 },
  time: '15:30',
  /** Her name, note, advice, bed and grandson */
  foreign: /Hoa|Theo dõi kali|Kiểm soát đường huyết|305-2|Gia Bảo/,
};
type Patient = typeof hoa;

/**
 * The name makes the words themselves foreign to the other patient, and the fixed beginning lets
 * send recognise the request that carries them.
 */
const wordsFor = ({ person }: Patient) => `Chỉ cho ${person.name}`;

type Form = {
  /** The pages that lead to it; it stands on the last one. */
  pages: (patient: Patient) => [name: string, params: object][];
  /** What he presses there at once, while nothing has come yet */
  look?: (page: Page) => Promise<void>;
  /** What he does before he writes */
  begin?: (page: Page, patient: Patient) => Promise<void>;
  field: string;
  send: string;
  /** What a request for this patient names */
  target: (patient: Patient) => string;
};

const note: Form = {
  pages: ({ ids }) => [
    ['EditTreatment', { id: ids.record, data: { id: ids.sheet, date: '2026-12-21T07:30:00Z' } }],
  ],
  field: 'Ghi chú',
  send: 'Lưu',
  // The space at the end matters: send puts one between address and body, so 13001 must end the
  // address and 130011 wouldn't match.
  target: ({ ids }) => `/emr-treatments/${ids.sheet} `,
};

const advice: Form = {
  pages: ({ ids }) => [
    ['DoctorAdvice', { person_diseases_id: ids.plan }],
    ['AddDoctorAdvice', { id: ids.plan }],
  ],
  field: 'Tiêu đề',
  send: 'Lưu',
  target: ({ ids }) => `/person-diseases/${ids.plan}/advice `,
};

const cancelledBed: Form = {
  pages: ({ ids }) => [['ReservationDetail', { reservationId: ids.stay }]],
  begin: async (page) => {
    await button(page, /^Tuỳ chọn/).click();
    await button(page, 'Hủy lịch xếp giường').click();
  },
  field: 'Nhập lý do hủy đăng ký giường',
  send: 'Xác nhận hủy',
  target: ({ ids }) => `/reservations/change-state/${ids.stay} `,
};

const booking: Form = {
  pages: ({ ids, person }) => [['AppointmentCreate', { person_diseases_id: ids.plan, person }]],
  // Pressed while the answers are still held back, so the form is already open when the page is
  // searched for the other patient's data.
  look: (page) => button(page, /^Đặt lịch hẹn với/).click(),
  begin: async (page, { person, time }) => {
    await page.getByRole('radio', { name: person.name }).click();
    await chooseTomorrow(page, time);
  },
  field: 'Ghi chú',
  send: 'Đặt lịch',
  // Here the patient is named in the body, not in the address. The two numbers must stand side by
  // side in this order, and the comma after the second one ends it.
  target: ({ ids, person }) => `"person_id":${person.id},"person_diseases_id":${ids.plan},`,
};

/**
 * The text of a page doesn't include what stands in its fields, so their values are read
 * separately.
 */
const readFields = (page: Page) =>
  page
    .locator('input, textarea')
    .filter({ visible: true })
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));

const showsNothingForeign = async (page: Page, { foreign }: Patient) => {
  const seen = [await page.locator('body').innerText(), ...(await readFields(page))];
  assert.doesNotMatch(seen.join('\n'), foreign);
};

/** On a line so slow that the doctor reads the page before any answer comes */
const openSlowly = async (
  page: Page,
  [name, params]: [string, object],
  patient: Patient,
  look?: Form['look'],
) => {
  // One promise holds back every request caught by the route, and a single resolve lets them go
  // together.
  const { promise, resolve } = Promise.withResolvers<void>();
  const hold = async (request: Route) => {
    await promise;
    // The browser may have gone on by itself, once it no longer asks.
    await request.continue().catch(() => {});
  };
  // Set before the page opens, or its first requests would get their answers at once.
  await page.route(API, hold);
  await openRoute(page, name, params);
  await look?.(page);
  await page.waitForTimeout(300);
  await showsNothingForeign(page, patient);
  // The check is over by now. Requests already held go on, and removing the route lets later ones
  // pass untouched.
  resolve();
  await page.unroute(API, hold);
};

const fieldOf = (page: Page, { field }: Form) => page.getByRole('textbox', { name: field });

const write = async (page: Page, form: Form, patient: Patient) => {
  // Pages are opened in the order given, so the form ends up on top of the one that leads to it.
  for (const opened of form.pages(patient)) await openSlowly(page, opened, patient, form.look);
  await form.begin?.(page, patient);
  await fieldOf(page, form).waitFor();
  // Checked a second time because the answers have arrived since, and they could fill in something
  // of the other patient.
  await showsNothingForeign(page, patient);
  await fieldOf(page, form).fill(wordsFor(patient));
};

const send = async (page: Page, form: Form, patient: Patient) => {
  // Set up before the click so as not to miss the request. Those without a body have no post data
  // and are passed over.
  const sending = page.waitForRequest((request) => !!request.postData()?.includes('Chỉ cho'));
  await button(page, form.send).click();
  const request = await sending;
  const sent = `${request.url()} ${request.postData()}`;
  assert.ok(sent.includes(form.target(patient)), sent);
  assert.ok(sent.includes(wordsFor(patient)), sent);
  assert.doesNotMatch(sent, patient.foreign);
  // Most forms close then; that of a note stays and says so.
  const isSaved = async () =>
    !(await readFields(page)).includes(wordsFor(patient)) ||
    (await text(page, /^Đã lưu$/).isVisible());
  // Reopening a page before the save is finished could still find the draft, so the journey waits
  // here.
  assert.ok(await until(isSaved));
};

const beginAnotherSession = async (page: Page) => {
  await control('expire-session', { email: EMAIL });
  // The service ends the session, but the page learns of it when it next asks for something;
  // opening this screen makes it ask.
  await openRoute(page, 'CircleInvitation');
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  await alert.getByRole('button').click();
  await signInOn(page, EMAIL);
};

test('nothing of a patient shows or is sent for the next one', async () => {
  const page = await signIn(EMAIL);
  for (const form of [note, advice, cancelledBed, booking]) {
    await write(page, form, hoa);
    // In this round the first patient's draft must also outlast a new sign-in by the same doctor.
    if (form === advice) await beginAnotherSession(page);
    await write(page, form, viet);
    await send(page, form, viet);
    // The form's begin isn't run again, so the draft has to return with its field already on show,
    // even where a menu led to it before.
    for (const opened of form.pages(hoa)) await openSlowly(page, opened, hoa);
    assert.equal(await fieldOf(page, form).inputValue(), wordsFor(hoa));
    await send(page, form, hoa);
  }
});
