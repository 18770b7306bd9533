/*
 * Sends malformed, oversized and endless input to a test server and checks that it keeps answering
 * and refuses what would burden others. The random tests draw their input from a seeded generator
 * and assert nothing about single replies; a dead server shows as a failed request or in the last
 * test. The later tests write until a limit answers and compare statuses: 400, 413 or 422 for an
 * entry that is wrong or too large, 429 for too many. They share one server, so what one test
 * stores may still be there for the next.
 */
import assert from 'node:assert/strict';
import { connect } from 'node:net';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { io } from 'socket.io-client';
import { areas } from './areas.ts';
import { testServer } from './testServer.ts';
import { countFile } from './writingLimits.ts';

const { signIn, send, address } = testServer(undefined, 'ignore');

/** The same at each run */
let seed = 1;
/**
 * A linear congruential generator instead of `Math.random`, so a failing run can be repeated with
 * the same input. From seed 1 the first step gives 1,103,527,590, which in a list of nine is index
 * 6. One more call to `pick` shifts the picks that come after it.
 */
const pick = <Value>(values: readonly Value[]) => {
  seed = (seed * 1_103_515_245 + 12_345) % 2 ** 31;
  return values[seed % values.length] as Value;
};
const times = <Value>(count: number, make: () => Value) => Array.from({ length: count }, make);

const texts = ['', '%', '\0', '../../x', '__proto__', 'constructor', 'x'.repeat(9999), '{{', 'NaN'];
const odd = [...texts, null, 0, -1, 1, 1e308, true, [], {}, [null], { length: 1e9 }, [[{}]]];
const fields = ['id', 'name', 'path', 'status', 'ids', 'type', 'data', 'limit', 'sort', 'members'];
const oddRecord = () => Object.fromEntries(times(4, () => [pick(fields), pick(odd)]));
const anything = () => pick([oddRecord, () => pick(odd)])();

const formOf = (text: string) => {
  const form = new FormData();
  form.append(pick(['file', 'avatar', 'files[]']), new File([text], text, { type: text }));
  return form;
};

/**
 * Functions, so that each request draws anew. The form comes without a type, because `fetch` has
 * to write that header itself with the boundary it chose; the third entry promises a boundary that
 * its body never has.
 */
const bodies: (() => [type: string | undefined, body: BodyInit])[] = [
  () => ['application/json', JSON.stringify(anything())],
  () => ['application/json', pick(texts)],
  () => ['multipart/form-data; boundary=x', pick(texts)],
  () => [undefined, formOf(pick(texts))],
];

test('no request ends it, whatever its path and body', async () => {
  const { token } = await signIn();
  const ask = async (route: string) => {
    const [method = '', path = ''] = route.split(' ');
    // `api/doctor/notifications/:id` becomes `api/doctor/notifications/%25` when `%` is drawn.
    // Encoding keeps `../../x` within one segment, so `fetch` doesn't resolve it as a path.
    const named = path.replace(/[:*]\w+/g, () => encodeURIComponent(pick(texts)));
    const query = `${pick(fields)}=${encodeURIComponent(pick(texts))}`;
    // `fetch` throws when a GET has a body, so those get neither type nor body.
    const [type, body] = method === 'GET' ? [] : pick(bodies)();
    const headers = { Authorization: `Bearer ${token}`, ...(type && { 'Content-Type': type }) };
    // Any status will do; a server that has gone away makes `fetch` reject, which fails the test.
    // The picks are made before this first await, so even requests sent together draw in the order
    // of the routes.
    const reply = await fetch(`${address()}/${named}?${query}`, { method, headers, body });
    await reply.arrayBuffer();
  };
  // What a test makes happen on the other side may well be silence.
  const routes = areas.flatMap(Object.keys).filter((route) => !route.endsWith('sandbox/:name'));
  for (const round of times(5, () => routes)) await Promise.all(round.map(ask));
});

test('nobody keeps it reading for minutes, with a session or without', async () => {
  // As JSON this is about 1.2 MB, two characters for each of 600,000 numbers. Neither request
  // brings a token, yet the answer expected is 413, not 401.
  const a = times(600_000, () => 1);
  for (const path of ['api/auth/login', 'api/encryption/groups/x'])
    assert.equal((await send('POST', path, { a })).status, 413, path);
});

