import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { Server } from 'socket.io';
import { areas, socketServices } from './areas.ts';
import { controlRequests, takePlannedAnswer } from './controls.ts';
import { accounts, PASSWORD } from './doctors/accounts.ts';
import { createRouter, Reply } from './router.ts';
import { findSession } from './sessions.ts';
import { createFileServer } from './staticFiles.ts';

const port = Number(process.env.PORT ?? 4000);
const serveApp = createFileServer(resolve(process.env.DIST || 'dist'));
const route = createRouter([...areas, controlRequests]);

const API_PATH = /^(api|second|sandbox|storage|files|web)\//;

/** The development servers of the app's hidden switch are this same server. */
const pathOf = (url: URL) => url.pathname.slice(1).replace(/^dev\//, '');

const readBody = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const bytes = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('multipart/form-data')) {
    const form = await new Response(bytes, { headers: { 'Content-Type': type } }).formData();
    const entries = [...(form as unknown as Iterable<[string, string | File]>)];
    const files = entries.filter((entry): entry is [string, File] => entry[1] instanceof File);
    return {
      body: Object.fromEntries(entries.filter(([, value]) => typeof value === 'string')),
      files: Object.fromEntries(files),
      uploads: files.map(([, file]) => file),
    };
  }
  const none = { files: {}, uploads: [] };
  if (bytes.length === 0) return { body: {}, ...none };
  return { body: type.includes('json') ? JSON.parse(bytes.toString()) : bytes, ...none };
};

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
  const account = accounts.find(({ id }) => id === session?.accountId);
  if (!found.isOpen && !account) return new Reply(401, { message: 'Unauthenticated.' });
  const sent = await readBody(request);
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

const send = (response: ServerResponse, { status, body, headers }: Reply, path: string) => {
  if (status === 0) {
    // Breaks off after the first bytes: a browser would ask again by itself if there were none.
    response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
    response.socket?.end();
    return;
  }
  if (body instanceof Uint8Array || body === undefined) {
    response.writeHead(status, headers).end(body);
    return;
  }
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8', ...headers });
  const isNewer = path.startsWith('api/go/');
  response.end(JSON.stringify(body, isNewer ? withoutEmptyLists : undefined));
};

const server = createServer(async (request, response) => {
  const url = new URL(request.url ?? '/', 'http://localhost');
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', '*, Authorization');
  response.setHeader('Access-Control-Allow-Methods', '*');
  if (request.method === 'OPTIONS') {
    response.writeHead(204).end();
    return;
  }
  if (!API_PATH.test(pathOf(url))) {
    const served = await serveApp(url.pathname, request, response);
    if (!served) await serveApp('/index.html', request, response);
    return;
  }
  try {
    const reply = await answer(request, url);
    if (reply) send(response, reply, pathOf(url));
  } catch (failure) {
    if (failure instanceof Reply) send(response, failure, pathOf(url));
    else {
      console.error(`500 ${request.method} ${url.pathname}`, failure);
      send(response, new Reply(500, { message: 'Server error' }), pathOf(url));
    }
  }
});

const io = new Server(server, { cors: { origin: '*' }, maxHttpBufferSize: 20_000_000 });
for (const connect of socketServices) connect(io);

server.listen(port, process.env.HOST || 'localhost', () => {
  const names = accounts
    .filter(({ email }) => /^(doctor|conference|hospital|partner)@/.test(email))
    .map(({ email }) => email);
  const address = server.address() as AddressInfo;
  console.log(`http://localhost:${address.port}  ${names.join(', ')} (password ${PASSWORD})`);
});
