import AsyncStorage from '@react-native-async-storage/async-storage';
import { waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { EThree } from '../platform/encryption/EThree';
import { tabWorkspace } from '../platform/tabs/tabWorkspace';
import { settings } from '../utils/settings';
import * as actions from './actions';
import { rootReducer } from './rootReducer';
import { persistor, readStoredState, removeStoredState, store } from './store';

jest.mock('../platform/tabs/tabWorkspace', () =>
  jest.requireActual('../platform/tabs/tabWorkspace.web'),
);

const session = {
  jwtToken: 'secret-token',
  userID: 1,
  doctorID: 2,
  name: 'Anh',
  avatar: null,
  phone: '',
  code: 'ABC123',
};

const initial = rootReducer(undefined, { type: '' });

describe('slices', () => {
  it('leave the state as it is for actions that only workers take', () => {
    for (const action of [actions.SetCurrentTab('X'), actions.logoutApp(), actions.getChatList({})])
      expect(rootReducer(initial, action)).toBe(initial);
  });

  it('merge chat list, call and meeting, and flip the header signal', () => {
    let state = rootReducer(initial, actions.updateChatList({ rooms: [1] }));
    state = rootReducer(state, actions.updateChatList({ total_unread: 3 }));
    state = rootReducer(state, actions.updateDataVoiceCall({ callerName: 'Lan' }));
    state = rootReducer(state, actions.setResetHeaderCustom());
    expect(state.chatReducer.listChat).toEqual({ rooms: [1], total_unread: 3 });
    expect(state.voiceReducer.voiceInfo).toEqual({ callerName: 'Lan', status: '', visible: false });
    expect(state.SettingReducer.resetHeaderCustom).toBe(true);
    expect(rootReducer(state, actions.setResetHeaderCustom()).SettingReducer).toEqual(
      initial.SettingReducer,
    );
  });

  it('tell a starting, a missing and a running encryption client apart', () => {
    const client = { identity: '1' } as EThree;
    const started = (param?: EThree | null) =>
      rootReducer(initial, actions.setEthreeAction(param)).EThreeReducer;
    expect(started()).toMatchObject({ ethree: undefined, loading: true });
    expect(started(null)).toMatchObject({ ethree: undefined, loading: false });
    expect(started(client)).toMatchObject({ ethree: client, loading: false });
  });

  it('store tokens with their life time and empty ones as nothing', () => {
    jest.useFakeTimers({ now: 1_000 });
    const token = (param: string | null) =>
      rootReducer(initial, actions.setEthreeTokenAction(param)).authStackReducer;
    expect(token('t')).toMatchObject({ ethreeToken: 't', exp: 3_001_000 });
    expect(token('')).toMatchObject({ ethreeToken: null, exp: null });
    expect(
      rootReducer(initial, actions.setSendBirdToken({ sendBirdToken: '' })).authStackReducer,
    ).toMatchObject({ sendBirdToken: null, sendBirdTokenExpiresAt: null });
  });

  it('keep a conversation cache that refers to itself', () => {
    const shared = { id: 1 };
    const room: Record<string, unknown> = { a: shared, b: shared };
    room.self = room;
    const state = rootReducer(initial, actions.SetConversationCache(room));
    expect(state.ConversationReducer.conversationCache).toEqual({
      a: shared,
      b: shared,
      self: null,
    });
  });
});

const restore = (stored: typeof persistor) =>
  new Promise<void>((resolve) => {
    stored.subscribe(() => stored.getState().bootstrapped && resolve());
    stored.persist();
  });

const emptyStorage = () => {
  const texts = new Map<string, string>();
  const getItem = (key: string) => texts.get(key) ?? null;
  return { getItem, setItem: (key: string, text: string) => texts.set(key, text) };
};

const turnTo = (sessionStorage: object) => Object.assign(globalThis, { sessionStorage });

beforeAll(() => {
  Object.assign(globalThis, { localStorage: emptyStorage() });
  turnTo(emptyStorage());
  return restore(persistor);
});

it('stores the session unreadable for others and reads it back', async () => {
  store.dispatch(actions.setAuthStack(session));
  store.dispatch(actions.SetDoctorInfoReducer({ name: 'Anh' }));
  await persistor.flush();

  const stored = await AsyncStorage.getItem('persist:primary');
  expect(stored).toBeTruthy();
  expect(stored).not.toContain('secret-token');

  await jest.isolateModulesAsync(async () => {
    const again: typeof import('./store') = require('./store');
    await restore(again.persistor);
    expect(again.store.getState().authStackReducer.auth_stack).toEqual(session);
    expect(again.store.getState().DoctorInfoReducer.doctorInfo).toEqual({ name: 'Anh' });
  });
});

it('leaves a doctor stored who has signed in in another tab, but not one who has signed out', async () => {
  await removeStoredState();
  await jest.isolateModulesAsync(async () => {
    const hidden: typeof import('./store') = require('./store');
    await restore(hidden.persistor);
    store.dispatch(actions.setAuthStack(session));
    await persistor.flush();
    hidden.store.dispatch(actions.setFCMToken('late'));
    await hidden.persistor.flush();
  });
  expect((await readStoredState()).authStackReducer.auth_stack).toEqual(session);
  store.dispatch(actions.setAuthStack(null));
  await persistor.flush();
  expect((await readStoredState()).authStackReducer.auth_stack).toBeNull();
});

it('knows the doctor also by what a former version has stored as texts', async () => {
  const former = { ...session, userID: '1', doctorID: '2' } as unknown as typeof session;
  store.dispatch(actions.setAuthStack(former));
  await persistor.flush();
  expect((await readStoredState()).authStackReducer.auth_stack).toEqual(session);
});

it('sends the next password to no servers that somebody else has chosen', async () => {
  const { production, development } = settings;
  const strange = { baseURL: 'https://zeva.test/', echoURL: 'https://zeva.test' };
  for (const [signedIn, stored, expected] of [
    [session, strange, production],
    [session, development, development],
    [null, development, production],
  ] as const) {
    store.dispatch(actions.setAuthStack(signedIn));
    store.dispatch(actions.SetBaseURLAction(stored.baseURL));
    store.dispatch(actions.SetEchoAction(stored.echoURL));
    await persistor.flush();
    const { baseURL, echoURL } = (await readStoredState()).APIReducer;
    expect([baseURL, echoURL]).toEqual([expected.baseURL, expected.echoURL]);
  }
});

it('waits for a doctor whose iPhone has not been unlocked since its start', async () => {
  store.dispatch(actions.setAuthStack(session));
  await persistor.flush();
  const [hear, read] = [
    jest.spyOn(AppState, 'addEventListener'),
    jest.spyOn(AsyncStorage, 'getItem'),
  ];
  read.mockRejectedValueOnce(new Error('Failed to read storage file.'));
  AppState.currentState = 'background';
  const restored = readStoredState();
  await waitFor(() => expect(hear).toHaveBeenCalled());
  for (const state of ['inactive', 'active'] as const) hear.mock.lastCall?.[1](state);
  expect((await restored).authStackReducer.auth_stack).toEqual(session);

  AppState.currentState = 'active';
  read.mockRejectedValueOnce(new Error('Row too big'));
  await expect(readStoredState()).rejects.toThrow('Row too big');
});

it('leaves each browser tab in its workspace, and begins a new one in that chosen last', async () => {
  const [first, second] = [emptyStorage(), emptyStorage()];
  const supplier = { id: 9, org_id: 108, scope: 'organization', scope_id: 108 };
  store.dispatch(actions.setAuthStack(session));
  for (const [tab, wsID] of [[first, 7] as const, [second, 8] as const]) {
    turnTo(tab);
    store.dispatch(actions.SetWorkspaceAction(wsID));
    store.dispatch(actions.setWorkspaceOrgId(wsID + 100));
    tabWorkspace.keep(session.userID, store.getState().WorkspaceReducer);
  }
  store.dispatch(actions.setEcomSupplier(supplier));
  await persistor.flush();

  const stateIn = async (tab: object) => {
    turnTo(tab);
    const { WorkspaceReducer, authStackReducer } = await readStoredState();
    const { wsID, org_id } = WorkspaceReducer;
    return { wsID, org_id, supplier: authStackReducer.ecom_supplier };
  };
  expect(await stateIn(first)).toEqual({ wsID: 7, org_id: 107, supplier: null });
  for (const tab of [second, emptyStorage()])
    expect(await stateIn(tab)).toEqual({ wsID: 8, org_id: 108, supplier });
  turnTo(first);
  expect(tabWorkspace.of(2)).toBeUndefined();
});
