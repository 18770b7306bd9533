import type { io, Socket } from 'socket.io-client';

/**
 * In milliseconds: in a tunnel, a phone's web sockets end in silence, too, and polling costs more of its
 * battery.
 */
const REMEMBERED = 60 * 60_000;

/**
 * Some firewalls swallow web sockets without a word, and let polling through. What one line has learned
 * holds for the next: a visit has no time to learn it again.
 */
let swallowedAt = Number.NEGATIVE_INFINITY;

const isSwallowed = () => Date.now() - swallowedAt < REMEMBERED;

const ways = () => (isSwallowed() ? ['polling'] : ['websocket', 'polling']);

/**
 * Opens a socket for `watchLine`. It needs a connection that no other socket shares, as it closes
 * it; and none that begins with polling to change to a web socket, because it can't be closed meanwhile.
 */
export const openLine = (open: typeof io, address: string, auth?: { token?: string }): Socket => {
  const socket = open(address, {
    auth,
    forceNew: true,
    transports: ways(),
    tryAllTransports: true,
    timeout: 6_000,
    // So that whoever enters a room first thing still learns it in time
    reconnectionDelay: 500,
    reconnectionDelayMax: 2_000,
  });
  let isPolling = isSwallowed();
  socket.io.on('reconnect_attempt', () => {
    isPolling = isSwallowed();
    socket.io.opts.transports = ways();
  });
  socket.io.on('error', ({ message }) => {
    if (socket.connected) return;
    const isSilent = !isPolling && message === 'timeout';
    swallowedAt = isSilent ? Date.now() : Number.NEGATIVE_INFINITY;
  });
  return socket;
};
