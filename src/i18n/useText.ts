import { useSyncExternalStore } from 'react';
import { i18n, translate } from './i18n';

const follow = (redraw: () => void) => {
  i18n.on('languageChanged', redraw);
  return () => i18n.off('languageChanged', redraw);
};

/** Gives the lookup and redraws the caller whenever the language changes. */
export const useText = () => {
  useSyncExternalStore(follow, () => i18n.language);
  return translate;
};
