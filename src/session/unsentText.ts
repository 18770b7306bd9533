import { translate } from '../i18n/i18n';

/** What becomes of messages that the service doesn't have yet. For those `unkept`, this phone has no room. */
export const unsentText = (unkept: number, unsent: number) => {
  if (unkept > 0) return translate('components.unkeptMessages', { count: unkept });
  return unsent > 0 ? translate('components.unsentMessages', { count: unsent }) : undefined;
};
