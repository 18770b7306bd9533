import type { Socket } from 'socket.io-client';

/**
 * For `watchLine`: how often a connection is checked that stays open all day, on a phone's battery.
 */
export const ALL_DAY = { pause: 20_000, answerTime: 10_000 };

/** What the app does whenever one of its sockets has connected */
export const lineHost = { onOpen() {} };

type Watched = {
  connected: boolean;
  on(event: 'connect' | 'disconnect', listener: () => void): unknown;
  timeout(time: number): { emitWithAck(event: 'ping'): Promise<unknown> };
  io: Pick<Socket['io'], 'engine'>;
};

/**
 * Notices a dead connection: it can look open long after the network is gone. The server is asked
 * every `pause` milliseconds; without an answer the connection is closed, and the socket reconnects
 * by itself. Returns a function that asks at once.
 */
export const watchLine = (socket: Watched, { pause = 2_000, answerTime = 4_000 } = {}) => {
  let next: ReturnType<typeof setTimeout>;
  const ask = async () => {
    if (!socket.connected) return;
    try {
      await socket.timeout(answerTime).emitWithAck('ping');
      askLater();
    } catch {
      if (socket.connected) socket.io.engine.close();
    }
  };
  const askLater = () => {
    clearTimeout(next);
    next = setTimeout(ask, pause);
  };
  socket.on('connect', () => {
    lineHost.onOpen();
    askLater();
  });
  socket.on('disconnect', () => clearTimeout(next));
  return ask;
};
