import { setStringAsync } from 'expo-clipboard';
import { translate } from '../i18n/i18n';
import { tell } from './tell';

type Options = { said?: string; at?: 'top' | 'bottom' };

/** Lets the doctor paste a text elsewhere, and says whether the browser has allowed it. */
export const copyText = async (
  text: string,
  { said = translate('InvoiceScreen.copyBankNumber'), at }: Options = {},
) => {
  const isCopied = await setStringAsync(text).catch(() => false);
  tell(isCopied ? said : translate('common.unknownErrorMessage'), { at, isSmall: true });
};
