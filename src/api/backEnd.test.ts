/*
 * These tests send raw bodies through the whole way of an answer: the adapter hands over text, the
 * client parses and tidies it, and `openAnswer` takes out the content or throws a refusal.
 * Failures then go to the helpers that decide what the doctor is told and whether the request may
 * have been carried out. Each test sets its answer with `answerWith` before it calls `backEnd()`,
 * because a client takes over the axios defaults when it is made.
 */
import axios from 'axios';
import { Alert } from 'react-native';
import { isNetworkFailure } from '../utils/isNetworkFailure';
import './unreadableAnswers';
import { backEnd } from './backEnd';
import { mayHaveArrived } from './lostAnswers';
import { pageOf } from './pages';
import { RequestFactory } from './RequestFactory';
import { reasonOf } from './reasonOf';
import { tellFailure } from './tellFailure';

/** The next answers of the back end, as they come over the line. */
const answerWith = (body: unknown) => {
  // An object is turned into JSON first, so that the client has to parse it like a real answer. A
  // string goes out as it is, which allows bodies that are no JSON.
  axios.defaults.adapter = async (config) => ({
    config,
    status: 200,
    statusText: '',
    headers: {},
    data: typeof body === 'string' ? body : JSON.stringify(body),
  });
};

beforeEach(() => {
  // Made anew for each test, since one of them leaves a factory without a session behind.
  globalThis.$rf = new RequestFactory({ jwtToken: 'secret' }, 'https://api.test/');
});

const record = { id: 7, name: 'Hoa' };

it('adds no alert to that of an expired session when it ends between two requests', () => {
  globalThis.$rf = new RequestFactory(null, 'https://api.test/');
  const alert = jest.spyOn(Alert, 'alert');
  try {
    // Throws at once, before there is a promise, so a plain `catch` is enough.
    backEnd();
  } catch (failure) {
    tellFailure(failure);
    expect(mayHaveArrived(failure)).toBe(false);
  }
  expect(alert).not.toHaveBeenCalled();
  // One expectation stands in the `catch`. Without this count the test would also pass if
  // `backEnd()` didn't throw.
  expect.assertions(2);
});

it('tells whoever may not do something why, also where a screen has words of its own', () => {
  // Spying again on the same method gives back the earlier spy with its calls, hence the clearing.
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  const ownWords = jest.fn();
  const refuse = (status: number) =>
    tellFailure({ response: { status, data: { message: 'Not your circle.' } } }, ownWords);
  refuse(403);
  expect(alert.mock.lastCall?.[1]).toBe('Not your circle.');
  expect(ownWords).not.toHaveBeenCalled();
  refuse(400);
  expect(ownWords).toHaveBeenCalledTimes(1);
});

// The codes for no failure pass because `isRefusal` compares numbers: '00' becomes 0, which isn't
// above 299. An empty `error` is falsy and doesn't count either.
it.each([
  ['bare', record],
  ['in data', { status: 'success', data: record }],
  ['in data beside a text for no failure', { code: '00', message: 'success', data: record }],
  ['in data beside a number for no failure', { code: 0, message: 'success', data: record }],
  ['in an envelope', { code: 200, data: record, meta: {} }],
  ['in an envelope whose code is a text', { code: '200', data: record, meta: {} }],
  ['beside an empty error', { code: 200, status: 'success', error: '', data: record }],
])('finds a record %s', async (_, body) => {
  answerWith(body);
  expect(await backEnd().getConferenceInfo(7)).toEqual(record);
  expect(await backEnd().getPatientInfor(7)).toEqual(record);
});

// The last two columns are the expected number of rows and the last page. A null is dropped before
// `openAnswer` sees it, so its default `[]` applies. A given `total_page` of 0 stays 0, while a
// list without paging counts as one page.
it.each([
  ['beside its paging', { data: [record], page: { page_num: 1, total_page: 3 } }, 1, 3],
  ['in an envelope', { code: 200, data: [record], page: { page_num: 1, total_page: 3 } }, 1, 3],
  ['without paging', { code: 200, data: [record] }, 1, 1],
  ['alone', [record], 1, 1],
  ['empty, as null', { data: null, page: { page_num: 1, total_page: 0 } }, 0, 0],
  ['empty, without paging', { data: null }, 0, 1],
  ['empty, without a body', '', 0, 1],
])('finds a list %s', async (_, body, rows, lastPage) => {
  answerWith(body);
  const page = pageOf(await backEnd().getConferenceList({ conference_ids: '7' }));
  expect(page).toMatchObject({ lastPage, rows: Array(rows).fill(record) });
});

