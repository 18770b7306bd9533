/*
 * Ends sessions through signOut and endSession and checks what is gone afterwards, what stays for
 * the same doctor, and in which order it happens. The services are spies, so a test can let one
 * fail, hang or look at the store while it is being left. Timers are fake: whatever waits for a
 * time limit goes on only when a test advances the clock. The tests share one store and one
 * storage, and before each of them Anh is signed in anew with workspace 301.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { DeviceEventEmitter } from 'react-native';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { callsOnScreen } from '../platform/calls/callsOnScreen';
import { RNTwilioPhone } from '../platform/calls/RNTwilioPhone';
import { voipPush } from '../platform/calls/voipPush';
import { chatConnection } from '../platform/chat/chatConnection';
import { openedStore } from '../platform/chatStore/openedStore';
import type { EThree } from '../platform/encryption/EThree';
import { PhoneKeys } from '../platform/encryption/PhoneKeys';
import { SendbirdAPI } from '../platform/hospitalChat/SendbirdAPI';
import { TwilioService } from '../platform/olderChat/TwilioService';
import { pushClient } from '../platform/push/pushClient';
import { keyStorage } from '../platform/secrets/keyStorage';
import { largeStorage } from '../platform/secrets/largeStorage';
import { secretStorage } from '../platform/secrets/secretStorage';
import { otherTabs, type TabNews } from '../platform/tabs/otherTabs';
import * as actions from '../store/actions';
import type { Session } from '../store/records';
import { persistor, store } from '../store/store';
import { alert } from '../utils/alert';
import { clearTemporaryFiles } from '../utils/files/clearTemporaryFiles';
import { queryClient } from '../utils/queryClient';
import { settings } from '../utils/settings';
import { wait } from '../utils/wait';
import { AppUserStore } from './AppUserStore';
import { drafts } from './drafts';
import { watchExpiry } from './expiry';
import { followOtherTabs } from './followOtherTabs';
import { ownChoices } from './ownChoices';
import { recentSearchesAt } from './recentSearches';
import { calls } from './services/calls';
import { endSession, signOut } from './signOut';

jest.mock('../utils/alert');
jest.mock('../utils/files/clearTemporaryFiles');

const anh = { jwtToken: 'anh', userID: 1001, doctorID: 501, name: 'Anh' } as Session;
/**
 * Keeps Anh's doctorID 501; the two differ in userID, token and name.
 */
const ha: Session = { ...anh, jwtToken: 'ha', userID: 1003, name: 'Hà' };

/**
 * The keys also make the table of the first test, and several checks go over all values, so a spy
 * added here is covered by them at once.
 */
const services = {
  webChat: jest.spyOn(SendbirdAPI, 'deleteToken'),
  chat: jest.spyOn(chatConnection, 'logout'),
  calls: jest.spyOn(RNTwilioPhone, 'unregister'),
  conversations: jest.spyOn(TwilioService, 'clientShutdown'),
  push: jest.spyOn(pushClient, 'deleteToken'),
};

const logEvent = jest.fn();
const session = () => store.getState().authStackReducer;
const workspace = () => store.getState().WorkspaceReducer.wsID;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The reset also drops one-time answers that a former test has left unused. After it, leaving a
  // service succeeds at once unless the test says otherwise.
  for (const service of Object.values(services)) service.mockReset().mockResolvedValue(undefined);
  globalThis.$amp = { logEvent } as never;
  store.dispatch(actions.setAuthStack(anh));
  store.dispatch(actions.SetWorkspaceAction(301));
  await AsyncStorage.setItem('isBVQ', '1');
});

