/*
 * Checks that knowing a record's number gives no right to it. The first test collects, as a
 * colleague, what the GET routes answer, leaves it in known, and asks the same paths as a doctor
 * from elsewhere. The second sends the collected numbers to the writing routes, and the third
 * reads the known paths before and after a doctor is taken out of the workspace. They share one
 * sandbox, and the later two need what the first has collected, so their order counts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { areas } from './areas.ts';
import { persons } from './patients/persons.ts';
import { testServer } from './testServer.ts';

const { send, signIn } = testServer();

/** What lists are asked for: anybody can count up to it, or knows it from elsewhere. */
const asked = new URLSearchParams({
  ...{ person_id: '20001', user_id: '3001', person_diseases_id: '7001', person_disease_id: '7001' },
  ...{ clinic_id: '301', ws_id: '301', workspace_id: '301', health_record_id: '3030001' },
  ...{ medical_record_id: '11001', reservation_id: '18001', bed_ids: '17101', doctor_id: '501' },
  ...{ circle_id: '8502', conference_id: '31', conference_ids: '31', mdt_room_id: '9001' },
  ...{ mdt_room_disease_id: '94001', circle_topic_id: '31001', person_test_result_id: '7601' },
  ...{ orgId: '201', supplier_id: '71', ids: '12001', type: '1', date: '2039-01-03' },
  ...{ from: '2020-01-01', to: '2040-01-01', limit: '300', page_size: '300' },
});

/** Of colleagues, houses and goods */
const forEverybody = [
  'api/auth/doctors/:id',
  'api/auth/icd10',
  'api/go/ecom/category',
  'api/go/ecom/products',
  'api/go/ecom/supplier/:orgId',
  'api/go/getusername/v2/:id',
];

/** About himself, or without anybody's record; an invitation that he doesn't have changes nothing. */
const sentByEverybody = [
  'DELETE api/go/core/devices/token',
  'POST api/auth/devices',
  'POST api/auth/direct-conversations',
  'POST api/auth/invites',
  'POST api/auth/password',
  'POST api/core/v1/twilio-conversation/token',
  'POST api/core/v1/twilio-voice/token',
  'POST api/doctor/circles/:id/member/:userId',
  'POST api/doctor/me',
  'POST api/doctor/notification/read-all',
  'POST api/doctor/notification/soft-read-all',
  'POST api/doctor/show-user-by-email',
  'POST api/doctor/twl-video/token',
  'POST api/go/circle/doctor/acceptJoin/:id',
  'POST api/go/circle/doctor/create',
  'POST api/go/core/doctor/patients/persons',
  'POST api/go/core/files/requestUpload',
  'POST api/go/ecom/customer',
  'POST api/go/ecom/orders/create',
];

/**
 * Keeps the GET routes below api and second, and cuts off the verb with its blank.
 */
const routes = areas
  .flatMap(Object.keys)
  .filter((route) => /^GET (api|second)/.test(route))
  .map((route) => route.slice(4));

/** Those that need a session */
const writing = areas
  .flatMap(Object.entries)
  .filter(([route, answer]) => !route.startsWith('GET') && typeof answer === 'function')
  .map(([route]) => route);

type Found = { route: string; path: string; text: string };

/**
 * From {"doctor_id":501,"orgId":"201"} come doctor_id with 501 and orgId with 201. Quoted numbers
 * count, lists of bare numbers don't.
 */
