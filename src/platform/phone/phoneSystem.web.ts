import { isTurningAllowed } from '../../utils/isTurningAllowed';

/**
 * A browser starts no tasks and tells by itself that somebody is back. It turns with the phone, of
 * which the app only makes use where it may. What it stores of answers is up to the servers.
 */
export const phoneSystem = {
  registerCallTask() {},
  /** Computers tell the window alone that the network has gone; `netinfo` listens to the connection. */
  refreshOnReturn() {
    const { connection } = navigator as { connection?: EventTarget };
    const tell = () => connection?.dispatchEvent(new Event('change'));
    window.addEventListener('offline', tell);
    window.addEventListener('online', tell);
  },
  storeNoAnswers() {},
  hideInAppSwitcher() {},
  lockPortrait: () => isTurningAllowed.setState(false, true),
  allowTurning: () => isTurningAllowed.setState(true, true),
  layAcross() {},
  hideWarnings() {},
};