test.each(Object.keys(services) as (keyof typeof services)[])(
  'nothing of the doctor stays, also when leaving the %s fails or takes for ever',
  async (name) => {
    // The first outcome fails at once, the second never settles, as on a dead line. The store is
    // filled again for each round, since the first round has emptied it.
    for (const outcome of [Promise.reject(new Error('Network Error')), new Promise(() => {})]) {
      // Holds for one call, so in each round a single service misbehaves and the other four
      // answer.
      services[name].mockReturnValueOnce(outcome as Promise<never>);
      store.dispatch(actions.setAuthStack(anh));
      store.dispatch(actions.setAwsToken({ accessToken: 'a', refreshToken: 'r' }));
      store.dispatch(actions.setSendBirdToken({ sendBirdToken: 's', sendBirdTokenExpiresAt: 1 }));
      store.dispatch(actions.SetDoctorInfoReducer({ id: 501, name: 'Anh' }));
      store.dispatch(actions.setEMRInfo({ person: { name: 'Lan' } }));
      store.dispatch(actions.SetBaseURLAction('http://test/dev/'));
      AppUserStore.update('info', { id: 501 });
      queryClient.setQueryData(['patients'], ['Lan']);

      const isOver = signOut();
      // Must be long enough for signOut to give up on the promise that never settles; otherwise
      // the next line would hang.
      await jest.advanceTimersByTimeAsync(15_000);
      await isOver;

      expect(session()).toMatchObject({ auth_stack: null, aws_token: null, sendBirdToken: null });
      expect(store.getState().DoctorInfoReducer.doctorInfo).toEqual({});
      expect(store.getState().InfoReducer.emrInfo).toEqual({});
      expect(store.getState().APIReducer.baseURL).toBe(settings.production.baseURL);
      expect(AppUserStore.info).toEqual({});
      expect(queryClient.getQueryCache().getAll()).toEqual([]);
      expect(await AsyncStorage.getItem('isBVQ')).toBe('0');
      expect(workspace()).toBeNull();
    }
    // Two rounds make two calls: the failure of one service doesn't keep the others from being
    // left.
    for (const service of Object.values(services)) expect(service).toHaveBeenCalledTimes(2);
    expect(logEvent).toHaveBeenCalledWith('Sign Out', { Screen: 'User' });
  },
);

test('each doctor finds his own searches and filters again, but chooses his rooms anew', async () => {
  // Made once and used for both doctors, so it has to go by whoever is signed in at the time of a
  // call.
  const searches = recentSearchesAt('UPTODATE_RECENTSEARCH');
  const found = async () => [
    await searches.read(),
    await ownChoices.read('LOCATIONS_301'),
    await ownChoices.read('selectedItemsCR'),
  ];
  await searches.add('lao phổi');
  await ownChoices.write('LOCATIONS_301', '2');
  await ownChoices.write('selectedItemsCR', '[]');
  await signOut();
  store.dispatch(actions.setAuthStack(ha));
  expect(await found()).toEqual([[], null, null]);
  await signOut();
  store.dispatch(actions.setAuthStack(anh));
  // Searches and the filter come back for Anh, while selectedItemsCR is gone for its owner too.
  expect(await found()).toEqual([['lao phổi'], '2', null]);
});

test('a first start, with nobody to sign out, asks for nothing twice', async () => {
  store.dispatch(actions.setAuthStack(null));
  queryClient.setQueryData(['get_me'], 'cant_get_info');
  await endSession();
  // The cached answer must survive: if endSession cleared the cache here, the query would be sent
  // a second time.
  expect(queryClient.getQueryData(['get_me'])).toBe('cant_get_info');
  queryClient.clear();
});

test('the services are left while the session still holds', async () => {
  const held: unknown[] = [];
  store.dispatch(actions.setSendBirdToken({ sendBirdToken: 's', sendBirdTokenExpiresAt: 1 }));
  for (const service of Object.values(services))
    service.mockImplementation(async () => void held.push(session().auth_stack));
  await endSession();
  // One entry for each service, all with Anh's session: it may be taken from the store only after
  // the last of them has been called.
  expect(held).toEqual(Object.keys(services).map(() => anh));
  // The key was read from the store before the sign-out emptied it.
  expect(services.webChat).toHaveBeenCalledWith({ id: 1001, key: 's' });
});

test('other tabs hear of a sign-out at once, also on a dead line, and again once it is done', async () => {
  const tell = jest.spyOn(otherTabs, 'tell');
  services.push.mockReturnValueOnce(new Promise(() => {}));
  const isOver = signOut();
  // Lets waiting promises go on but no time pass, so the first message can't depend on an answer
  // from the push service, which hangs here.
  await jest.advanceTimersByTimeAsync(0);
  expect(tell.mock.calls.map(([news]) => news)).toEqual(['signing out']);
  await jest.advanceTimersByTimeAsync(15_000);
  await isOver;
  expect(tell.mock.calls.map(([news]) => news)).toContain('signed out');
});