const numbersIn = (text: string) => [...text.matchAll(/"(\w*id)":"?(\d+)/gi)];

/** Replies of lists, then of whatever is known by a number that has come with them */
const readAll = async ({ get }: Awaited<ReturnType<typeof signIn>>) => {
  const found: Found[] = [];
  const ids = new Set(asked.values());
  const read = async (route: string, id = '') => {
    const path = `${route.replace(/:\w+/, id)}?${asked}`;
    const { status, body } = await get(path);
    const text = JSON.stringify(body) ?? '';
    const numbers = numbersIn(text);
    // Without a number or a Vietnamese word it tells of nobody.
    if (status !== 200 || (!numbers.length && !/[À-ỹ]/.test(text))) return;
    found.push({ route, path, text });
    // Only lists add numbers, at most two for each field name in a reply: rows with id 5, 6 and 7
    // add 5 and 6. Replies by number add none, so ids stands still during the second pass.
    for (const rows of Map.groupBy(numbers, ([, name]) => name).values())
      if (!id) for (const [, , number = ''] of rows.slice(0, 2)) ids.add(number);
  };
  // Lists come first and are waited for, because the routes by number below use what they add to
  // ids.
  await Promise.all(routes.filter((route) => !route.includes(':')).map((route) => read(route)));
  // Two pieces around a colon mean exactly one parameter; routes with more are left out.
  for (const route of routes.filter((one) => one.split(':').length === 2))
    await Promise.all([...ids].map((id) => read(route, id)));
  return found;
};

let known: Found[] = [];

const namesPatient = (text: string) => persons.rows.some(({ name }) => text.includes(name));

test('a doctor of another workspace reads nothing by the numbers that a colleague knows', async () => {
  known = await readAll(await signIn());
  // With few replies to compare, the search for patients' names below would prove little.
  assert.ok(new Set(known.map(({ route }) => route)).size > 100);
  const { get } = await signIn('new');
  const same = new Set<string>();
  for (const { route, path, text } of known) {
    const reply = JSON.stringify((await get(path)).body);
    if (reply === text) same.add(route);
    assert.ok(!namesPatient(reply), path);
  }
  // Exact in both directions: a route that newly answers alike fails, and so does a listed one
  // that no longer does. The list has to stay sorted.
  assert.deepEqual([...same].sort(), forEverybody);
});

/** The last and the first number of each kind in each kind of reply, under their names */
const knownNumbers = () => {
  const all = known.flatMap(({ route, text }) =>
    numbersIn(text).map(([, name = '', number = '']) => ({
      route,
      entry: [name, number] as const,
    })),
  );
  const kinds = Map.groupBy(all, ({ route, entry: [name] }) => `${route} ${name}`);
  // Numbers 5, 6 and 7 of one kind give 7, then 5. The order matters where the entries become an
  // object: a later one wins, so within a kind the first number stays.
  return [...kinds.values()]
    .flatMap((same) => [...same.slice(-1), ...same.slice(0, 1)])
    .map(({ entry }) => entry);
};

test('nor does he change anything by them', async () => {
  const numbers = knownNumbers();
  const ids = new Set(numbers.map(([, number]) => number));
  // The text 301 becomes a number, 2039-01-03 stays text. The values of asked come last and win
  // over collected ones of the same name.
  const entries = [...numbers, ...asked].map(([name, value]) => [name, Number(value) || value]);
  // More than any one request needs
  const body = {
    ...Object.fromEntries(entries),
    ...{ topicID: 8001, topicid: 8001, person_symptom_id: 8201, symptoms: [{ id: 8201 }] },
    ...{ emr_indication_ids: [12001], status: 4, code: 'huyet_ap', created_at: '2026-01-01' },
  };
  const taken = new Set<string>();
  for (const route of writing) {
    // One of them ends the session.
    const { token } = await signIn('new');
    const [verb = '', path = ''] = route.split(' ');
    // Puts one id in place of every parameter: with 8502 the member route ends in
    // circles/8502/member/8502.
    const write = async (id: string) => {
      const reply = await send(verb, path.replaceAll(/:\w+/g, id), body, token);
      // Circles refuse with a text of their own.
      const isRefused = reply.status === 500 && reply.body.message !== 'Server error';
      // Any other status counts as taken, even a complaint about the body, so such routes have to
      // be listed too.
      if (![403, 404].includes(reply.status) && !isRefused) taken.add(route);
    };
    await Promise.all(path.includes(':') ? [...ids].map(write) : [write('')]);
  }
  assert.deepEqual([...taken].sort(), sentByEverybody);
});

test('nor does whoever was taken out of the workspace, whatever he has done there before', async () => {
  const { get, post } = await signIn('kien.giap');
  const ask = { person_diseases_id: 7001, doctor_id: 534 };
  const joined = await post('api/go/health_profiles/profile/v1/request_access_permit', ask);
  assert.equal(joined.body.data.status, 1);
  const readable = async () => {
    const found = new Set<string>();
    for (const { route, path } of known)
      if (namesPatient(JSON.stringify((await get(path)).body))) found.add(route);
    return [...found];
  };
  // Shows that he could read patients' records before, so the empty list at the end means
  // something.
  assert.ok((await readable()).length > 25);
  // Last: the patient answers soon, and what he was told while he worked there stays in his notices.
  await post('api/go/core/topicComment', { topicID: 8001, content: 'Tôi xem rồi.' });
  await send('POST', 'sandbox/leave-workspace', { email: 'kien.giap@zeva.test', workspace: '301' });
  assert.deepEqual(await readable(), []);
});
