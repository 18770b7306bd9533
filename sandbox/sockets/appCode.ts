import { createServer } from 'node:http';
import { registerHooks } from 'node:module';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
import { after } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { Server } from 'socket.io';

/** From here on, tests can import the app's own modules, whose imports have no file endings. */
registerHooks({
  resolve(name, context, next) {
    const isOurs = name.startsWith('.') && context.parentURL?.includes('/src/platform/');
    const found = next(isOurs && !extname(name) ? `${name}.ts` : name, context);
    return found.url.endsWith('.ts') ? { ...found, format: 'module-typescript' } : found;
  },
});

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
export const until = async (isDone: () => boolean) => {
  for (let tries = 0; tries < 250 && !isDone(); tries += 1) await wait(20);
};
