import { io, type Socket } from 'socket.io-client';
import { openLine } from '../../../platform/sockets/openLine';
import type { ClientMessages, ServerMessages } from '../../../platform/videoRooms/protocol';

const PAUSE = 3_000;
const PATIENCE = 4_000;

/** An answer within each of these times, in milliseconds, is one bar more. */
const TIMES = [1_000, 500, 250, 120];

/** From 0, hardly usable, to 4 */
const qualityOf = (time: number) => TIMES.filter((limit) => time <= limit).length;

/** How well the rooms can be reached, again and again. Returns a function that ends it. */
export const measureLine = (server: string, onMeasure: (quality: number) => void) => {
  const socket: Socket<ServerMessages, ClientMessages> = openLine(io, `${server}/rooms`);
  let next: ReturnType<typeof setTimeout>;
  const measure = async () => {
    clearTimeout(next);
    const start = Date.now();
    await socket
      .timeout(PATIENCE)
      .emitWithAck('ping')
      .catch(() => {});
    if (!socket.connected) return;
    onMeasure(qualityOf(Date.now() - start));
    next = setTimeout(measure, PAUSE);
  };
  socket.on('connect', measure);
  socket.on('disconnect', () => onMeasure(0));
  return () => {
    clearTimeout(next);
    socket.off();
    socket.disconnect();
  };
};
