import { AppState } from 'react-native';
import { logFailure } from '../../utils/logFailure';
import { settings } from '../../utils/settings';
import { deviceInfo } from './deviceInfo';
import type { AnalyticsBundle, AnalyticsEvent } from './records';

export type Analytics = {
  logEvent(name: string, properties?: Record<string, unknown>): void;
  setUserId(id: number): void;
  setUserProperties(properties: Record<string, unknown>): void;
};

const PAUSE = 5000;
const PAUSE_AFTER_FAILURE = 60_000;
const LARGEST_BUNDLE = 100;
/** Without a network, the newest events are kept. */
const MOST_WAITING = 1000;

/** Texts that name nobody and nothing. Others may hold a patient, a diagnosis or a file. */
const HARMLESS = /(^|[ _])(id|screen|time|time value|timestamp|method)$/i;

/** People are known by their ids alone. */
const withoutNames = (properties: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(properties).filter(
      ([name, value]) => HARMLESS.test(name) || ['number', 'boolean'].includes(typeof value),
    ),
  );

/** Events wait a little, so that several go out together. Nothing here ever fails the caller. */
class AnalyticsClient implements Analytics {
  private user: Pick<AnalyticsEvent, 'user_id' | 'user_properties'> = {};
  private waiting: AnalyticsEvent[] = [];
  private timer?: ReturnType<typeof setTimeout>;
  private isSending = false;

  constructor(readonly key: string) {}

  logEvent(name: string, properties: Record<string, unknown> = {}) {
    try {
      const event: AnalyticsEvent = {
        name,
        properties: withoutNames(properties),
        time: Date.now(),
        ...this.user,
      };
      // A copy as it goes out, since the caller may go on with his records.
      this.waiting.push(JSON.parse(JSON.stringify(event)));
      this.waiting = this.waiting.slice(-MOST_WAITING);
      this.sendIn(PAUSE);
    } catch (failure) {
      logFailure(`Event ${name}`, failure);
    }
  }

  setUserId(user_id: number) {
    this.user = { ...this.user, user_id };
  }

  setUserProperties(properties: Record<string, unknown>) {
    const known = { ...this.user.user_properties, ...withoutNames(properties) };
    this.user = { ...this.user, user_properties: known };
  }

  async send() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.isSending || this.waiting.length === 0) return;
    this.isSending = true;
    const events = this.waiting.splice(0, LARGEST_BUNDLE);
    try {
      const bundle: AnalyticsBundle = { key: this.key, device: deviceInfo(), events };
      const headers = { 'Content-Type': 'application/json' };
      const body = JSON.stringify(bundle);
      await fetch(settings.analyticsURL, { method: 'POST', headers, body, keepalive: true });
      if (this.waiting.length > 0) this.sendIn(PAUSE);
    } catch {
      this.waiting.unshift(...events);
      this.sendIn(PAUSE_AFTER_FAILURE);
    }
    this.isSending = false;
  }

  private sendIn(pause: number) {
    this.timer ??= setTimeout(() => this.send(), pause);
  }
}

let client: AnalyticsClient | undefined;

/** The same client as long as the key is the same. */
export const initAnalytics = (key: string): Analytics => {
  if (client?.key === key) return client;
  if (!client) AppState.addEventListener('change', (state) => state !== 'active' && client?.send());
  client?.send();
  client = new AnalyticsClient(key);
  return client;
};
