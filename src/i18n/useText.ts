import { useTranslation } from 'react-i18next';
import { translate } from './i18n';

/** Gives the lookup and redraws the caller whenever the language changes. */
export const useText = () => {
  useTranslation();
  return translate;
};
