/*
 * Shapes the body of an analytics request: one project's events together, with the device where it
 * is known.
 */
import type { DeviceInfo } from './deviceInfo';

export type AnalyticsEvent = {
  name: string;
  properties: Record<string, unknown>;
  /** Milliseconds since 1970 */
  time: number;
  /**
   * Both user fields are those known when the event was logged.
   */
  user_id?: number;
  user_properties?: Record<string, unknown>;
};

export type AnalyticsBundle = {
  /** Of the project that counts */
  key: string;
  device?: DeviceInfo;
  events: AnalyticsEvent[];
};
