import type { Socket } from 'socket.io-client';

const PAUSE = 2_000;
const ANSWER_TIME = 4_000;

/**
 * A connection of its own, for one that others share can't be given up; neither can one that is just
 * changing from polling to a web socket.
 */
export const watchedLine = {
  forceNew: true,
  transports: ['websocket', 'polling'],
  tryAllTransports: true,
  timeout: 6_000,
  reconnectionDelayMax: 2_000,
};

type Watched = {
  connected: boolean;
  on(event: 'connect' | 'disconnect', listener: () => void): unknown;
  off(event: 'connect' | 'disconnect', listener: () => void): unknown;
  timeout(time: number): { emitWithAck(event: 'ping'): Promise<unknown> };
  io: Pick<Socket['io'], 'engine'>;
};

/**
 * A connection may look open long after the network has stopped carrying anything. This one is given up
 * when the server doesn't answer, and comes back by itself.
 */
export const checkLine = async (socket: Watched) => {
  if (!socket.connected) return;
  try {
    await socket.timeout(ANSWER_TIME).emitWithAck('ping');
  } catch {
    if (socket.connected) socket.io.engine.close();
  }
};

/** Checks a line again and again, until the function is called that it returns. */
export const watchLine = (socket: Watched) => {
  let next: ReturnType<typeof setTimeout>;
  let isWatched = true;
  const check = async () => {
    await checkLine(socket);
    if (isWatched && socket.connected) checkLater();
  };
  const checkLater = () => {
    clearTimeout(next);
    next = setTimeout(check, PAUSE);
  };
  const rest = () => clearTimeout(next);
  socket.on('connect', checkLater);
  socket.on('disconnect', rest);
  if (socket.connected) checkLater();
  return () => {
    isWatched = false;
    socket.off('connect', checkLater);
    socket.off('disconnect', rest);
    rest();
  };
};
