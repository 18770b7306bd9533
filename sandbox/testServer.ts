import { spawn } from 'node:child_process';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, before } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { Server } from 'socket.io';
import './appModules.ts';
import { PASSWORD } from './doctors/accounts.ts';

type Body = object | FormData;

/** In milliseconds: a busy machine is slow. */
export const PATIENCE = 30_000;

/** Stops a process's clock at a moment before it does anything. */
const standingAt = (moment: Date) => {
  const code = `import { mock } from 'node:test';
    mock.timers.enable({ apis: ['Date'], now: ${moment.getTime()} });`;
  return ['--import', `data:text/javascript,${encodeURIComponent(code)}`];
};

/**
 * A sandbox of its own for the tests of one file, and doctors who send it requests. What it says of
 * faults is left out where thousands are meant.
 */
export const testServer = (moment?: Date, faults: 'inherit' | 'ignore' = 'inherit') => {
  let address = '';
  const options = moment ? standingAt(moment) : [];
  const child = spawn(process.execPath, [...options, 'sandbox/server.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', faults],
  });
  before(
    () =>
      new Promise<void>((resolve, reject) => {
        child.stdout.on('data', (chunk) => {
          address ||= String(chunk).match(/http:\/\/localhost:\d+/)?.[0] ?? '';
          if (address) resolve();
        });
        child.on('exit', (code) => reject(new Error(`The sandbox ended with ${code}`)));
      }),
  );
  after(() => child.kill());

  /** Sends one request; the reply's body is JSON or nothing. */
  const send = async (verb: string, path: string, body?: Body, token?: string) => {
    const isForm = body instanceof FormData;
    const reply = await fetch(`${address}/${path}`, {
      method: verb,
      headers: {
        ...(token && { Authorization: `Bearer ${token}` }),
        ...(!isForm && { 'Content-Type': 'application/json' }),
      },
      body: isForm ? body : body && JSON.stringify(body),
    });
    const text = await reply.text();
    return { status: reply.status, body: text ? JSON.parse(text) : undefined };
  };

  const signIn = async (user = 'doctor', password = PASSWORD) => {
    const reply = await send('POST', 'api/auth/login', {
      username: `${user}@zeva.test`,
      password,
    });
    const token: string = reply.body.data?.access_token;
    return {
      token,
      get: (path: string) => send('GET', path, undefined, token),
      post: (path: string, body: Body = {}) => send('POST', path, body, token),
      changePassword: (next = 'new-secret', former = password) => {
        const body = { old_password: former, password: next, password_confirmation: next };
        return send('POST', 'api/auth/password', body, token);
      },
      signOut: () => send('DELETE', 'api/go/core/devices/token', { DeviceToken: '' }, token),
    };
  };

  return { send, signIn, address: () => address };
};

/** One socket service alone, in the process of the test. */
export const startService = async (service: (io: Server) => void) => {
  const server = createServer();
  const io = new Server(server);
  service(io);
  after(() => io.close());
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve));
  return { io, address: `http://localhost:${(server.address() as AddressInfo).port}` };
};

/** Waits for what must come to pass; what then still lacks shows in the test's comparison. */
export const until = async (isDone: () => boolean | Promise<boolean>) => {
  for (const end = Date.now() + PATIENCE; Date.now() < end && !(await isDone()); ) await wait(20);
};
