import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CircleTag, CircleTopic, CircleTopicComment } from '../../src/api/records/forum.ts';
import { testServer } from '../testServer.ts';
import { comments, removeComment } from './comments.ts';

const { signIn, send, address } = testServer();

const CIRCLE = 8501;
const ROOT = 'api/go/circle/qa';

const writerOf = async (user: string) => {
  const { token, get, post } = await signIn(user);
  return {
    post: (path: string, body: object) => post(`${ROOT}/${path}`, body),
    put: (path: string, body: object) => send('PUT', `${ROOT}/${path}`, body, token),
    remove: (path: string) => send('DELETE', `${ROOT}/${path}`, undefined, token),
    get: (path: string) => get(`${ROOT}/${path}`),
    titles: async (query: string): Promise<(string | null)[]> => {
      const reply = await get(`${ROOT}/topic?circle_id=${CIRCLE}&page_size=99&${query}`);
      return (reply.body.data ?? []).map(({ title }: CircleTopic) => title);
    },
  };
};

test('only those who may know are sent the author of an anonymous post, or find it by his name', async () => {
  const [author, member, admin] = await Promise.all(
    ['lan.pham', 'thao.le', 'duc.tran'].map(writerOf),
  );
  assert.ok(author && member && admin);
  const create = async (title: string, is_incognito: number): Promise<CircleTopic> =>
    (await author.post('topic', { circle_id: CIRCLE, title, is_incognito })).body;
  const { id, user } = await create('Không tên', 2);
  assert.ok(user);
  await create('Có tên', 1);
  const sent = await Promise.all(
    [author, member, admin].map(async (doctor) => (await doctor.get(`topic/${id}`)).body.user?.id),
  );
  assert.deepEqual(sent, [user.id, undefined, user.id]);

  const mine = (titles: (string | null)[]) => titles.filter((title) => /tên$/.test(title ?? ''));
  const byAuthor = `created_by=${user.id}`;
  assert.deepEqual(mine(await member.titles(byAuthor)), ['Có tên']);
  for (const doctor of [author, admin])
    assert.deepEqual(mine(await doctor.titles(byAuthor)), ['Có tên', 'Không tên']);
  assert.deepEqual(await member.titles('keyword=khong+ten'), ['Không tên']);
  assert.deepEqual(await member.titles(`keyword=${encodeURIComponent(user.name)}`), []);

  const stolen = { circle_id: CIRCLE, is_incognito: 1, title: 'Của tôi' };
  assert.equal((await admin.put(`topic/${id}`, stolen)).status, 403);
  assert.equal((await admin.remove(`topic/${id}`)).status, 403);
  assert.equal((await author.remove(`topic/${id}`)).status, 200);
  assert.equal((await author.get(`topic/${id}`)).status, 404);
});

test('only members read and write; votes count once; a comment goes with its replies', async () => {
  const [member, stranger] = await Promise.all([writerOf('thao.le'), writerOf('hospital')]);
  const body = { circle_id: CIRCLE, title: 'Bướu cổ', is_incognito: 1 };
  const { id }: CircleTopic = (await member.post('topic', body)).body;
  for (const reply of [
    stranger.get(`topic?circle_id=${CIRCLE}`),
    stranger.get(`topic/${id}`),
    stranger.get(`comment?circle_topic_id=${id}&parent_id=0`),
    stranger.get(`tag?circle_id=${CIRCLE}`),
    stranger.post('topic', body),
    stranger.post('vote', { type_able_id: id }),
  ])
    assert.equal((await reply).status, 403);

  await member.post('vote', { type_able_id: id });
  await member.post('vote', { type_able_id: id });
  const tags: CircleTag[] = await Promise.all(
    ['Bướu', 'bướu'].map(
      async (title) => (await member.post('tag', { circle_id: CIRCLE, title })).body,
    ),
  );
  assert.equal(tags[0]?.id, tags[1]?.id);
  const labelled = await member.post('topic', { ...body, tags: tags.map((tag) => tag.id) });
  assert.equal(labelled.body.circle_topic_tags.length, 1);

  const comment = async (content: string, parent_id = 0): Promise<CircleTopicComment> =>
    (await member.post('comment', { circle_topic_id: id, content, parent_id })).body;
  const root = await comment('Gốc');
  await comment('Trả lời', root.id);
  const read = async (): Promise<CircleTopic> => (await member.get(`topic/${id}`)).body;
  assert.deepEqual([(await read()).vote_count, (await read()).comment_count], [1, 1]);
  await member.remove(`comment/${root.id}`);
  const replies = await member.get(`comment?circle_topic_id=${id}&parent_id=${root.id}`);
  assert.deepEqual([(await read()).comment_count, replies.body.data], [0, null]);
});

test('a comment can be taken away, however long the chain of answers to it', () => {
  let parent_id = 0;
  for (let count = 0; count < 20_000; count += 1) {
    const said = {
      content: 'x',
      userId: 1,
      media: [],
      createdAt: new Date(),
      voters: new Set([1]),
    };
    parent_id = comments.add({ circle_topic_id: 1, parent_id, ...said }).id;
  }
  const [first] = comments.rows.filter((comment) => comment.circle_topic_id === 1);
  assert.ok(first);
  removeComment(first);
  assert.equal(comments.size, 0);
});

test('the photos of a post or comment go with it, and nobody takes away a colleague’s', async () => {
  const { token } = await signIn('lan.pham');
  const [author, other] = await Promise.all(['lan.pham', 'duc.tran'].map(writerOf));
  assert.ok(author && other);
  const upload = async () => {
    const form = new FormData();
    form.set('file', new File(['x'], 'hoa.png', { type: 'image/png' }));
    const { body } = await send('POST', 'api/go/core/files/requestUpload', form, token);
    return { file_url: String(body.fileUrl), title: '', type: 1 };
  };
  const photos = [await upload(), await upload()];
  const [inPost, inComment] = photos;
  const add = async ({ post }: typeof author, media: object[]): Promise<CircleTopic> =>
    (await post('topic', { circle_id: CIRCLE, title: 'Ca khó', media })).body;
  const statuses = () =>
    Promise.all(photos.map(async ({ file_url }) => (await fetch(file_url)).status));
  const form = new FormData();
  form.set('file', new File([new Uint8Array(6_000_000)], 'hoa.pdf'));
  const { status: heavy } = await send('POST', 'api/go/core/files/requestUpload', form, token);
  assert.equal(heavy, 422);
  for (const place of ['files/chat/phim.mp4', 'storage/circle-qa/../../files/chat/phim.mp4']) {
    const media = [{ file_url: `${address()}/${place}`, title: '', type: 1 }];
    const { status } = await other.post('topic', { circle_id: CIRCLE, title: 'Ca khó', media });
    assert.equal(status, 422, 'phones would load all of it');
  }
  const { id } = await add(author, [inPost as object]);
  await author.post('comment', { circle_topic_id: id, content: 'x', media: [inComment] });
  await other.remove(`topic/${(await add(other, photos)).id}`);
  assert.deepEqual(await statuses(), [200, 200]);
  await author.remove(`topic/${id}`);
  assert.deepEqual(await statuses(), [404, 404]);
});
