import type { Socket } from 'socket.io-client';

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
  timeout(time: number): { emitWithAck(event: 'ping'): Promise<unknown> };
  io: Pick<Socket['io'], 'engine'>;
};

/**
 * A connection may look open long after the network has stopped carrying anything. This one is given up
 * when the server doesn't answer, and comes back by itself. Gives what asks the server at once.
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
  socket.on('connect', askLater);
  socket.on('disconnect', () => clearTimeout(next));
  return ask;
};
