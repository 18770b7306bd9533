import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { newUUID } from '../../utils/newUUID';
import { type OnepayResult, resultIn } from './records';

/**
 * A tab whose name another site's page had guessed would get the payment page, and that site could then
 * put its own in its place.
 */
const secret = newUUID();

/**
 * The payments of an order share one tab, so a second one replaces the first. Another order has its
 * own: the end of one page must not be taken for that of the other.
 */
const openTab = (page: string, order: number) => window.open(page, `payment of ${order} ${secret}`);

/**
 * If the browser has blocked the tab, asks the doctor to press a button, since a tab may only be
 * opened right after a press.
 */
const askForTab = (page: string, order: number) =>
  new Promise<Window | null>((resolve) => {
    alert(
      translate('common.alert'),
      translate('Market.payment.pageBlocked'),
      [
        { text: translate('common.cancel'), style: 'cancel', onPress: () => resolve(null) },
        {
          text: translate('Market.payment.openPage'),
          onPress: () => resolve(openTab(page, order)),
        },
      ],
      { cancelable: false },
    );
  });

/** In milliseconds */
const LOOK = 500;

/** How often we look again after the page has closed: its last message may still be on its way. */
const LOOKS_AFTER_CLOSING = 3;

/**
 * The browser's version of `openPaymentPage.ts`. The last page posts the address at which it ends.
 */
export const openPaymentPage = async (
  page: string,
  returnUrl: string,
  order: number,
): Promise<OnepayResult> => {
  const tab = openTab(page, order) ?? (await askForTab(page, order));
  if (!tab) return {};

  return new Promise((resolve) => {
    let looks = 0;

    const end = (result: OnepayResult) => {
      clearInterval(watch);
      removeEventListener('message', hear);
      resolve(result);
    };
    const hear = ({ data, source, origin }: MessageEvent) => {
      if (source !== tab || origin !== new URL(page).origin) return;
      if (typeof data === 'string' && data.startsWith(returnUrl)) end(resultIn(data));
    };
    // Some payment pages make their window look closed while the doctor is still paying, so wait
    // until he is back on our page too.
    const watch = setInterval(() => {
      looks = tab.closed && document.hasFocus() ? looks + 1 : 0;
      if (looks > LOOKS_AFTER_CLOSING) end({});
    }, LOOK);
    addEventListener('message', hear);
  });
};
