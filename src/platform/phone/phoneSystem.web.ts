import { turning } from '../../utils/turning';

/**
 * A browser starts no tasks and tells by itself that somebody is back. It turns with the phone, of
 * which the app only makes use where it may. What it stores of answers is up to the servers.
 */
export const phoneSystem = {
  registerCallTask() {},
  refreshOnReturn() {},
  storeNoAnswers() {},
  hideInAppSwitcher() {},
  lockPortrait: () => turning.setState(false, true),
  allowTurning: () => turning.setState(true, true),
  hideWarnings() {},
};
