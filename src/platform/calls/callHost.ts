import type { CallScreenEvents } from './records';

/** What the calls ask of the app around them, which fills this in before the first one. */
export const callHost = {
  /** The root of the voice server. */
  address: () => '',
  /** Whom the last call push has named; "" when it named nobody. */
  callerName: () => '',
  /** The doctor calls somebody from the phone's own call history. */
  onCallBack: (_call: CallScreenEvents['didReceiveStartCallAction']) => {},
};
