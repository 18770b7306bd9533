import { BaseRequest } from './BaseRequest';
import { accountEndpoints } from './endpoints/account';
import { appointmentEndpoints } from './endpoints/appointments';
import { bedEndpoints } from './endpoints/beds';
import { carePlanEndpoints } from './endpoints/carePlans';
import { chatLookupEndpoints } from './endpoints/chatLookups';
import { circleEndpoints } from './endpoints/circles';
import { clinicalReferenceEndpoints } from './endpoints/clinicalReference';
import { conferenceEndpoints } from './endpoints/conferences';
import { contractOnlyEndpoints } from './endpoints/contractOnly';
import { deviceEndpoints } from './endpoints/devices';
import { forumEndpoints } from './endpoints/forum';
import { liveStreamEndpoints } from './endpoints/liveStreams';
import { marketEndpoints } from './endpoints/market';
import { mdtRoomEndpoints } from './endpoints/mdtRooms';
import { medicalRecordEndpoints } from './endpoints/medicalRecords';
import { meetingRoomEndpoints } from './endpoints/meetingRooms';
import { monitoringEndpoints } from './endpoints/monitoring';
import { noticeEndpoints } from './endpoints/notices';
import { patientEndpoints } from './endpoints/patients';
import { topicEndpoints } from './endpoints/topics';
import { workspaceEndpoints } from './endpoints/workspaces';

const AccountRequests = chatLookupEndpoints(
  deviceEndpoints(noticeEndpoints(accountEndpoints(BaseRequest))),
);
const PracticeRequests = patientEndpoints(
  appointmentEndpoints(workspaceEndpoints(AccountRequests)),
);
const CarePlanRequests = topicEndpoints(monitoringEndpoints(carePlanEndpoints(PracticeRequests)));
const MeetingRequests = conferenceEndpoints(
  meetingRoomEndpoints(mdtRoomEndpoints(CarePlanRequests)),
);
const CircleRequests = forumEndpoints(liveStreamEndpoints(circleEndpoints(MeetingRequests)));
const HospitalRequests = bedEndpoints(medicalRecordEndpoints(CircleRequests));
const ReferenceRequests = clinicalReferenceEndpoints(marketEndpoints(HospitalRequests));

/** What screens can send: `backEnd()` leaves out what exists for the contract alone. */
export type SentRequests = InstanceType<typeof ReferenceRequests>;

/** One method per operation of the REST back end, a file for each family. */
export class AuthRequest extends contractOnlyEndpoints(ReferenceRequests) {}
