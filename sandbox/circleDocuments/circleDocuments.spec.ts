/*
 * Runs the document store of circles through real requests: a storage client uploads a file, then
 * JSON calls record it, hand out a link to it, list it and delete it. The tests share one server
 * and mostly one circle, so what an earlier test leaves there is still listed in a later one. That
 * is why the folder tests compare only the first places of a list or look for single names. An
 * upload and its record are separate steps throughout, and each has its own refusals: 403 for the
 * sender, 412 for a key in use, 422 for a record that does not fit.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CircleDocumentEntry, CircleMember } from '../../src/api/records/circles.ts';
import { HOUR } from '../clock.ts';
import { testServer } from '../testServer.ts';

const { signIn, address, send } = testServer();
/**
 * A static import would be evaluated before testServer() has run; these two modules of the app
 * load only after it.
 */
const { createStorageClient } = await import('../../src/platform/storage/StorageClient.ts');
const { serverClock } = await import('../../src/utils/serverClock.ts');

/**
 * Files go into the first. The second has the same owner, so a refusal there is about the file and
 * not about his rights.
 */
const [CIRCLE, OTHER_CIRCLE] = [8501, 8502];
/**
 * Folder 0 is the top of the circle.
 */
const list = (folder = 0, keyword = '') =>
  `api/go/core/circle/${CIRCLE}/attachment?limit=50&page=1&folderId=${folder}&keyword=${keyword}`;
const CREATE = 'api/doctor/circle-attachment/create/single';
const LINK = 'api/core/v1/uploads/s3-get-rc-presigned';

type Sender = { token?: string };

/** Without a session, its keys are asked for without a login. */
const storageOf = (session?: Sender) => {
  const root = `${address()}/storage`;
  const region = 'ap-southeast-1';
  return createStorageClient({
    region,
    identityPoolId: region,
    identityProvider: session && 'sandbox',
    // `{}` is not the same as no session: it names a provider and so claims a login, but has no
    // token to prove it.
    getToken: () => session?.token ?? '',
    root: `${root}/buckets`,
    identityRoot: `${root}/identity`,
  });
};

/**
 * Uploads a text and resolves to its key, which the record must later repeat as `file_name`. Each
 * call makes a client of its own unless one is passed in.
 */
const store = (
  session: Sender | undefined,
  circle: number,
  name: string,
  text: string,
  care: { IfNoneMatch?: '*' } = { IfNoneMatch: '*' },
  client = storageOf(session),
) => {
  // The number before the name is fixed, so the same name in the same circle always gives the same
  // key. Only so can a test meet one that is taken. The store reads the circle from the third part
  // of the path.
  const Key = `resources/circles/${circle}/1700000000_${name}`;
  // The client takes the content as a data URL. Letters such as ộ travel as percent-encoded UTF-8,
  // and the first test checks that the plain text comes back.
  const Body = `data:text/plain,${encodeURIComponent(text)}`;
  const object = { Bucket: 'b', Key, Body, ContentType: 'text/plain', ...care };
  return client.putObject(object).then(() => Key);
};

