import { spawn } from 'node:child_process';
import { after, before } from 'node:test';
import { PASSWORD } from './identity/data.ts';

type Body = object | FormData;

/** A sandbox of its own for the tests of one file, and doctors who send it requests. */
export const testServer = () => {
  let address = '';
  const child = spawn(process.execPath, ['sandbox/server.ts'], {
    env: { ...process.env, PORT: '0', TZ: 'Asia/Ho_Chi_Minh' },
    stdio: ['ignore', 'pipe', 'inherit'],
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
    };
  };

  return { send, signIn, address: () => address };
};
