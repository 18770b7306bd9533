import type { RequestFactory } from './api/RequestFactory';
import type { Analytics } from './platform/analytics/analytics';

declare global {
  /** The request factory of the session in force, kept current by the workers. */
  var $rf: RequestFactory;
  /** The analytics client, kept current by the workers. */
  var $amp: Analytics;
}