test('a stored file is read by the members of its circle only, and goes when it is deleted', async () => {
  const [owner, member, stranger] = await Promise.all(
    ['doctor', 'lan.pham', 'hospital'].map((user) => signIn(user)),
  );
  assert.ok(owner && member && stranger);
  // Space, accents, quote, brackets, `*` and `!` are treated differently by the usual ways to
  // encode a URL, yet the signature covers the path exactly as it is sent. In the key the two dots
  // follow `1700000000_`, so they belong to a longer segment and are no step upwards; the slash
  // begins one more segment.
  const name = "../Bác sĩ's (1) *!.txt";
  const file_name = await store(member, CIRCLE, name, 'Một');
  // `undefined` brings back the default and asks for a free key, `{}` asks for nothing. Both end
  // in 412, as the store looks for a taken key whatever the headers say.
  for (const care of [undefined, {}])
    await assert.rejects(store(owner, CIRCLE, name, 'Hai', care), { response: { status: 412 } });
  // One has a session but no place in the circle, the other a login without a token.
  for (const sender of [stranger, {}])
    await assert.rejects(store(sender, CIRCLE, 'x', 'x'), { response: { status: 403 } });
  // No circle has the number 0, so `rightToAdd` demands its owner, and that is nobody.
  await assert.rejects(store(owner, 0, 'x', 'x'), { response: { status: 403 } });

  const record = { circle_id: CIRCLE, type: 1, file_name, name, pac_id: null };
  assert.equal((await stranger.post(CREATE, record)).status, 403);
  // He may add to this circle too, so the 422 comes from the key: it begins with
  // `resources/circles/8501/`, not with 8502.
  assert.equal((await owner.post(CREATE, { ...record, circle_id: OTHER_CIRCLE })).status, 422);
  // The folder is right, but nothing was ever stored under this key.
  assert.equal((await member.post(CREATE, { ...record, file_name: `${file_name}x` })).status, 422);
  const { id } = (await member.post(CREATE, record)).body.data;
  assert.equal((await owner.post(CREATE, record)).status, 422, 'he could delete it as his own');

  // The link carries its own permission, so `fetch` needs no token. Asking for one is checked
  // against the circle in the path, and the bare address without a signature is refused.
  const link = (await owner.post(LINK, { fileName: file_name })).body.data;
  assert.equal(await (await fetch(link)).text(), 'Một');
  assert.equal((await stranger.post(LINK, { fileName: file_name })).status, 403);
  assert.equal((await fetch(`${address()}/storage/${encodeURI(file_name)}`)).status, 403);

  const remove = `api/doctor/circle-attachment/${id}/delete`;
  assert.equal((await stranger.post(remove)).status, 403);
  // The member added the file, but the owner of the circle may delete it as well.
  assert.equal((await owner.post(remove)).status, 200);
  // The link was good a moment ago; 404 instead of 403 shows that the file itself has gone.
  assert.equal((await fetch(link)).status, 404);
  // A colleague whose list is still open would take it for the one that has gone.
  await assert.rejects(store(owner, CIRCLE, name, 'Ba'), { response: { status: 412 } });
});

test('a store that asks for no login takes a circle’s files, and the members add them', async () => {
  const member = await signIn('lan.pham');
  // Keys of no session may add wherever the key names a circle. The file appears in no list until
  // a member posts a record of it.
  const file_name = await store(undefined, CIRCLE, 'Mở.txt', 'Một');
  const record = { circle_id: CIRCLE, type: 1, file_name, name: 'Mở.txt', pac_id: null };
  assert.equal((await member.post(CREATE, record)).status, 200);
});

test('whoever has keys to the store loses them with the doctor’s new password', async () => {
  // Two logins of one account, so two sessions: the one that changes the password goes on, the
  // other ends.
  const [here, thief] = [await signIn('lan.pham'), await signIn('lan.pham')];
  // One client for both uploads, so whatever keys it holds from the first are still there for the
  // second.
  const held = storageOf(thief);
  const add = (name: string) => store(thief, CIRCLE, name, 'x', undefined, held);
  await add('1.txt');
  await here.changePassword();
  await assert.rejects(add('2.txt'), { response: { status: 403 } });
  await store(here, CIRCLE, '3.txt', 'x');
});

test('a phone whose clock is wrong by hours stores files all the same', async ({ mock }) => {
  const member = await signIn('duc.tran');
  // Only `Date` is replaced, so timeouts run on as usual. Seven hours are 420 minutes, far beyond
  // the 15 that `isFresh` allows.
  mock.timers.enable({ apis: ['Date'], now: Date.now() - 7 * HOUR });
  await assert.rejects(store(member, CIRCLE, 'a.txt', 'x'), { response: { status: 403 } });
  // Any answer of the server will do, as only its `date` header is needed. Once `serverClock` has
  // heard it, the same upload passes although `Date` is still wrong.
  const { headers } = await fetch(address());
  serverClock.hear({ headers: { date: headers.get('date') } });
  await store(member, CIRCLE, 'a.txt', 'x');
});

