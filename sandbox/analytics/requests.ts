import type { AnalyticsBundle, AnalyticsEvent } from '../../src/platform/analytics/records.ts';
import { open, type Requests } from '../router.ts';

const MOST_KEPT = 1000;

const events: (AnalyticsEvent & Omit<AnalyticsBundle, 'events'>)[] = [];

export const analyticsRequests: Requests = {
  'POST api/analytics/events': open(({ body }) => {
    const { events: received, ...from } = body as AnalyticsBundle;
    events.push(...received.map((event) => ({ ...event, ...from })));
    events.splice(0, events.length - MOST_KEPT);
    return {};
  }),
  /** What tests look at. */
  'GET sandbox/analytics-events': open(() => events),
};