test('a tab shows nothing of the doctor while another one signs him out, then starts anew', () => {
  // Takes the listener that followOtherTabs registers, so that the test can speak as the other
  // tab.
  let hear: (news: TabNews) => void = () => {};
  jest.spyOn(otherTabs, 'listen').mockImplementation((onNews) => {
    hear = onNews;
    return () => {};
  });
  const restart = jest.spyOn(otherTabs, 'restart');
  followOtherTabs();
  hear('signing out');
  expect(session().auth_stack).toBeNull();
  // Nobody signs in before the former doctor's things are gone.
  expect(store.getState().SettingReducer.loading).toBe(true);
  // Time alone must not restart the tab; it waits for the news that the other one is done.
  jest.advanceTimersByTime(10_000);
  expect(restart).not.toHaveBeenCalled();
  hear('signed out');
  jest.advanceTimersByTime(0);
  expect(restart).toHaveBeenCalledTimes(1);
  // The flag lives in the shared store and would stay set for the tests that follow.
  store.dispatch(actions.setLoading(false));
});

test('a doctor who signs in within a second keeps his workspace, even the same one', async () => {
  await endSession();
  expect(workspace()).toBe(301);
  // The same id as before, so comparing workspace ids could not tell this choice from the former
  // doctor's.
  store.dispatch(actions.SetWorkspaceAction(301));
  store.dispatch(actions.setAuthStack(ha));
  // Gives a delayed clean-up of the ended session time to strike the new one.
  await jest.advanceTimersByTimeAsync(5000);
  expect(workspace()).toBe(301);
  expect(session().auth_stack).toBe(ha);
});

test.each([true, false])(
  'the keys of the chats leave the phone (encryption started: %s)',
  async (hasStarted) => {
    const keys = await PhoneKeys.open(keyStorage, '1001');
    await keys.setPrivateKey('private');
    await keys.setGroup('group_messaging:1', []);
    // With encryption started, the store holds the open keys; without it there is null, and they
    // have to be found in the phone's storage.
    store.dispatch(actions.setEthreeAction(hasStarted ? ({ keys } as EThree) : null));
    store.dispatch(actions.setEthreeTokenAction('token'));

    await endSession();
    expect(await largeStorage.getItem('encryption.1001.group_messaging:1')).toBeNull();
    // Opened anew, so that the answer comes from the storage and not from the object used above.
    expect((await PhoneKeys.open(keyStorage, '1001')).privateKey).toBeUndefined();
    expect(store.getState().EThreeReducer.ethree).toBeUndefined();
    expect(session()).toMatchObject({ ethreeToken: null, exp: null });
  },
);

test('who signs in again in another tab meanwhile stays signed in', async () => {
  const again = { ...anh, jwtToken: 'anh again' };
  // The new session arrives while the old one is still being left, with the same user but another
  // token.
  services.chat.mockImplementationOnce(
    async () => void store.dispatch(actions.setAuthStack(again)),
  );
  await endSession();
  expect(session().auth_stack).toBe(again);
  // Still the value from beforeEach: the clean-up must not touch what now belongs to the new
  // session.
  expect(await AsyncStorage.getItem('isBVQ')).toBe('1');
});

test('a tab that hears late of an expired session leaves the next one stored, and joins it', async () => {
  const again = { ...anh, jwtToken: 'anh again' };
  // Imitates what another tab has stored: each slice is a JSON string of its own within the stored
  // JSON.
  const slices = { authStackReducer: JSON.stringify({ auth_stack: again }) };
  await secretStorage.setItem('persist:primary', JSON.stringify(slices));
  await endSession();
  expect(session().auth_stack).toEqual(again);
  expect(await secretStorage.getItem('persist:primary')).toContain('anh again');
  // Now the session in the store and the stored one are the same, so this end does remove it.
  await endSession();
  expect(await secretStorage.getItem('persist:primary')).toBeNull();
});