test('folders nest, are searched each by itself and are renamed by whoever made them', async () => {
  const [owner, member] = await Promise.all([signIn(), signIn('duc.tran')]);
  const create = `api/doctor/circle-attachment/${CIRCLE}/folder/create`;
  const outer = (await owner.post(create, { name: ' Mới ' })).body.data;
  const inner = (await member.post(create, { name: 'Trong', parent_id: outer.id })).body.data;
  // The name has lost its spaces, and a folder at the top has no `parent_id` at all:
  // `viewOfFolder` leaves it out for 0.
  assert.deepEqual([outer.name, outer.parent_id, inner.parent_id], ['Mới', undefined, outer.id]);
  assert.equal((await owner.post(create, { name: ' ' })).status, 422);

  const rename = (folder: number) =>
    `api/doctor/circle-attachment/${CIRCLE}/folder/${folder}/update`;
  // Being a member is not enough to rename a folder; it takes its maker or the owner of the
  // circle.
  assert.equal((await member.post(rename(outer.id), { name: 'Của tôi' })).status, 403);
  const renamed = (await owner.post(rename(inner.id), { name: 'Đổi' })).body.data;
  // The name shown beside a folder changes to whoever renamed it last, while `created_by` stays,
  // and with it the maker's right to rename.
  const authors = [inner, renamed].map(({ user }) => user.name);
  assert.deepEqual([renamed.name, authors], ['Đổi', ['Trần Anh Đức', 'Nguyễn Minh Anh']]);
  assert.equal(renamed.created_by, inner.created_by);
  const names = async (path: string) =>
    ((await member.get(path)).body.data ?? []).map(
      ({ folder, file }: CircleDocumentEntry) => folder?.name ?? file?.name,
    );
  assert.deepEqual(await names(list(outer.id)), ['Đổi']);
  // The renamed folder lies one level down in `outer`. A search compares the rows of the folder it
  // is asked for and does not descend.
  assert.deepEqual(await names(list(0, 'doi')), []);
  // Folders stand before files and the newest comes first, so this holds whatever other tests have
  // left at the top.
  assert.deepEqual((await names(list()))[0], 'Mới');
});

test('whoever is taken out leaves no empty folders above the documents', async () => {
  const [owner, member] = await Promise.all([signIn(), signIn('thao.le')]);
  const add = async (name: string, parent_id = 0) =>
    (await member.post(`api/doctor/circle-attachment/${CIRCLE}/folder/create`, { name, parent_id }))
      .body.data.id;
  const full = await add('Có tài liệu');
  const link = { circle_id: CIRCLE, type: 2, url: 'https://example.org', name: '' };
  // The owner's link lies in the member's folder, which must therefore outlive his membership.
  await owner.post(CREATE, { ...link, folder_id: full });
  // The inner call is awaited first and gives the parent's id. Both folders have to go: the
  // cleanup takes the newest first, so the parent is empty by the time it is looked at.
  await add('Trống ở trong', await add('Trống'));
  const taken = await add('Trống');
  const rename = `api/doctor/circle-attachment/${CIRCLE}/folder/${taken}/update`;
  // From now on the folder counts as the owner's, since `named_by` goes before `created_by`. It
  // stays although it is empty.
  await owner.post(rename, { name: 'Của chủ Circle' });
  const members = `api/go/circle/doctor/listmember?circle_id=${CIRCLE}&page_size=99`;
  // This is the id of the membership, not of the account; the request below expects that one.
  const { id } = (await owner.get(members)).body.data.find(
    ({ user_info }: CircleMember) => user_info?.email === 'thao.le@zeva.test',
  );
  await send('DELETE', `api/go/circle/doctor/reject/${id}`, undefined, owner.token);
  const { data } = (await owner.get(list())).body;
  const names = data.map(({ folder }: CircleDocumentEntry) => folder?.name);
  // Renaming renewed the date of the first, so it stands above the one that was made earlier and
  // never touched.
  assert.deepEqual(names.slice(0, 2), ['Của chủ Circle', 'Có tài liệu']);
  assert.ok(!names.includes('Trống'));
});

test('a link leads to a web page, and conference rooms take documents from their owner only', async () => {
  const [owner, guest] = await Promise.all([signIn(), signIn('conference')]);
  const link = (url: string, circle_id = CIRCLE) => ({ circle_id, type: 2, url, name: '' });
  // Nothing at all, another scheme, and a scheme without a host.
  for (const url of ['', 'javascript:alert(1)', 'https://'])
    assert.equal((await owner.post(CREATE, link(url))).status, 422, url);
  // All others would wait for seconds while a slower pattern reads it.
  const start = performance.now();
  // About 98,000 characters that fit until the space near the end. The part before the first dot
  // admits no dot, so there is one way to split the address and not 49,000.
  assert.equal((await owner.post(CREATE, link(`http://a${'.:'.repeat(49_000)} x`))).status, 422);
  assert.ok(performance.now() - start < 1000);
  assert.equal((await owner.post(CREATE, link('https://example.org'))).status, 200);
  const room = 8601;
  // One folder and one file. The file inside that folder is not counted.
  assert.equal((await guest.get(`api/go/core/circle/${room}/attachment`)).body.data.length, 2);
  // The guest could read the list just now; adding needs the owner, since this number belongs to
  // no circle.
  assert.equal((await guest.post(CREATE, link('https://example.org', room))).status, 403);
});