test('no line ends it, whatever comes over it', async () => {
  const port = Number(new URL(address()).port);
  // Written straight to a socket, because `fetch` would reject or tidy up such targets before
  // sending them.
  for (const start of [
    ...['/%', '//', '//%', 'http://[', '/api/%', '/files/%ff', '/storage/%00', '*'],
    ...['/socket.io/?EIO=4&transport=__proto__', '/socket.io/?EIO=4&transport=websocket&sid=%'],
  ])
    for (const more of [
      '',
      'Upgrade: websocket\r\nConnection: Upgrade\r\n',
      'Range: bytes=9-1\r\n',
    ]) {
      // Without a listener, an `error` event would throw and end the run when the server resets
      // the line first.
      const line = connect(port, 'localhost').on('error', () => {});
      // `more` is empty or made of whole header lines, so the last line break closes the headers
      // and the request counts as complete.
      line.write(`GET ${start} HTTP/1.1\r\nHost: [\r\n${more}\r\n`);
      await wait(5);
      line.resetAndDestroy();
    }

  const { token } = await signIn();
  const events = [
    ...['ping', 'join', 'whisper', 'register', 'call', 'invite', 'signal', 'resume', 'started'],
    ...['enter', 'publish', 'describe', 'say', 'note', 'changeRole', 'getMessages', 'updateToken'],
  ];
  for (const space of ['broadcast', 'push', 'voice', 'rooms', 'conversations', 'chat', 'none']) {
    const options = { auth: { token }, forceNew: true, transports: ['websocket'] };
    const socket = io(`${address()}/${space}`, options);
    // A refused namespace is fine too: either outcome resolves, so the loop goes on.
    await new Promise((resolve) =>
      socket.on('connect', () => resolve(1)).on('connect_error', resolve),
    );
    for (const event of times(300, () => pick(events)))
      socket.emit(event, ...times(pick([0, 1, 2, 3, 4]), anything));
    if (socket.connected) await wait(50);
    socket.close();
  }
});

test('nothing is stored that would end the screens of colleagues', async () => {
  const { post } = await signIn();
  // Has a length, as a list or a text does, but is neither, so a check of `length` alone would let
  // it through.
  const odd = { length: 1 };
  const nested = JSON.parse(`${'['.repeat(200)}${']'.repeat(200)}`);
  const person = { name: 'Lê An', gender: 1, phone: '0901234567', workspace_id: 301 };
  const checkin = { mdt_room_id: 9001, doctor_id: 501, date: '05-01-2027' };
  const requests: [path: string, body: object][] = [
    ['api/go/circle/qa/topic', { circle_id: 8502, title: 'Hỏi', media: odd }],
    ['api/go/circle/qa/topic', { circle_id: 8502, title: 'Hỏi', media: [null] }],
    ['api/go/circle/qa/topic', { circle_id: 8502, title: 'Hỏi', tags: nested }],
    ['api/go/circle/qa/topic', { circle_id: 8502, title: 'Hỏi'.repeat(2000) }],
    ['api/go/circle/qa/topic', { circle_id: 8502, title: 'Hỏi', is_incognito: odd }],
    ['api/go/circle/qa/topic', { circle_id: 8502, title: { $in: ['Hỏi'] } }],
    ['api/go/circle/doctor/create', { name: 'Mời', description: 'x'.repeat(100_001) }],
    ['api/go/core/doctor/patients/persons', { ...person, identify_card: odd }],
    ['api/go/core/doctor/patients/persons', { ...person, name: { $in: ['Lê An'] } }],
    ['api/doctor/mdt-checkin', { ...checkin, status: odd }],
    ['api/doctor/mdt-checkin', { ...checkin, status: 9 }],
    ['api/doctor/multidisciplinary-team/9001/role', { doctor_id: 503, role: odd }],
    ['api/doctor/multidisciplinary-team/9001/role', { doctor_id: 503, role: 'x' }],
  ];
  const advice = await post('api/doctor/person-diseases/7001/advice', { content: 'Uống đủ nước' });
  const todos = Array(2000).fill({ content: 'x', frequency_value: 1, frequency_unit: 'ngày' });
  const path = `api/doctor/person-diseases/advice/${advice.body.data.id}/multi-create-todos`;
  const symptoms = Array(4000).fill({ person_diseases_id: 7001, symptom_name: 'Đau'.repeat(20) });
  requests.push([path, { todos }], ['api/doctor/person-symptoms', { symptoms }]);
  for (const [path, body] of requests) {
    const { status } = await post(path, body);
    assert.ok(
      [400, 413, 422].includes(status),
      `${status} ${path} ${JSON.stringify(body).slice(0, 300)}`,
    );
  }
});

