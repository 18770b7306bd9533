import type { Server } from 'socket.io';
import { adviceRequests } from './advice/requests.ts';
import { analyticsRequests } from './analytics/requests.ts';
import { appointmentRequests } from './appointments/requests.ts';
import { bedRequests } from './beds/requests.ts';
import { callRequests } from './calls/requests.ts';
import { callService } from './calls/service.ts';
import { carePlanRequests } from './carePlans/requests.ts';
import { chatRequests } from './chat/requests.ts';
import { chatService } from './chat/service.ts';
import { circleDocumentRequests } from './circleDocuments/requests.ts';
import { circleRequests } from './circles/requests.ts';
import { clinicalReferenceRequests } from './clinicalReference/requests.ts';
import { conferenceRequests } from './conferences/requests.ts';
import { developerRequests } from './developer/requests.ts';
import { diseaseRequests } from './diseases/requests.ts';
import { doctorRequests } from './doctors/requests.ts';
import { documentRequests } from './documents/requests.ts';
import { encryptionRequests } from './encryption/requests.ts';
import { forumRequests } from './forum/requests.ts';
import { homeRequests } from './home/requests.ts';
import { hospitalChatRequests } from './hospitalChat/requests.ts';
import { labResultRequests } from './labResults/requests.ts';
import { liveSessionRequests } from './liveSessions/requests.ts';
import { marketRequests } from './market/requests.ts';
import { medicalRecordRequests } from './medicalRecords/requests.ts';
import { meetingRequests } from './meetings/requests.ts';
import { monitoringRequests } from './monitoring/requests.ts';
import { noticeRequests } from './notices/requests.ts';
import { olderChatRequests } from './olderChat/requests.ts';
import { olderChatService } from './olderChat/service.ts';
import { organisationRequests } from './organisations/requests.ts';
import { patientRequests } from './patients/requests.ts';
import { pushRequests } from './push/requests.ts';
import { pushService } from './push/service.ts';
import type { Requests } from './router.ts';
import { scanCodeRequests } from './scanCodes/requests.ts';
import { signInRequests } from './signIn/requests.ts';
import { broadcastService } from './sockets/service.ts';
import { storageRequests } from './storage.ts';
import { topicRequests } from './topics/requests.ts';
import { videoRoomRequests } from './videoRooms/requests.ts';
import { videoRoomService } from './videoRooms/service.ts';
import { webFrontRequests } from './webFront.ts';
import { workingTimeRequests } from './workingTime/requests.ts';
import { workspaceRequests } from './workspaces/requests.ts';

/**
 * Each area is a folder: `samples.ts` and each `…Samples.ts` hold its sample data, `requests.ts`
 * answers its paths, `service.ts` talks over a socket, and the rules are in a file named after the
 * thing. A new doctor, patient, plan or notice is an entry in `samples.ts`. What changes lives in
 * memory until the process ends.
 */
export const areas: Requests[] = [
  signInRequests,
  doctorRequests,
  workspaceRequests,
  organisationRequests,
  workingTimeRequests,
  noticeRequests,
  patientRequests,
  carePlanRequests,
  adviceRequests,
  diseaseRequests,
  documentRequests,
  labResultRequests,
  monitoringRequests,
  topicRequests,
  appointmentRequests,
  scanCodeRequests,
  homeRequests,
  circleRequests,
  circleDocumentRequests,
  forumRequests,
  liveSessionRequests,
  marketRequests,
  clinicalReferenceRequests,
  medicalRecordRequests,
  bedRequests,
  meetingRequests,
  conferenceRequests,
  chatRequests,
  olderChatRequests,
  hospitalChatRequests,
  callRequests,
  videoRoomRequests,
  encryptionRequests,
  pushRequests,
  analyticsRequests,
  storageRequests,
  webFrontRequests,
  developerRequests,
];

/** The services that talk over sockets, each on a namespace of its own. */
export const socketServices: ((io: Server) => void)[] = [
  pushService,
  chatService,
  olderChatService,
  broadcastService,
  callService,
  videoRoomService,
];
