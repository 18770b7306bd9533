import { applicationId, nativeApplicationVersion } from 'expo-application';
import { openUrl } from '../../utils/files/openUrl';
import { isIOS } from '../../utils/platform';
import { isNewer } from './isNewer';

const appStore = async () => {
  const reply = await fetch(`https://itunes.apple.com/lookup?bundleId=${applicationId}&country=vn`);
  const { results } = (await reply.json()) as { results: { version: string; trackId: number }[] };
  const [app] = results;
  return app && { version: app.version, page: `https://apps.apple.com/vn/app/id${app.trackId}` };
};

/** This store names the version only on the app's page. */
const playStore = async () => {
  const page = `https://play.google.com/store/apps/details?id=${applicationId}`;
  const reply = await fetch(`${page}&hl=en`);
  const [, version] = (await reply.text()).match(/\[\[\["(\d+(?:\.\d+)+)"\]\]/) ?? [];
  return version ? { version, page } : undefined;
};

/** Opens the app's page in its store; nothing where the store has no newer version. */
export const findUpdate = async () => {
  const found = await (isIOS() ? appStore() : playStore());
  if (!found || !nativeApplicationVersion || !isNewer(found.version, nativeApplicationVersion))
    return undefined;
  return () => openUrl(found.page);
};