test('a search goes on finding others when somebody has sent a number as a name', async () => {
  const { get, post } = await signIn();
  for (const [path, body, search] of [
    [
      'api/go/core/doctor/patients/persons',
      { name: 5, gender: 1, phone: '0901234567', workspace_id: 301 },
      'api/doctor/clinic/301/persons?search=hoa',
    ],
    [
      'api/go/circle/qa/topic',
      { circle_id: 8502, title: 5 },
      'api/go/circle/qa/topic?circle_id=8502&keyword=hoa',
    ],
  ] as const) {
    // Storing the number has to succeed first, otherwise the search would have nothing odd to pass
    // over.
    assert.equal((await post(path, body)).status, 200);
    assert.equal((await get(search)).status, 200, search);
  }
});

test('no bed, session or absence is entered for a year that nobody can mean', async () => {
  const { post, get } = await signIn();
  const first = async (path: string) => (await get(path)).body.data[0];
  const patient = await first('api/go/doctor/persons/ws?ws_id=301');
  const inCircle = 'circle_id=8502&status=2&role=2';
  const speaker = await first(`api/go/circle/doctor/listmember?${inCircle}`);
  const enter = async (year: number | string) => {
    const day = `${year}-01-05`;
    const times = { date_in: `${day} 07:00`, date_out: `${day} 08:00` };
    const span = `from=${times.date_in}&to=${times.date_out}`;
    const bed = await first(`api/go/beds/slots?workspace_id=301&${span}`);
    const place = { workspace_id: 301, room_id: bed.room_id, bed_id: bed.id, status: 2 };
    const who = { patient_id: patient.id, emr_id: patient.emr_id };
    const session = { circle_id: 8502, duration: 60, status: 2, title: 'Vận động', content: '' };
    const when = { schedule_date: Date.parse(day), presenter_ids: [speaker.user_id] };
    const absence = { mdt_room_id: 9001, doctor_id: 501, date: `05-01-${year}`, status: 2 };
    const replies = await Promise.all([
      post('api/go/reservations/create', { ...place, ...who, ...times }),
      post('api/go/circle/schedule', { ...session, ...when }),
      post('api/doctor/mdt-checkin', absence),
    ]);
    return replies.map(({ status }) => status);
  };
  // Next year serves as the control: bodies of the same form are accepted there, so the 400s below
  // are due to the year. `'0001'` is text since a number would lose its zeros.
  assert.deepEqual(await enter(new Date().getFullYear() + 1), [200, 200, 200]);
  for (const year of [9999, '0001']) assert.deepEqual(await enter(year), [400, 400, 400]);
});

