import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { TopicPatient } from '../../src/api/records/notices.ts';
import type { CoreItem, DoctorTopic } from '../../src/api/records/topics.ts';
import type { HomeTopic } from '../../src/api/records/workspaces.ts';
import { testServer } from '../testServer.ts';
import './samples.ts';

const { send, signIn } = testServer();

type Doctor = Awaited<ReturnType<typeof signIn>>;

const unreadOf = async ({ get }: Doctor, doctorId: number): Promise<HomeTopic[]> =>
  (await get(`api/go/core/doctor/statistic/${doctorId}`)).body.data.previewTopicUnread;

const thread = async ({ get }: Doctor, id: number) =>
  (await get(`api/go/core/topic/${id}`)).body.data;

test('what a doctor has not read stands on his home until he reads it, and again once answered', async () => {
  const doctor = await signIn();
  const ids = async () => (await unreadOf(doctor, 501)).map(({ ID }) => ID);
  assert.deepEqual(await ids(), [8001, 8002, 8003]);

  await doctor.post('api/go/core/topic/markread', { topicid: 8001 });
  await doctor.post('api/doctor/topic/8002/read');
  assert.deepEqual(await ids(), [8003]);

  const before = (await thread(doctor, 8002)).topic_comments.length;
  const sent = await doctor.post('api/go/core/topicComment', {
    topicID: 8002,
    title: '',
    content: 'Anh đo lại nhé.',
  });
  assert.deepEqual([sent.status, sent.body.code], [200, undefined]);
  assert.deepEqual(await ids(), [8003]);
  await wait(4500);
  const { topic_comments, doctor_read } = await thread(doctor, 8002);
  const [own, reply] = topic_comments.slice(before) as CoreItem[];
  assert.deepEqual([own?.doctor_id, reply?.doctor_id, doctor_read], [501, null, 0]);
  assert.deepEqual(await ids(), [8002, 8003]);
});

test('both services show one topic: files and edits come with it', async () => {
  const doctor = await signIn();
  const form = new FormData();
  form.append('content', 'Đơn thuốc mới của cô đây.');
  form.append('images[]', new File(['a'], 'Trang 1.JPG', { type: 'image/jpeg' }));
  form.append('images[]', new File(['b'], 'Trang 2.png', { type: 'image/png' }));
  const { id } = (await doctor.post('api/doctor/topic/8001/comments/create', form)).body.data;
  const last = (await thread(doctor, 8001)).topic_comments.at(-1);
  assert.deepEqual([last.ID, last.content], [id, 'Đơn thuốc mới của cô đây.']);
  const medias = (await doctor.get('api/auth/v3/topics/8001/medias')).body.data;
  assert.deepEqual(
    medias.slice(-2).map(({ name }: { name: string }) => name),
    ['Trang 1.JPG', 'Trang 2.png'],
  );
  assert.match(medias.at(-2).path, /\.JPG$/);

  const change = new FormData();
  change.append('content', 'Đơn thuốc từ hôm nay.');
  await doctor.post(`api/doctor/comment/${id}/update`, change);
  const { content, update_histories } = (await doctor.get(`api/auth/comment/${id}/show`)).body.data;
  assert.deepEqual(
    [content, update_histories[0].content],
    ['Đơn thuốc từ hôm nay.', 'Đơn thuốc mới của cô đây.'],
  );

  const colleague = await signIn('duc.tran');
  assert.equal((await colleague.post(`api/doctor/comment/${id}/update`, change)).status, 403);
  const stranger = await signIn('partner');
  assert.equal((await stranger.get('api/go/core/topic/8001')).status, 403);
});

test('the patients who wait for an answer are the same in their list and on the home', async () => {
  const doctor = await signIn();
  const { data, last_page } = (await doctor.get('api/doctor/patient-chats?limit=10&page=1')).body
    .data;
  assert.ok(last_page > 1);
  const waiting = data.filter(({ unread_topics }: TopicPatient) => unread_topics > 0);
  assert.deepEqual(
    waiting.map(({ name }: TopicPatient) => name).sort(),
    (await unreadOf(doctor, 501)).map(({ userInfo }) => userInfo.name).sort(),
  );
});

