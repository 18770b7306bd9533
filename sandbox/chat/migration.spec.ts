import assert from 'node:assert/strict';
import { test } from 'node:test';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { addConversation } from '../olderChat/conversations.ts';
import type { Call, Handler } from '../router.ts';
import { channels, directIdOf } from './channels.ts';
import { migrationRequests } from './migration.ts';

const [anh, ha, binh] = [doctors.anh, doctors.ha, doctors.binh].map(accountOf);

const move = (sid: string, next_migrate: boolean) => {
  const run = migrationRequests['POST api/go/getStream/createChannel'] as Handler;
  const body = { twillio_channel_id: sid, next_migrate };
  // biome-ignore lint/suspicious/noExplicitAny: the answer as the app gets it
  return run({ account: anh, body } as Call) as any;
};

test('a moved group is no direct chat, also when only two of it can be moved', () => {
  const members = [anh, ha, binh].flatMap((account) => account?.id ?? []);
  addConversation({ sid: 'CH-group', members });
  assert.deepEqual(move('CH-group', false).user_not_migrate.length, 1);
  const moved = move('CH-group', true).migrate_channel_get_streams;
  assert.notEqual(moved.channel_id, directIdOf(members.slice(0, 2)));
  assert.deepEqual(move('CH-group', true).migrate_channel_get_streams, moved);
  assert.equal(channels.get(moved.cid)?.data.twillioId, 'CH-group');
});
