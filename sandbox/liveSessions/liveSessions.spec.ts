/*
 * Tests live sessions and the circle streams over HTTP: who may plan, change and watch, and what
 * leaving a circle, signing out or a new password does to rights given before. The last test asks
 * no server and compares the playlists of successive seconds. Doctors sign in by the first part of
 * their address, and `accountByEmail` supplies ids that the paths and bodies need.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { accountByEmail } from '../doctors/accounts.ts';
import { testServer } from '../testServer.ts';
import { playlistAt } from './stream.ts';

const { signIn, send } = testServer();
const [OPEN_CIRCLE, QUIET_CIRCLE] = [8502, 8506];
const PATH = 'api/go/circle/schedule';

test('only the owner plans sessions, with speakers from the circle in the order he names them', async () => {
  const [owner, member] = await Promise.all([signIn(), signIn('duc.tran')]);
  const { body: members } = await owner.get(
    `api/go/circle/doctor/listmember?circle_id=${OPEN_CIRCLE}&status=2&role=2&page_size=99`,
  );
  const second = accountByEmail('duc.tran@zeva.test')?.id;
  // Some other member, so that the two ids differ; the session names `second` before him, and the
  // reply has to keep that order.
  const first = members.data.find(({ user_id }: { user_id: number }) => user_id !== second).user_id;
  const session = {
    circle_id: OPEN_CIRCLE,
    schedule_date: Date.now(),
    duration: 60,
    status: 2,
    title: 'Vận động',
    content: '',
    presenter_ids: [second, first],
  };
  assert.equal((await member.post(PATH, session)).status, 403);
  // 1 is nobody who may speak in this circle, and the other list names a speaker twice.
  for (const presenter_ids of [[1], [first, first]])
    assert.equal((await owner.post(PATH, { ...session, presenter_ids })).status, 422);
  const { body: planned } = await owner.post(PATH, session);
  const path = `${PATH}/${planned.id}`;
  const speakers = (await member.get(path)).body.circle_schedule_speakers;
  assert.deepEqual(
    speakers.map(({ user_id }: { user_id: number }) => user_id),
    [second, first],
  );

  const [told] = (await member.get('api/doctor/notifications?limit=1')).body.data.data;
  assert.match(told.data.title, /diễn giả của “Vận động”$/);

  // The session is named in the query. Switching the reminder on for the member must leave the
  // owner's at 1.
  const reminder = `api/go/circle/patient/notify/${OPEN_CIRCLE}?circle_schedule_id=${planned.id}`;
  assert.equal((await member.post(reminder)).body.allow_notify, 2);
  assert.equal((await owner.get(path)).body.allow_notify, 1, 'each doctor has his own');
  assert.equal((await send('DELETE', path, {}, member.token)).status, 403);
  assert.equal((await send('DELETE', path, {}, owner.token)).status, 200);
  // A removed session reads as an empty object, not as a refusal.
  assert.deepEqual((await member.get(path)).body, {});
});

test('whoever is out of a circle changes no session there, also none that he has planned', async () => {
  const planner = await signIn('quynh.bui');
  const path = `${PATH}/32201`;
  const session = (await planner.get(path)).body;
  const presenter_ids = [session.circle_schedule_speakers[0].user_id];
  const save = (title: string) =>
    send('PUT', path, { ...session, title, presenter_ids }, planner.token);
  assert.equal((await save('Vận động')).status, 200);
  const ownId = accountByEmail('quynh.bui@zeva.test')?.id;
  // The reply carries the id of the membership, which the reject path takes instead of the
  // doctor's.
  const member = await planner.post(`api/doctor/circles/${QUIET_CIRCLE}/member/${ownId}`);
  await send('DELETE', `api/go/circle/doctor/reject/${member.body.data.id}`, {}, planner.token);
  assert.equal((await save('Mời đến phòng khám của tôi')).status, 403);
  assert.equal((await send('DELETE', path, {}, planner.token)).status, 403);
  const left = (await (await signIn()).get(path)).body.circle_schedule_speakers ?? [];
  assert.deepEqual(left, [], 'nor does he speak there');
});

test('members watch a stream, nobody makes himself its host, and strangers stay out', async () => {
  const ask = async (user: string, role: string) => {
    const doctor = await signIn(user);
    // Apart from the role the body is the same whoever asks, `user_id` 0 included, so the sign-in
    // has to make the difference.
    const place = { user_id: 0, room_id: `circle-live-${OPEN_CIRCLE}`, role };
    return (await doctor.post('api/go/livestream/token/generate', place)).status;
  };
  assert.equal(await ask('duc.tran', 'hls-viewer'), 200);
  assert.equal(await ask('duc.tran', 'broadcaster'), 403);
  assert.equal(await ask('hospital', 'hls-viewer'), 403);
});

test('a stream is for the present members of its circle', async () => {
  const [watcher, stranger] = [await signIn('duc.tran'), await signIn('hospital')];
  const addressFor = async ({ get }: typeof watcher, circle = OPEN_CIRCLE) =>
    (await get(`api/go/circle/doctor/${circle}`)).body.data?.hls_url;
  const answerAt = async (url: string) => (await fetch(url)).status;

  // An address from before the password change must fail, though the watcher's session goes on and
  // gets him a new one.
  const former = await addressFor(watcher);
  await watcher.changePassword();
  assert.equal(await answerAt(former), 403, 'somebody else may have it');
  const url = await addressFor(watcher);
  assert.equal(await addressFor(watcher), url, 'a player whose address changes begins anew');
  // Resolves beside the playlist, as a player does, and so keeps the part of the path that carries
  // the rights.
  const piece = new URL('piece-0.m4s', url).href;
  assert.deepEqual([await answerAt(url), await answerAt(piece)], [200, 200]);
  assert.equal(await answerAt(await addressFor(await signIn(), QUIET_CIRCLE)), 404);

  assert.equal(await addressFor(stranger), undefined);
  const [ownId, otherId] = ['duc.tran', 'hospital'].map(
    (user) => accountByEmail(`${user}@zeva.test`)?.id,
  );
  // Puts another account's id into the path and leaves the rest as it is; the id must not be
  // exchangeable.
  assert.equal(await answerAt(url.replace(`/${ownId}.`, `/${otherId}.`)), 403);
  // A second session of the same doctor: signing out of it ends its own address, `copy`, and
  // leaves `url` alive.
  const left = await signIn('duc.tran', 'new-secret');
  const copy = await addressFor(left);
  assert.equal(await answerAt(copy), 200);
  await left.signOut();
  assert.deepEqual([await answerAt(copy), await answerAt(url)], [403, 200]);

  const member = await watcher.post(`api/doctor/circles/${OPEN_CIRCLE}/member/${ownId}`);
  const { id } = member.body.data;
  await send('DELETE', `api/go/circle/doctor/reject/${id}`, {}, watcher.token);
  assert.deepEqual([await answerAt(url), await answerAt(piece)], [403, 403]);
});

/** Each piece by its number in the stream, with how often the clip had begun anew by then */
const piecesAt = (seconds: number) => {
  // The two sequence tags tell the number of the first piece and the restarts that have dropped
  // out before it. With 7 and 2, the lines `piece-3.m4s`, a discontinuity and `piece-0.m4s` become
  // 7: `piece-3.m4s after 2` and 8: `piece-0.m4s after 3`.
  const playlist = playlistAt(seconds);
  const numberOf = (name: string) => Number(playlist.match(`#EXT-X-${name}:(\\d+)`)?.[1]);
  let restarts = numberOf('DISCONTINUITY-SEQUENCE');
  let place = numberOf('MEDIA-SEQUENCE');
  const pieces = new Map<number, string>();
  for (const line of playlist.split('\n')) {
    if (line === '#EXT-X-DISCONTINUITY') restarts += 1;
    if (line.startsWith('piece')) pieces.set(place++, `${line} after ${restarts}`);
  }
  return pieces;
};

test('a stream tells the same of a piece for as long as it offers it', () => {
  const told = new Map<number, string>();
  for (let seconds = 12; seconds < 60; seconds += 1)
    for (const [place, piece] of piecesAt(seconds)) {
      // At first sight a piece is compared with itself and passes; after that it must match what
      // was noted.
      assert.equal(told.get(place) ?? piece, piece);
      told.set(place, piece);
    }
  // Without the count, playlists with no pieces would pass too.
  assert.equal(told.size, 29);
});
