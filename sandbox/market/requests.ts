import type { Requests } from '../router.ts';
import { catalogueRequests } from './catalogueRequests.ts';
import { orderRequests } from './orderRequests.ts';
import { voucherRequests } from './voucherRequests.ts';

export const marketRequests: Requests = {
  ...catalogueRequests,
  ...orderRequests,
  ...voucherRequests,
};
