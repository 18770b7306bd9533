import { settings } from '../../utils/settings';

const { pagesRoot } = settings.hospitalChat;

export const webChatOrigin = new URL(pagesRoot).origin;

/** The first page. It holds the session's token, so that it must never be logged or shown. */
export const webChatAddress = (sessionToken: string) =>
  `${pagesRoot}/redirect.html?token=${sessionToken}&appName=ZevaPro`;
