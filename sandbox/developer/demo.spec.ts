/*
 * Runs the encryption demo of the chat against the sandbox server and checks how many steps it
 * reports and what two of them say.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { memoryStorage } from '../encryption/memoryStorage.ts';
import { testServer } from '../testServer.ts';

const { EThree } = await import('../../src/platform/encryption/EThree.ts');
const { runDemo } = await import('../../src/Screen/Chat/developer/runDemo.ts');

const { send, address } = testServer();

test('the encryption demo runs through, again and again', async () => {
  // Storage and identities are made once, outside the loop, so the second run has to cope with
  // what the first left behind.
  const storage = memoryStorage();
  const { body: identities } = await send('GET', 'sandbox/demo-identities');
  for (let run = 0; run < 2; run += 1) {
    // A new list for each run, so that the 21 steps are counted per run.
    const steps: string[] = [];
    await runDemo(
      identities,
      (token) => EThree.initialize(async () => token, { storage, address: `${address()}/` }),
      (step) => steps.push(step),
    );
    assert.equal(steps.length, 21);
    assert.equal(steps[12], 'An nghe Bình ...: OKOKOKOKOKOKOKOKOKOKOKOKKOKKOKKOOKOK!');
    assert.equal(steps.at(-1), 'Success!');
  }
});
