/*
 * Checks how older conversations become channels of the encrypted chat, and how a circle's chat
 * then follows its circle. The tests call request handlers directly and share the sample data that
 * the imported modules fill and change. Their order matters: the first needs a doctor who is still
 * away, whom the third brings back, and the second needs the circle that the third moves and then
 * removes.
 */
import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { test } from 'node:test';
import {
  circles,
  letIn,
  membershipOf,
  membershipsIn,
  removeCircle,
  statuses,
  takeOut,
  types,
} from '../circles/circles.ts';
import { circleRequests } from '../circles/requests.ts';
import { FIRST_CIRCLE, MOVED_CIRCLE } from '../circles/samples.ts';
import { accountById, accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { addConversation, conversationOfCircle } from '../olderChat/conversations.ts';
import type { Call, Handler } from '../router.ts';
import { change } from './channelActs.ts';
import { addChannel, channels, directIdOf } from './channels.ts';
import { comeBack, migrationRequests } from './migration.ts';

const [anh, ha, binh] = [doctors.anh, doctors.ha, doctors.binh].map(accountOf);

/**
 * No server stands between, so a refusal reaches the test as a thrown error. The sid must be of a
 * conversation that the account belongs to.
 */
const move = (sid: string, next_migrate: boolean, account = anh) => {
  const run = migrationRequests['POST api/go/getStream/createChannel'] as Handler;
  const body = { twillio_channel_id: sid, next_migrate };
  // biome-ignore lint/suspicious/noExplicitAny: the answer as the app gets it
  return run({ account, body } as Call) as any;
};

test('a moved group is no direct chat, also when only two of it can be moved', () => {
  const members = [anh, ha, binh].flatMap((account) => account?.id ?? []);
  addConversation({ sid: 'CH-group', members });
  // One of the three is away. Without next_migrate the answer only names him, and no channel is
  // opened.
  assert.deepEqual(move('CH-group', false).user_not_migrate.length, 1);
  const moved = move('CH-group', true).migrate_channel_get_streams;
  // Two are left to move, but the id follows from the conversation, which still has three members,
  // and is therefore random.
  assert.notEqual(moved.channel_id, directIdOf(members.slice(0, 2)));
  // The second move finds the channel by its twillioId and opens no other.
  assert.deepEqual(move('CH-group', true).migrate_channel_get_streams, moved);
  assert.equal(channels.get(moved.cid)?.data.twillioId, 'CH-group');
});

test('closed circles chat in the encrypted chat, but for the one whose chat is to be moved', () => {
  const chats = [...channels.values()].map(({ data }) => data.twillioId);
  // The remaining circle had an older conversation from the start, so openCircleChat passed it
  // over.
  const without = circles.rows.filter(
    ({ id, type }) => type === types.closed && !chats.includes(conversationOfCircle(id)?.sid),
  );
  assert.deepEqual(
    without.map(({ id }) => id),
    [FIRST_CIRCLE],
  );
});

test('only its owner moves the chat of a circle, which then follows the members', () => {
  const sid = conversationOfCircle(FIRST_CIRCLE)?.sid ?? '';
  const idOf = (name: keyof typeof doctors) => accountOf(doctors[name]).id;
  // A 403 and not a 404: this doctor belongs to the conversation but doesn't own the circle.
  assert.throws(() => move(sid, true, accountOf(doctors.lan)), { status: 403 });
  // An id that any member could work out from the sid. Channels under it and under a free choice,
  // both marked with the sid, stand ready before the owner moves the chat, and the move must take
  // neither.
  const guessed = createHash('sha256').update(sid).digest('base64url');
  const taken = ['lure', guessed].map((id) =>
    addChannel({ id, created_by: idOf('lan'), members: [] }),
  );
  for (const channel of taken) change(channel, { twillioId: sid });
  const { cid } = move(sid, true).migrate_channel_get_streams;
  assert.ok(!taken.some((channel) => channel.cid === cid), 'no member rules it');
  const isIn = (name: keyof typeof doctors) => channels.get(cid)?.members.has(idOf(name));

  assert.equal(isIn('binh'), false);
  // Was left out of the move as he was away, and joins once he opens the app.
  comeBack(idOf('binh'));
  const asking = membershipsIn(FIRST_CIRCLE).find(({ status }) => status === statuses.asked);
  const leaving = membershipOf(FIRST_CIRCLE, idOf('lan'));
  // Both calls change only the circle's memberships; the channel follows through the listener that
  // migration.ts has set with onMembership.
  if (asking) letIn(asking, idOf('anh'));
  if (leaving) takeOut(leaving, idOf('anh'));
  assert.deepEqual([isIn('binh'), isIn('chi'), isIn('lan')], [true, true, false]);

  const circle = circles.byId(FIRST_CIRCLE);
  if (circle) removeCircle(circle);
  assert.equal(channels.has(cid), false);
});

test('a circle’s chat is called like it, unless it has a name of its own', () => {
  const account = accountById(circles.byId(MOVED_CIRCLE)?.created_by);
  const older = conversationOfCircle(MOVED_CIRCLE);
  const channel = [...channels.values()].find(({ data }) => data.twillioId === older?.sid);
  assert.ok(older && channel);
  const rename = (name: string) => {
    const run = circleRequests['POST api/doctor/circles/:id/update'] as Handler;
    const call = {
      account,
      params: { id: MOVED_CIRCLE },
      body: { name },
      request: { headers: {} },
    };
    run(call as unknown as Call);
    // The older conversation's name comes first, then the channel's.
    return [older.name, channel.data.name];
  };
  assert.deepEqual(rename('Rung nhĩ'), ['Rung nhĩ', 'Rung nhĩ']);
  channel.data.name = 'Ca trực';
  // The conversation is still called “Rung nhĩ” and the channel “Ca trực”. As they differ, only
  // the conversation takes the new name.
  assert.deepEqual(rename('Suy tim'), ['Suy tim', 'Ca trực']);
});
