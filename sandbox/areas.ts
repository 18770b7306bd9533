import type { Server } from 'socket.io';
import { identityRequests } from './identity/requests.ts';
import type { Requests } from './router.ts';

/** Every area's requests; a path that no area has answers 501. */
export const areas: Requests[] = [identityRequests];

/** The services that talk over sockets, each on a namespace of its own. */
export const socketServices: ((io: Server) => void)[] = [];
