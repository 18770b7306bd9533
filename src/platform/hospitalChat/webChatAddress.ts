import { settings } from '../../utils/settings';

/** Where the pages of the hospitals' web chat are; they are no part of this app. */
const root = process.env.EXPO_PUBLIC_WEB_CHAT_ROOT || `${settings.production.echoURL}/web/chat`;

export const webChatOrigin = new URL(root).origin;

/** The first page. It holds the session's token, so that it must never be logged or shown. */
export const webChatAddress = (sessionToken: string) =>
  `${root}/redirect.html?token=${sessionToken}&appName=ZevaPro`;