test('nobody writes without end what comes whole to all colleagues, nor ever more in a day', async () => {
  const { post, get } = await signIn('duc.tran');
  const content = 'x'.repeat(90_000);
  // Writes one after another, since the count matters, and returns the first refusal with the
  // number of writes accepted before it. If all 150 pass, the empty result matches no expectation.
  const untilRefused = async (write: () => ReturnType<typeof post>) => {
    for (let count = 0; count < 150; count += 1) {
      const { status } = await write();
      if (status !== 200) return [status, count];
    }
    return [];
  };
  const comment = { topicID: 8001, content };
  // Eleven texts make 990,000 characters; the twelfth would make 1,080,000 and is refused.
  assert.deepEqual(await untilRefused(() => post('api/go/core/topicComment', comment)), [422, 11]);
  const edit = new FormData();
  edit.append('content', content);
  const { id } = (await post('api/doctor/person-diseases/7001/topics/create', edit)).body.data;
  const change = () => post(`api/doctor/topic/${id}/update`, edit);
  // Ten, not eleven, because creating the topic already wrote the text once.
  assert.deepEqual(await untilRefused(change), [422, 10]);
  const { body } = await get('api/doctor/person-diseases/7001/person-symptoms?is_doctor=1');
  const note = { person_symptom_id: body.data.data[0].id, has_symptom: 1, description: content };
  let day = 10;
  // Each answer gets a date of its own, from 2020-01-10 on. The twelfth has 2020-01-21, still a
  // valid date, so its refusal isn't about the date.
  const answer = () =>
    post('api/doctor/person-symptoms-value', { ...note, created_at: `2020-01-${day++}` });
  assert.deepEqual(await untilRefused(answer), [422, 11]);
  // Short ones fit into one request by the thousand.
  const symptoms = Array(300).fill({ person_diseases_id: 7001, symptom_name: 'Đau' });
  assert.equal((await post('api/doctor/person-symptoms', { symptoms })).status, 429);
  const values = Array(300).fill({ code: 'glucose', value: '5' });
  assert.equal((await post('api/doctor/person-stats/20001/update', { values })).status, 429);
  const question = { circle_id: 8501, title: 'Hỏi', description: content };
  // Each question is a new record, so no single text grows; the refusal is 429 here, not 422. How
  // many pass before it isn't checked.
  const [status] = await untilRefused(() => post('api/go/circle/qa/topic', question));
  assert.equal(status, 429);
});

test('whoever has a chat token from before a sign-out uses up nobody’s day with it', async () => {
  const former = await signIn('uyen.luong');
  const { token } = (await former.get('api/go/getStream/generateToken')).body;
  const write = (text: string) =>
    send('POST', 'api/chat/channels/x/messages', { text, more: text, rest: text }, token);
  // Has to come after the token is fetched and before the writes: what is tested is a token that
  // outlives its session. The 40 writes would bring 40 × 270,000 = 10.8 million characters.
  await former.signOut();
  const replies = await Promise.all(times(40, () => write('x'.repeat(90_000))));
  assert.ok(replies.every(({ status }) => status === 401));
});

test('nobody buries what is known of a patient, or the patient himself, under thousands of entries', async () => {
  const { post } = await signIn('duc.tran');
  let phone = 901234567;
  const person = { name: 'Nguyễn Thị Hoa', gender: 2, workspace_id: 301 };
  // A function, so that each person gets a phone number of his own: 0901234567, then 0901234568.
  // The other bodies are sent 201 times unchanged.
  const newPerson = () => ({ ...person, phone: `0${phone++}` });
  const title = { title: 'Tái khám', content: 'Thứ Hai', receiverUserId: 3001 };
  for (const [path, body] of [
    ['api/doctor/person-test-result', { person_diseases_id: 7001, test_result_name: 'HbA1c' }],
    ['api/doctor/person-diseases/7001/advice', { content: 'Uống đủ nước' }],
    ['api/go/core/topic', { ...title, person_disease_id: 7001 }],
    ['api/go/core/topicComment', { topicID: 8002, content: 'Vâng' }],
    ['api/go/core/doctor/patients/persons', newPerson],
  ] as const) {
    const add = () => post(path, typeof body === 'function' ? body() : body);
    const replies = await Promise.all(times(201, add));
    // Some must pass, at least one must be refused, and no other status may occur. Where the limit
    // lies between 1 and 200 is left open.
    assert.deepEqual([...new Set(replies.map(({ status }) => status))].sort(), [200, 429], path);
  }
});