// Refusals are looked for before lists. In the other order the last body, which has `page` and no
// `data`, would pass for an empty list.
it.each([
  { code: 4000020 },
  { status: 'error', message: 'No' },
  { error: 'No' },
  { err: { Reservation: {} } },
  { code: 422, message: 'No', page: {} },
])('takes %j for a refusal', async (body) => {
  answerWith(body);
  // The status stays 200 for codes such as 422 and 4000020, as `statusOf` takes over only 500 to
  // 599.
  await expect(backEnd().getConferenceInfo(7)).rejects.toMatchObject({
    response: { status: 200, data: body },
  });
});

it('has texts where records have texts, whatever a script has put there', async () => {
  const texts = { title: 5, content: { a: 1 }, note: [{}], description: '3.900' };
  const plan = { contact_name: {}, treatment_summary: [{}], background_diseases: { a: 1 } };
  const topic = { ...texts, ...plan, person_diseases: { id: 1 }, count: 2 };
  // `errors` alone makes no refusal: `isRefusal` looks at `error`, `err`, `status` and `code`.
  answerWith({ code: 200, data: [topic], errors: { name: ['Bắt buộc'] } });
  const answer = await backEnd().getConferenceInfo(7);
  // The number 5 becomes '5', and '3.900' stays a text instead of turning into 3.9. Objects and
  // lists are left out where a text belongs, but `person_diseases` keeps its object.
  const sound = { title: '5', description: '3.900', person_diseases: { id: 1 }, count: 2 };
  expect(answer).toEqual([sound]);
});

it.each([
  ['the page of a proxy', '<!DOCTYPE html><title>Wi-Fi</title>'],
  ['half an answer', '{"code":200,"data":{"id":7,"na'],
])('takes %s for a lost answer, not for a saved record', async (_, body) => {
  answerWith(body);
  const failure = await backEnd()
    .createAdvice(7, { content: 'Uống đủ nước' })
    .catch((reason) => reason);
  // Both must hold: the answer is unreadable, yet the advice may have been saved.
  expect([isNetworkFailure(failure), mayHaveArrived(failure)]).toEqual([true, true]);
});

it('doesn’t know what a server has done that broke, though it says so with HTTP 200', async () => {
  for (const body of [{ code: 500 }, { code: 503, message: 'SQLSTATE' }]) {
    answerWith(body);
    const failure = await backEnd()
      .getConferenceInfo(7)
      .catch((reason) => reason);
    // Here `statusOf` passes 500 and 503 on, so the failure counts as one of the server. The text
    // 'SQLSTATE' gives no reason to show.
    expect([mayHaveArrived(failure), reasonOf(failure)]).toEqual([true, '']);
  }
});

// Each has a field that would mean a refusal in a wrapper, such as '402', which is above 299. But
// `id` and `name` aren't wrapper fields, so `isOnlyWrapper` is false and the record comes back
// whole.
it.each([
  { id: 7, code: '402', status: 'error' },
  { name: 'Hoa', code: 1042, error: 'Dị ứng' },
])('takes the record %j for no refusal', async (body) => {
  answerWith(body);
  expect(await backEnd().getConferenceInfo(7)).toEqual(body);
});

it('has nothing where a service writes null, at any depth', async () => {
  answerWith({ data: { id: 7, note: null, workspace: { avatar: null }, marks: [null, 1] } });
  const answer = await backEnd().getConferenceInfo(7);
  // The keys are compared as well, because `toEqual` doesn't tell a missing field from one that is
  // undefined. In a list null stays, so that the other entries keep their places.
  expect(Object.keys(answer)).toEqual(['id', 'workspace', 'marks']);
  expect(answer).toEqual({ id: 7, workspace: {}, marks: [null, 1] });
  answerWith({ code: 200, data: null });
  expect(await backEnd().getCircleDetail(7)).toBeNull();
  answerWith({ code: 200, data: { current_page: 1, last_page: 1, data: null } });
  // `withRows` sees `current_page` and puts `data: []` under the content. That works because the
  // null is gone by then; otherwise it would overwrite the empty list.
  expect((await backEnd().getAdvice(7, { page: 1, limit: 20 })).data).toEqual([]);
});
