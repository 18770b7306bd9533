import { openAuthSessionAsync } from 'expo-web-browser';
import { openOverApp } from '../../utils/layers';
import { type OnepayFailure, type OnepayResult, resultIn } from './records';

/**
 * Shows a payment page in the phone's own browser, until it goes to `returnUrl`. Don't trust the
 * result: any app can open such an address. Only the server knows whether an order is paid.
 */
export const openPaymentPage = async (
  page: string,
  returnUrl: string,
  _order: number,
): Promise<OnepayResult> => {
  const end = await openOverApp(() =>
    openAuthSessionAsync(page, returnUrl, { preferEphemeralSession: true }),
  ).catch(() => {
    throw { errorCase: 1 } satisfies OnepayFailure;
  });
  return end.type === 'success' ? resultIn(end.url) : {};
};
