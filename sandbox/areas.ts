import type { Server } from 'socket.io';
import { adviceRequests } from './advice/requests.ts';
import { analyticsRequests } from './analytics/requests.ts';
import { appointmentRequests } from './appointments/requests.ts';
import { carePlanRequests } from './carePlans/requests.ts';
import { chatRequests } from './chat/requests.ts';
import { chatService } from './chat/service.ts';
import { conferenceRequests } from './conferences/requests.ts';
import { conversationRequests } from './conversations/requests.ts';
import { conversationService } from './conversations/service.ts';
import { diseaseRequests } from './diseases/requests.ts';
import { documentRequests } from './documents/requests.ts';
import { encryptionRequests } from './encryption/requests.ts';
import { exploreRequests } from './explore/requests.ts';
import { homeRequests } from './home/requests.ts';
import { identityRequests } from './identity/requests.ts';
import { monitoringRequests } from './monitoring/requests.ts';
import { patientRequests } from './patients/requests.ts';
import { pushService } from './push/push.ts';
import { pushRequests } from './push/requests.ts';
import { roomRequests } from './rooms/requests.ts';
import { roomService } from './rooms/service.ts';
import type { Requests } from './router.ts';
import { sendbirdRequests } from './sendbird/requests.ts';
import { broadcastService } from './sockets/service.ts';
import { testRequests } from './tests/requests.ts';
import { topicRequests } from './topics/requests.ts';
import { voiceRequests } from './voice/requests.ts';
import { voiceService } from './voice/service.ts';
import { webFrontRequests } from './webFront.ts';

/** Every area's requests; a path that no area has answers 501. */
export const areas: Requests[] = [
  identityRequests,
  patientRequests,
  carePlanRequests,
  adviceRequests,
  diseaseRequests,
  documentRequests,
  testRequests,
  monitoringRequests,
  topicRequests,
  appointmentRequests,
  homeRequests,
  exploreRequests,
  conferenceRequests,
  pushRequests,
  chatRequests,
  encryptionRequests,
  conversationRequests,
  sendbirdRequests,
  analyticsRequests,
  voiceRequests,
  roomRequests,
  webFrontRequests,
];

/** The services that talk over sockets, each on a namespace of its own. */
export const socketServices: ((io: Server) => void)[] = [
  pushService,
  chatService,
  conversationService,
  broadcastService,
  voiceService,
  roomService,
];
