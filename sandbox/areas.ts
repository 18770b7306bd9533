import type { Server } from 'socket.io';
import { analyticsRequests } from './analytics/requests.ts';
import { chatRequests } from './chat/requests.ts';
import { chatService } from './chat/service.ts';
import { conversationRequests } from './conversations/requests.ts';
import { conversationService } from './conversations/service.ts';
import { identityRequests } from './identity/requests.ts';
import { pushService } from './push/push.ts';
import { pushRequests } from './push/requests.ts';
import type { Requests } from './router.ts';
import { sendbirdRequests } from './sendbird/requests.ts';
import { broadcastService } from './sockets/service.ts';
import { voiceRequests } from './voice/requests.ts';
import { voiceService } from './voice/service.ts';
import { webFrontRequests } from './webFront.ts';

/** Every area's requests; a path that no area has answers 501. */
export const areas: Requests[] = [
  identityRequests,
  pushRequests,
  chatRequests,
  conversationRequests,
  sendbirdRequests,
  analyticsRequests,
  voiceRequests,
  webFrontRequests,
];

/** The services that talk over sockets, each on a namespace of its own. */
export const socketServices: ((io: Server) => void)[] = [
  pushService,
  chatService,
  conversationService,
  broadcastService,
  voiceService,
];