test('nobody keeps a colleague from saving a note or care plan by changing it each second', async () => {
  const { get, post, token } = await signIn('duc.tran');
  const path = 'api/doctor/person-diseases/7001/person-symptoms?is_doctor=1';
  const [symptom] = (await get(path)).body.data.data;
  const team = { main_doctors: [], supporter_doctors: [], follow_doctors: [] };
  const texts = { person_id: 20_001, clinic_id: 301, diseases_name: 'Suy tim', ...team };
  const plan = (await post('api/go/person-disease', texts)).body.data;
  // The plan was created with empty teams, so the doctor found here was put in by the server. Each
  // PUT names him as an accepted main doctor.
  const own = { doctor_id: plan.care_team.care_team_doctor[0].doctor_id, is_accepted: 1 };
  // Makes each write differ from the one before, so none could be passed over as unchanged.
  let state = 0;
  for (const change of [
    () => post('api/v1/emr-treatments/13001', { note: `${state++}` }),
    () => {
      const symptoms = [{ id: symptom.id, is_monitor: 1, doctor_note: `${state++}` }];
      return post('api/doctor/person-symptoms', { symptoms });
    },
    () => {
      const answer = { has_symptom: 1, description: `${state++}`, created_at: '05/03/2020' };
      return post('api/doctor/person-symptoms-value', { person_symptom_id: symptom.id, ...answer });
    },
    () =>
      send(
        'PUT',
        'api/go/person-disease',
        { ...texts, id: plan.id, main_doctors: [own], diseases_stage: `${state++}` },
        token,
      ),
  ]) {
    const replies = await Promise.all(times(11, change));
    // They are sent together, so any of the eleven may be the refused one; sorting puts the 429
    // last.
    assert.deepEqual(replies.map(({ status }) => status).sort(), [...times(10, () => 200), 429]);
  }
});

test('nobody buries what a circle has, or the invitations of others, under thousands of his own', async () => {
  const { post } = await signIn();
  const circle_id = 8501;
  const question = (await post('api/go/circle/qa/topic', { circle_id, title: 'Hỏi' })).body;
  const link = { circle_id, type: 2, url: 'https://example.org', name: 'Phác đồ' };
  const members = [{ email: 'partner@zeva.test' }];
  const invite = async () => {
    const { data } = (await post('api/go/circle/doctor/create', { name: 'Gấp' })).body;
    return post(`api/doctor/circles/${data.id}/members`, { members });
  };
  for (const add of [
    () => post('api/go/circle/qa/topic', { circle_id, title: 'Hỏi' }),
    () => post('api/go/circle/qa/comment', { circle_topic_id: question.id, content: 'Vâng' }),
    () => post('api/doctor/circle-attachment/create/single', link),
    invite,
  ]) {
    const replies = await Promise.all(times(201, add));
    // The source text of the function, as the message, tells which of the four failed.
    assert.deepEqual(
      [...new Set(replies.map(({ status }) => status))].sort(),
      [200, 429],
      `${add}`,
    );
  }
});

