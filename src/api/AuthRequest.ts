import { BaseRequest } from './BaseRequest';
import { accountEndpoints } from './endpoints/account';
import { chatLookupEndpoints } from './endpoints/chatLookups';
import { deviceEndpoints } from './endpoints/devices';
import { noticeEndpoints } from './endpoints/notices';

/** One method per operation of the REST back end, a file for each family. */
export class AuthRequest extends chatLookupEndpoints(
  deviceEndpoints(noticeEndpoints(accountEndpoints(BaseRequest))),
) {}
