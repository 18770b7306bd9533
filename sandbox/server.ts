import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { flushCompileCache } from 'node:module';
import type { AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';
import { resolve } from 'node:path';
import { Server } from 'socket.io';
import { areas, socketServices } from './areas.ts';
import { controlRequests, takePlannedAnswer } from './controls.ts';
import { accountById, accounts, PASSWORD } from './doctors/accounts.ts';
import { readBody } from './readBody.ts';
import { createRouter, Page, Reply } from './router.ts';
import { findSession } from './sessions.ts';
import { createFileServer } from './staticFiles.ts';

const port = Number(process.env.PORT ?? 4000);
const serveApp = createFileServer(resolve(process.env.DIST || 'dist'));
const route = createRouter([...areas, controlRequests]);

const ROOT = 'http://localhost';
const API_PATH = /^(api|second|sandbox|storage|files|web)\//;

/** The development servers of the app's hidden switch are this same server. */
const pathOf = (url: URL) => url.pathname.slice(1).replace(/^dev\//, '');

const answer = async (request: IncomingMessage, url: URL): Promise<Reply | undefined> => {
  const path = pathOf(url);
  const planned = path.startsWith('sandbox/') ? undefined : takePlannedAnswer(path);
  if (planned?.silent) return undefined;
  if (planned && !planned.isLost) return new Reply(planned.status ?? 200, planned.body);

  // Node leaves out the content of what was only asked about.
  const isAbout = request.method === 'HEAD';
  const found = route(isAbout ? 'GET' : (request.method ?? 'GET'), path);
  if (!found) {
    console.warn(`501 ${request.method} ${path}`);
    return new Reply(501, { message: `Nobody has built ${request.method} ${path} yet` });
  }
  const session = findSession(request.headers.authorization, path);
  const account = accountById(session?.accountId);
  const hasEnded = () => new Reply(401, { message: 'Unauthenticated.' });
  if (!found.isOpen && !account) return hasEnded();
  const sent = await readBody(request);
  // It may have ended while the body came: whoever has stolen it would get new tokens by a slow one.
  if (session !== findSession(request.headers.authorization, path)) return hasEnded();
  const call = { params: found.params, query: url.searchParams, ...sent, request };
  // An open request has neither session nor account, and its handler asks for none.
  const result = await found.handler({ ...call, session, account } as Parameters<
    typeof found.handler
  >[0]);
  if (planned) return new Reply(0);
  return result instanceof Reply ? result : new Reply(200, result);
};

/** The newer services write an empty list as null. */
const withoutEmptyLists = (_: string, value: unknown) =>
  Array.isArray(value) && value.length === 0 ? null : value;

/** A browser may show these, whoever has uploaded them. All else may hold a script. */
const HARMLESS = /^(image\/(avif|bmp|gif|hei[cf]|jpe?g|png|webp)|(audio|video)\/[\w.-]+)$/;

const SAVED = {
  'Content-Disposition': 'attachment',
  'Content-Security-Policy': "default-src 'none'; sandbox",
};

/** Drawn as a picture, two kilobytes of SVG can stop the browser of whoever sees it. */
const NO_PICTURE = { 'Content-Type': 'application/octet-stream' };

const send = (response: ServerResponse, reply: Reply, path: string) => {
  const { status, body, headers } = reply;
  if (status === 0) {
    // Breaks off after the first bytes: a browser would ask again by itself if there were none.
    response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
    response.socket?.end();
    return;
  }
  if (body instanceof Uint8Array || body === undefined) {
    const type = headers['Content-Type'] ?? '';
    const isShown = !body || reply instanceof Page || HARMLESS.test(type);
    const saved = { ...SAVED, ...(/svg/i.test(type) && NO_PICTURE) };
    response.writeHead(status, { ...headers, ...(!isShown && saved) }).end(body);
    return;
  }
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8', ...headers });
  const isNewer = path.startsWith('api/go/');
  response.end(JSON.stringify(body, isNewer ? withoutEmptyLists : undefined));
};

const respond = async (request: IncomingMessage, response: ServerResponse) => {
  const url = URL.parse(request.url ?? '', ROOT) ?? new URL(ROOT);
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', '*, Authorization');
  response.setHeader('Access-Control-Allow-Methods', '*');
  // The app goes by this clock: that of a computer may be wrong by hours.
  response.setHeader('Access-Control-Expose-Headers', 'Date');
  response.setHeader('X-Content-Type-Options', 'nosniff');
  // Else the next doctor at this browser finds patients there, and tokens. Other files say how long they last.
  response.setHeader('Cache-Control', 'no-store');
  if (request.method === 'OPTIONS') {
    response.writeHead(204).end();
    return;
  }
  if (!API_PATH.test(pathOf(url))) {
    const isServed =
      (await serveApp(url.pathname, request, response)) ||
      (await serveApp('/index.html', request, response));
    // Only the back end runs where the app hasn't been built.
    if (!isServed) response.writeHead(404).end();
    return;
  }
  const reply = await answer(request, url).catch((failure) => {
    if (failure instanceof Reply) return failure;
    console.error(`500 ${request.method} ${url.pathname}`, failure);
    return new Reply(500, { message: 'Server error' });
  });
  if (reply) send(response, reply, pathOf(url));
};

const server = createServer((request, response) => {
  respond(request, response).catch((failure) => {
    console.error('No answer', failure);
    response.destroy();
  });
});

// A busy client may use a line that has been idle for the usual 5 s in the moment it is closed.
server.keepAliveTimeout = 60_000;

const io = new Server(server, {
  cors: { origin: '*' },
  // In bytes: what one member of a room sends, the phones of all others have to take.
  maxHttpBufferSize: 200_000,
});
for (const connect of socketServices) connect(io);

/** Where phones on the same network find this machine */
const nearbyAddresses = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => `http://${address}:${port}`);

const host = process.env.HOST || 'localhost';
server.listen(port, host, () => {
  const names = accounts
    .filter(({ email }) => /^(doctor|conference|hospital|partner)@/.test(email))
    .map(({ email }) => email);
  const address = server.address() as AddressInfo;
  console.log(`http://localhost:${address.port}  ${names.join(', ')} (password ${PASSWORD})`);
  if (host === '0.0.0.0') console.log(`For phones: ${nearbyAddresses().join(' or ')}`);
  // What comes over a socket may be anything, and must not end it for all others.
  process.on('uncaughtException', (failure) => console.error('Went on after', failure));
  // Tests stop it by force, when Node.js wouldn't keep what it has compiled for the next start.
  flushCompileCache();
});
