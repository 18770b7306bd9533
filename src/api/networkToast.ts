import { takeBack, tell } from '../utils/tell';

const NETWORK_TOAST_TIME = 10_000;

/** The same words in every language, as the doctors know them. */
const BAD_CONNECTION = 'Kết nối của bạn không ổn định. Vui lòng kiểm tra lại.';

const showBadConnection = () =>
  tell('Thông báo', { more: BAD_CONNECTION, time: NETWORK_TOAST_TIME });

/** Until then the toast explains a failed save. A page that loads meanwhile must not hide it. */
let reasonStandsUntil = 0;

/** For a failed change, as opposed to a page that couldn't be loaded. */
export const showNetworkToast = () => {
  reasonStandsUntil = Date.now() + NETWORK_TOAST_TIME;
  showBadConnection();
};

/**
 * In milliseconds. Screens ask for changes every half minute, so on a bad line the toast would lie over
 * their heads again and again.
 */
const SAID_LONG_AGO = 5 * 60_000;

let saidOfPageAt = Number.NEGATIVE_INFINITY;

/** Seldom: a page shows by itself that it couldn't be loaded. */
export const showPageToast = () => {
  // The phone's clock may have been corrected meanwhile.
  if (Math.abs(Date.now() - saidOfPageAt) < SAID_LONG_AGO) return;
  saidOfPageAt = Date.now();
  showBadConnection();
};

/** Hides it once the connection works again, or when a screen shows the failure itself. */
export const hideNetworkToast = () => takeBack(BAD_CONNECTION);

/** For a page that has loaded */
export const hidePageToast = () => {
  if (Date.now() > reasonStandsUntil) hideNetworkToast();
};