test('an appointment has its topic, with the time and the kind of visit, and without a time once cancelled', async () => {
  const { get, post } = await signIn();
  const read = async (): Promise<DoctorTopic[]> =>
    (await get('api/doctor/topics?person_id=20001&limit=100')).body.data.data;
  const rows = await read();
  assert.deepEqual([...new Set(rows.map(({ type }) => type))].sort(), [10, 12, 6, 7, 8]);
  for (const { attach, type } of rows.filter((row) => row.type === 6 || row.type === 7)) {
    const visit = (await get(`api/v2/doctor/appointments/${attach?.invoice?.appt_id}`)).body.data;
    assert.deepEqual([visit.method, visit.start_time], [type === 6 ? 1 : 2, attach?.start_time]);
  }
  await post('api/doctor/appointments/6002/delete', {});
  const cancelled = (await read()).find(({ attach }) => attach?.invoice?.appt_id === 6002);
  assert.equal(cancelled?.attach?.start_time, undefined);
  assert.ok(cancelled);
});

test('a topic is started with the account of the patient of the plan', async () => {
  const doctor = await signIn();
  const body = { title: 'Hẹn lấy máu', content: 'Sáng thứ Hai, 7 giờ.', person_disease_id: 7001 };
  const refused = await doctor.post('api/go/core/topic', { ...body, receiverUserId: 3002 });
  assert.equal(refused.status, 422);
  const { data } = (await doctor.post('api/go/core/topic', { ...body, receiverUserId: 3001 })).body;
  const [newest] = (await doctor.get('api/go/core/topic/list?limit=10&page=1')).body.data.data;
  assert.deepEqual([newest.ID, newest.doctor_read], [data.ID, 1]);

  // On a colleague's home it stands under the patient's name.
  const colleague = await signIn('duc.tran');
  await colleague.post('api/go/core/topic', { ...body, receiverUserId: 3001 });
  const [shown] = await unreadOf(doctor, 501);
  assert.equal(shown?.userInfo.name, 'Nguyễn Thị Hoa');
});

test('whoever has asked a patient hears the answer, also if somebody has invited him and taken it back', async () => {
  const [asking, host] = [await signIn('quynh.bui'), await signIn('duc.tran')];
  const { data: plan } = (await host.get('api/doctor/person-diseases/7002')).body;
  const form = new FormData();
  form.append('content', 'Cô còn đau ngực không?');
  const path = `api/doctor/person-diseases/${plan.id}/topics/create`;
  const { id: topic_id } = (await asking.post(path, form)).body.data;
  const team = { main_doctors: [{ doctor_id: 508 }], follow_doctors: [{ doctor_id: 501 }] };
  for (const supporter_doctors of [[{ doctor_id: 513 }], []]) {
    const body = { ...plan, ...team, supporter_doctors };
    const { status } = await send('PUT', 'api/go/person-disease', body, host.token);
    assert.equal(status, 200);
  }
  const hears = async ({ get }: typeof asking, content: string) => {
    await send('POST', 'sandbox/topic-comment', { topic_id, content });
    return (await get('api/doctor/notifications')).body.data.data?.[0]?.data.body === content;
  };
  assert.equal(await hears(asking, 'Đau hơn rồi ạ.'), true);

  // The team was changed without her, too.
  const former = await signIn('thao.le');
  assert.equal(await hears(former, 'Tôi khó thở.'), false);
  await former.post('api/go/core/topicComment', {
    topicID: topic_id,
    content: 'Tôi trực đêm nay.',
  });
  assert.equal(await hears(former, 'Tôi khó thở hơn.'), true, 'she has written since');
});
