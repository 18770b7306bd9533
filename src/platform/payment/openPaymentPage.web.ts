import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { type OnepayResult, resultIn } from './records';

/** One payment at a time: a second one takes the place of the first. */
const openTab = (page: string) => window.open(page, 'payment');

/** Browsers open a tab only for a finger that has just pressed something. */
const askForTab = (page: string) =>
  new Promise<Window | null>((resolve) => {
    alert(
      translate('common.alert'),
      translate('Market.payment.pageBlocked'),
      [
        { text: translate('common.cancel'), style: 'cancel', onPress: () => resolve(null) },
        { text: translate('Market.payment.openPage'), onPress: () => resolve(openTab(page)) },
      ],
      { cancelable: false },
    );
  });

/** In milliseconds */
const LOOK = 500;

/** What the page has said before it closed may still be on its way. */
const LOOKS_AFTER_CLOSING = 3;

/** Its twin for phones tells more. Here the last page posts the address at which it ends. */
export const openPaymentPage = async (page: string, returnUrl: string): Promise<OnepayResult> => {
  const tab = openTab(page) ?? (await askForTab(page));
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
    // Some pages hide behind a closed window while the doctor still pays: he has to be back as well.
    const watch = setInterval(() => {
      looks = tab.closed && document.hasFocus() ? looks + 1 : 0;
      if (looks > LOOKS_AFTER_CLOSING) end({});
    }, LOOK);
    addEventListener('message', hear);
  });
};
