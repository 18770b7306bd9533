import { seal, unseal } from '../platform/secrets/sealer';
import { endedTab } from '../platform/tabs/endedTab';
import { newVersion } from '../platform/tabs/newVersion';
import { attempt } from '../session/attempt';
import { currentSession } from '../session/currentSession';
import { drafts } from '../session/drafts';
import { draftText } from '../session/draftText';
import { liveRooms } from './liveRooms';
import { isQuestion, navigate, navigationRef, type RouteName } from './navigationService';
import { whenAppIsOpen } from './whenAppIsOpen';

type OpenScreen = { name: RouteName; params?: object };

/** In milliseconds: a place that is older was left in another way. */
const LOADING_TIME = 60_000;

/** The tab and what lies above it, up to where a screen would have nobody to answer. */
const openScreens = () => {
  const [tabs, ...above] = navigationRef.getRootState()?.routes.at(-1)?.state?.routes ?? [];
  const end = above.findIndex(({ params }) => isQuestion(params ?? {}));
  const screens = [
    tabs?.state?.routes[tabs.state.index ?? 0],
    ...above.slice(0, end < 0 ? undefined : end),
  ];
  // Nobody comes on camera by himself.
  if (liveRooms.areOnScreen()) screens.pop();
  return screens.flatMap((screen) => (screen ? { name: screen.name, params: screen.params } : []));
};

/** Which screens are open, for the same doctor only */
const sealedPlace = () =>
  attempt('Place', async () => {
    const parts = new Map<string, unknown>([
      ['at', Date.now()],
      ['screens', openScreens()],
    ]);
    return seal(draftText.write({ form: 'place', author: currentSession()?.userID, parts }));
  });

/**
 * Takes over the new version of the app in a browser tab that misses files of its own. The doctor
 * finds the same screens again, with what he was typing there.
 */
export const renewApp = async () => {
  await attempt('Drafts', () => drafts.store({ areOpen: true }));
  newVersion.load((await sealedPlace()) ?? '');
};

/** So does he when he comes back to a tab that the browser has ended meanwhile. */
export const keepScreens = () => endedTab.watch(sealedPlace);

const openAgain = async (text: string, isRecentOnly: boolean) => {
  const { author, parts } = draftText.read(await unseal(text));
  const isRecent = Date.now() - Number(parts.get('at')) < LOADING_TIME;
  if ((isRecentOnly && !isRecent) || author !== currentSession()?.userID) return;
  whenAppIsOpen(() => {
    for (const { name, params } of parts.get('screens') as OpenScreen[])
      navigate(name, params as never);
  });
};

/** For the start of the app */
export const comeBack = () =>
  attempt('Place', async () => {
    const [renewed, ended] = [newVersion.takePlace(), endedTab.takePlace()];
    if (renewed) await openAgain(renewed, true);
    else if (ended) await openAgain(ended, false);
  });
