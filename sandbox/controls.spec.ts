/*
 * Checks through the test server that a planned answer replaces the real one for the first
 * matching request and is used up by it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testServer } from './testServer.ts';

const { send, signIn } = testServer();

test('a planned answer is given once', async () => {
  const { get } = await signIn();
  await send('POST', 'sandbox/next-answer', { path: 'auth/visit', status: 500, body: { a: 1 } });
  assert.deepEqual(await get('api/auth/visit'), { status: 500, body: { a: 1 } });
  assert.equal((await get('api/auth/visit')).status, 200);
});
