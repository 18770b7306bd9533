import { open, type Requests } from '../router.ts';

export const analyticsRequests: Requests = {
  'POST api/analytics/events': open(() => ({})),
};