test('the photos of an unsaved answer stay while only the session has expired', async () => {
  const kept: string[][] = [];
  // Puts two file names to the given test and notes which of them it wants to keep.
  jest.mocked(clearTemporaryFiles).mockImplementation(async (isNeeded) => {
    kept.push(['chosen.jpg', 'seen.jpg'].filter(isNeeded));
  });
  const files = [{ uri: 'file:///cache/ImagePicker/chosen.jpg' }];
  drafts.keep(drafts.of('answer'), 'answer/files', files);
  await endSession();
  store.dispatch(actions.setAuthStack(anh));
  await signOut();
  // The expired session keeps the photo that the draft mentions. At the sign-out the draft no
  // longer counts, so nothing is kept.
  expect(kept).toEqual([['chosen.jpg'], []]);
});

test('a call outlasts an expired session, but not its doctor’s sign-out', async () => {
  callsOnScreen.add({ uuid: 'call', handle: '1003', name: 'Hà', isIncoming: false });
  await endSession();
  expect(callsOnScreen.find('call')).toBeDefined();
  await signOut();
  expect(callsOnScreen.find('call')).toBeUndefined();
});

test('an iPhone rings for nobody once its doctor has left, also while the app is closed', async () => {
  const remember = jest.spyOn(voipPush, 'allow').mockImplementation();
  services.calls.mockReturnValueOnce(Promise.reject(new Error('Network Error')));
  await signOut();
  expect(remember).toHaveBeenLastCalledWith(false);
  // Whether the start itself succeeds doesn't matter here, only that ringing is allowed again.
  await Promise.resolve(calls.start?.(anh)).catch(() => {});
  expect(remember).toHaveBeenLastCalledWith(true);
});

test('two ends at once are one', async () => {
  await Promise.all([signOut(), endSession()]);
  expect(services.webChat).toHaveBeenCalledTimes(1);
  store.dispatch(actions.setAuthStack(ha));
  // A later end must run by itself and not be taken for the one that is already over.
  await endSession();
  expect(session().auth_stack).toBeNull();
});

test('the stored session and chats are gone before the sign-in screen comes', async () => {
  const stored = () => secretStorage.getItem('persist:primary');
  let areChatsGone = false;
  // Makes the deletion of the chats take 100 ms, so that an end which didn't wait for it would
  // show the sign-in screen too early.
  jest.spyOn(openedStore, 'forget').mockImplementationOnce(async () => {
    await wait(100);
    areChatsGone = true;
  });
  persistor.persist();
  await jest.advanceTimersByTimeAsync(100);
  store.dispatch(actions.setAuthStack(ha));
  await jest.advanceTimersByTimeAsync(100);
  // Without a stored session at this point, the null expected below would prove nothing.
  expect(await stored()).toContain(ha.jwtToken);

  // Looks at both in the store change that removes the session, which is when the sign-in screen
  // comes. A look after endSession would miss a wrong order.
  const atSignIn = new Promise<unknown[]>((resolve) => {
    const stop = store.subscribe(() => {
      if (session().auth_stack) return;
      stop();
      resolve(Promise.all([stored(), areChatsGone]));
    });
  });
  const isOver = endSession();
  await jest.advanceTimersByTimeAsync(100);
  await isOver;
  expect(await atSignIn).toEqual([null, true]);
  // Stops the writing to storage that persist began above, so it doesn't go on in later tests.
  persistor.pause();
});

test('where nobody is signed in, there is no service to leave', async () => {
  store.dispatch(actions.setAuthStack(null));
  await endSession();
  for (const service of Object.values(services)) expect(service).not.toHaveBeenCalled();
  // It was '1' before, so the phone's own data is cleaned up even with no service to leave.
  expect(await AsyncStorage.getItem('isBVQ')).toBe('0');
});

test('whoever signs out himself never hears that his session has expired', async () => {
  const stopWatching = watchExpiry((end) => end());
  // A list on the screen asks for news after the server has ended the session.
  services.push.mockImplementationOnce(async () => {
    DeviceEventEmitter.emit(INVALID_TOKEN, anh.jwtToken);
  });
  const isOver = signOut();
  await jest.advanceTimersByTimeAsync(15_000);
  await isOver;
  // Makes sure the event was really sent; otherwise the missing alert would mean nothing.
  expect(services.push).toHaveBeenCalled();
  expect(alert).not.toHaveBeenCalled();
  stopWatching();
});
