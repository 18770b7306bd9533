/*
 * Checks that clients notice a connection that stays open but carries nothing. Each test puts a
 * small TCP relay between an app client and a socket service in this process, silences the relay,
 * and looks at what the client reports or gets answered once it carries again. The broadcast
 * service and its session are started for the whole file, the call service within its own test.
 */
import assert from 'node:assert/strict';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { test } from 'node:test';
import { callService } from '../calls/service.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { startSession } from '../sessions.ts';
import { startService, until } from '../testServer.ts';
import { addRooms, broadcastService } from './service.ts';

const { BroadcastClient } = await import('../../src/platform/sockets/BroadcastClient.ts');
const { callHost } = await import('../../src/platform/calls/callHost.ts');
const { VoiceLine } = await import('../../src/platform/calls/VoiceLine.ts');

const { address } = await startService(broadcastService);
const { token } = startSession(accountOf(doctors.anh).id);
// An empty object counts as a member, so any account may join any room here, twl_room.a included.
addRooms(() => ({}));

/** A network that can stop carrying anything while its connections stay open. */
const startNetwork = async (target: number) => {
  let isDead = false;
  const ends = new Set<Socket>();
  const carry = (from: Socket, to: Socket) => {
    ends.add(from);
    // Bytes that arrive while the network is dead are dropped, not kept for later.
    from.on('data', (data) => isDead || to.write(data));
    // A close isn't passed on meanwhile either, so the other side goes on taking its connection
    // for open.
    from.on('close', () => isDead || to.destroy());
    // A socket error without a listener would be thrown and end the test run.
    from.on('error', () => {});
  };
  const server = createServer((near) => {
    const far = connect(target, 'localhost');
    carry(near, far);
    carry(far, near);
  });
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve));
  return {
    port: (server.address() as AddressInfo).port,
    setDead: (dead: boolean) => {
      isDead = dead;
    },
    close() {
      // This only stops new connections; those still open have to be destroyed one by one.
      server.close();
      for (const end of ends) end.destroy();
    },
  };
};

test('a line that is open but carries nothing is noticed, and comes back with the network', async () => {
  const network = await startNetwork(Number(new URL(address).port));
  const host = `http://localhost:${network.port}`;
  const channel = new BroadcastClient(host, token).private('twl_room.a');
  const states: boolean[] = [];
  channel.followLine((isOpen) => states.push(isOpen));
  const isNow = async (...expected: boolean[]) => {
    // Waits for the count, then compares the whole history, so a superfluous change fails too.
    await until(() => states.length >= expected.length);
    assert.deepEqual(states, expected);
  };
  await isNow(true);
  network.setDead(true);
  // The sockets' own heartbeat takes twice as long as this waits.
  await isNow(true, false);
  network.setDead(false);
  await isNow(true, false, true);
  channel.unbind();
  network.close();
});

test('a call on a line that died unnoticed is placed on a new one', async () => {
  const calls = await startService(callService);
  const network = await startNetwork(Number(new URL(calls.address).port));
  callHost.address = () => `http://localhost:${network.port}`;
  const nothing = () => {};
  const opened = Promise.withResolvers<void>();
  const line = new VoiceLine({
    onState: nothing,
    onSignal: nothing,
    onLost: nothing,
    onOpen: opened.resolve,
  });
  const ask = () => line.ask((socket) => socket.emitWithAck('unregister', 'a phone'));
  assert.equal(typeof (await ask()), 'boolean');
  await opened.promise;
  network.setDead(true);
  const answer = ask();
  // The question is asked while the network is dead; only half a second later can anything get
  // through.
  setTimeout(() => network.setDead(false), 500);
  assert.equal(typeof (await answer), 'boolean');
  line.close();
  network.close();
});
