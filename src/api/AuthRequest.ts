import { BaseRequest } from './BaseRequest';
import { accountEndpoints } from './endpoints/account';
import { appointmentEndpoints } from './endpoints/appointments';
import { chatLookupEndpoints } from './endpoints/chatLookups';
import { deviceEndpoints } from './endpoints/devices';
import { noticeEndpoints } from './endpoints/notices';
import { patientEndpoints } from './endpoints/patients';
import { workspaceEndpoints } from './endpoints/workspaces';

const AccountRequests = chatLookupEndpoints(
  deviceEndpoints(noticeEndpoints(accountEndpoints(BaseRequest))),
);
const PracticeRequests = patientEndpoints(
  appointmentEndpoints(workspaceEndpoints(AccountRequests)),
);

/** One method per operation of the REST back end, a file for each family. */
export class AuthRequest extends PracticeRequests {}
