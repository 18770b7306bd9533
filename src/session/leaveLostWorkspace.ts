import { DeviceEventEmitter } from 'react-native';
import { backEnd } from '../api/backEnd';
import { allRows } from '../api/pages';
import { FORBIDDEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { alert } from '../utils/alert';
import { joinable } from '../utils/joinable';
import { wait } from '../utils/wait';
import { attempt } from './attempt';
import {
  currentWorkspace,
  enterWorkspace,
  followWorkspace,
  lostWorkspaces,
} from './changeWorkspace';
import { getToken } from './currentSession';

/** In milliseconds, within which a screen's requests are refused: one question is enough for all. */
const BURST = 1000;

/**
 * Goes on in another workspace if the doctor was taken out of the chosen one, where all lists are refused.
 * Open forms stay as they are. He has to confirm that he knows, as they are saved into the other one now.
 */
export const leaveLostWorkspace = joinable(async () => {
  await wait(BURST);
  const [token, lost] = [getToken(), currentWorkspace()];
  if (!token || !lost) return;
  const own = await allRows((page) => backEnd().getClinics({ limit: 100, page }));
  const isLost = own.every(({ id }) => id !== lost);
  if (!isLost || getToken() !== token || currentWorkspace() !== lost) return;

  const [next] = own;
  lostWorkspaces.add(lost);
  enterWorkspace(next);
  const text = next?.name
    ? translate('WorkspaceListingScreen.movedOn', { name: next.name })
    : undefined;
  alert(translate('WorkspaceListingScreen.lost'), text);
  if (next) await followWorkspace(next);
});

/** A refusal may be the first sign of it. */
export const watchRefusals = () =>
  DeviceEventEmitter.addListener(
    FORBIDDEN,
    () => void attempt('Lost workspace', leaveLostWorkspace),
  );