test('no picture is taken that would fill the memory of all who see it, whatever it is called', async () => {
  const { post, token } = await signIn();
  const header = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAAAAAAACAYAAAA', 'base64url');
  // Writes the size where a PNG has it, width at byte 16 and height at 20. The result is a copy,
  // because each call writes into the same header.
  const pictureOf = (width: number, height: number) => {
    header.writeUInt32BE(width, 16);
    header.writeUInt32BE(height, 20);
    return new Uint8Array(header);
  };
  const sendTopic = async (picture: BlobPart) => {
    const form = new FormData();
    form.append('content', 'Phim phổi');
    // Called a film in both name and type, so that only the bytes give it away as a picture.
    form.append('medias[]', new File([picture], 'phim.mp4', { type: 'video/mp4' }));
    return (await post('api/doctor/person-diseases/7001/topics/create', form)).status;
  };
  // 48 million pixels pass, 900 million don't.
  assert.equal(await sendTopic(pictureOf(8000, 6000)), 200);
  assert.equal(await sendTopic(pictureOf(30_000, 30_000)), 400);

  // A browser draws these, too: one kilobyte held up a whole group for half a minute.
  const bitmapOf = (side: number) => {
    const bitmap = Buffer.from('BM'.padEnd(54, '\0'));
    bitmap.writeInt32LE(side, 18);
    // A negative height is valid in a bitmap and means that the rows run from the top. Multiplied
    // without regard to the sign, 16,000 × -16,000 would come out below any limit.
    bitmap.writeInt32LE(-side, 22);
    return bitmap;
  };
  const avifOf = (side: number) => {
    // `ispe` starts at byte 40 and is followed by four bytes of version and flags, so width and
    // height come at 48 and 52.
    const avif = Buffer.from('\0\0\0 ftypavif'.padEnd(40, '\0') + 'ispe'.padEnd(16, '\0'));
    avif.writeUInt32BE(side, 48);
    avif.writeUInt32BE(side, 52);
    return avif;
  };
  for (const made of [bitmapOf, avifOf]) {
    assert.equal(await sendTopic(made(4000)), 200);
    assert.equal(await sendTopic(made(16_000)), 400);
  }
  // `xxxx` read as a size would be over two billion, so a 200 shows that letters after a second
  // `ispe` aren't taken for one.
  const withLetters = Buffer.concat([avifOf(4000), Buffer.from('ispe'.padEnd(16, 'x'))]);
  assert.equal(await sendTopic(withLetters), 200, 'they name no size');

  // While it is in sight, each of its pictures is unpacked again.
  const gifOf = (side: number) => {
    const gif = Buffer.from('GIF89a'.padEnd(13, '\0'));
    gif.writeUInt16LE(side, 6);
    gif.writeUInt16LE(side, 8);
    return gif;
  };
  assert.equal(await sendTopic(gifOf(2000)), 200);
  assert.equal(await sendTopic(gifOf(8000)), 400);
  // A direct PUT to storage is another way in, and has to refuse the same picture.
  const { status } = await fetch(`${address()}/storage/buckets/b/resources/circles/8501/a.png`, {
    method: 'PUT',
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'image/png' },
    body: pictureOf(30_000, 30_000),
  });
  assert.equal(status, 400);
});

test('no list has phones load megabytes for each of its pictures, whatever they are', async () => {
  const { post } = await signIn();
  const send = async (name: string, type: string, size: number) => {
    const form = new FormData();
    form.append('content', 'Phim phổi');
    form.append('medias[]', new File([new Uint8Array(size)], name, { type }));
    return (await post('api/doctor/person-diseases/7001/topics/create', form)).status;
  };
  // The content is only zeros, so name and type decide. Either one is enough to make it a picture:
  // the last two are refused at 6 MB, where the first passes as a film.
  assert.equal(await send('phim.mp4', 'video/mp4', 6_000_000), 200);
  assert.equal(await send('phim.png', 'image/png', 4_000_000), 200);
  assert.equal(await send('phim.png', 'video/mp4', 6_000_000), 400);
  assert.equal(await send('phim', 'image/png', 6_000_000), 400);
});

test('nobody names thousands of colleagues, whom all who see them would have to load', async () => {
  const { post } = await signIn();
  const statusWith = async (count: number) => {
    // The same doctor each time, so repeated names count as well: 200 pass, 201 don't.
    const follow_doctors = times(count, () => ({ doctor_id: 507 }));
    const plan = { person_id: 20_001, clinic_id: 301, main_doctors: [], supporter_doctors: [] };
    return (await post('api/go/person-disease', { ...plan, follow_doctors })).status;
  };
  assert.deepEqual([await statusWith(200), await statusWith(201)], [200, 413]);
});

test('nobody fills the disk that all others need', () => {
  const film = 150_000_000;
  // 34 films make 5.1 billion bytes and are accepted; the 35th would make 5.25 billion. The
  // counter is called in this process without sending a file, and another key isn't affected.
  for (let count = 0; count < 34; count += 1) countFile('one', film);
  assert.throws(() => countFile('one', film), { status: 429 });
  countFile('another', film);
});

// Has to stay the last test: the tests of a file run in order, and this one tells whether the
// server outlived those before it.
test('and it still answers', async () => {
  assert.equal((await send('GET', 'api/go/auth/doctor/v2/me')).status, 401);
  assert.equal((await (await signIn()).get('api/go/auth/doctor/v2/me')).status, 200);
});
