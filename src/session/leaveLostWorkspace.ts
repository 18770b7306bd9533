import AsyncStorage from '@react-native-async-storage/async-storage';
import { DeviceEventEmitter } from 'react-native';
import { backEnd } from '../api/backEnd';
import { allRows } from '../api/pages';
import { FORBIDDEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { SendbirdAPI } from '../platform/hospitalChat/SendbirdAPI';
import { setEcomSupplier } from '../store/actions';
import { store } from '../store/store';
import { alert } from '../utils/alert';
import { Constant } from '../utils/Constant';
import { joinable } from '../utils/joinable';
import { attempt } from './attempt';
import { getToken } from './currentSession';
import { openMarket } from './openMarket';
import { hospitalChatUser } from './services/hospitalChat';
import { setWorkspace } from './signIn';

const current = () => store.getState().WorkspaceReducer.wsID;

/**
 * Goes on in another workspace if the doctor was taken out of the chosen one, where all lists are refused.
 * Open forms stay as they are. He has to confirm that he knows, as they are saved into the other one now.
 */
export const leaveLostWorkspace = joinable(async () => {
  const [token, lost] = [getToken(), current()];
  if (!token || !lost) return;
  const own = await allRows((page) => backEnd().getClinics({ limit: 100, page }));
  const isLost = own.every(({ id }) => id !== lost);
  if (!isLost || getToken() !== token || current() !== lost) return;

  const [next] = own;
  store.dispatch(setEcomSupplier(null));
  setWorkspace(next);
  const text = next?.name
    ? translate('WorkspaceListingScreen.movedOn', { name: next.name })
    : undefined;
  alert(translate('WorkspaceListingScreen.lost'), text);
  await AsyncStorage.removeItem(Constant.CHOSEN_CONSULTING_ROOMS);
  await attempt('Hospital chat, workspace', () =>
    SendbirdAPI.updateMetadata(hospitalChatUser(), next?.id),
  );
  await openMarket();
});

/** A refusal may be the first sign of it. */
export const watchRefusals = () =>
  DeviceEventEmitter.addListener(
    FORBIDDEN,
    () => void attempt('Lost workspace', leaveLostWorkspace),
  );
