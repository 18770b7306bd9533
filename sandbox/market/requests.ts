import type { Requests } from '../router.ts';
import { catalogueRequests } from './catalogueRequests.ts';
import { checkoutRequests } from './checkoutRequests.ts';

export const marketRequests: Requests = {
  ...catalogueRequests,
  ...checkoutRequests,
};
