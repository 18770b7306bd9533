import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { Server } from 'socket.io';
import '../appModules.ts';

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
