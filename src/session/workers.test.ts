import axios from 'axios';
import { RequestFactory } from '../api/RequestFactory';
import { ActionTypes } from '../store/ActionTypes';
import * as actions from '../store/actions';
import type { Session } from '../store/records';
import { store } from '../store/store';
import { Constant } from '../utils/Constant';
import { endSession } from './signOut';
import { rootWorker } from './workers';

jest.mock('./signOut', () => ({ endSession: jest.fn(async () => {}) }));

const anh = { jwtToken: 'anh', userID: 1001 } as Session;
const settle = () => new Promise(setImmediate);

/** An answer for later. */
const pending = <Value>() => {
  let answer: (value: Value) => void = () => {};
  const promise = new Promise<Value>((resolve) => {
    answer = resolve;
  });
  return { promise, answer };
};

beforeAll(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  rootWorker();
});

beforeEach(() => {
  store.dispatch(actions.setAuthStack(anh));
  store.dispatch(actions.setSendBirdToken());
});

test.each<[string, object, boolean]>([
  ['nothing stored', {}, true],
  ['another version', { payload: { _persist: { version: 0 } } }, true],
  ['no version', { payload: { authStackReducer: {} } }, true],
  ['this version', { payload: { _persist: { version: Constant.DATA_VERSION } } }, false],
  ['this version as text', { payload: { _persist: { version: '1' } } }, false],
])('a start with %s', async (_, stored, isCleared) => {
  store.dispatch({ type: ActionTypes.REHYDRATE, key: 'other', ...stored });
  await settle();
  expect(endSession).toHaveBeenCalledTimes(isCleared ? 1 : 0);
});

test('requests follow the session from the moment it changes', () => {
  expect($rf.getRequest('AuthRequest')).toBeDefined();
  store.dispatch(actions.setAuthStack(null));
  expect($rf.getRequest('AuthRequest')).toBeUndefined();
});

describe('the chat list', () => {
  const load = async (getAllMsgs: () => Promise<unknown>) => {
    jest.spyOn(RequestFactory.prototype, 'getRequest').mockReturnValueOnce({ getAllMsgs } as never);
    const [onSuccess, onError] = [jest.fn(), jest.fn()];
    store.dispatch(actions.getChatList({ onSuccess, onError }));
    await settle();
    return { onSuccess, onError, list: () => store.getState().chatReducer.listChat };
  };

  test('is stored when it came, and its failure told', async () => {
    const good = await load(async () => ({ code: 200, data: { total_unread: 2 } }));
    expect(good.onSuccess).toHaveBeenCalledWith({ total_unread: 2 });
    const refused = await load(async () => ({ status: 200, data: { total_unread: 9 } }));
    expect(refused.onSuccess).toHaveBeenCalledWith({ total_unread: 9 });
    const failed = await load(() => Promise.reject(new Error('No')));
    expect(failed.onError).toHaveBeenCalledWith(new Error('No'));
    expect(failed.list()).toEqual({ total_unread: 2 });
  });

  test('comes from the latest request', async () => {
    const slow = pending();
    const first = await load(() => slow.promise);
    const second = await load(async () => ({ code: 200, data: { total_unread: 5 } }));
    slow.answer({ code: 200, data: { total_unread: 1 } });
    await settle();
    expect(second.list()).toEqual({ total_unread: 5 });
    for (const callback of [first.onSuccess, first.onError])
      expect(callback).not.toHaveBeenCalled();
  });

  test('of a doctor who has left is dropped', async () => {
    const slow = pending();
    const { list } = await load(() => slow.promise);
    const before = list();
    store.dispatch(actions.setAuthStack({ ...anh, userID: 1003 }));
    slow.answer({ code: 200, data: { total_unread: 7 } });
    await settle();
    expect(list()).toBe(before);
  });
});

describe('the Sendbird token', () => {
  const held = () => store.getState().authStackReducer.sendBirdToken;

  const answer = { status: 200, statusText: '', headers: {} };

  const ask = async (reply: Promise<unknown>) => {
    reply.catch(() => {});
    axios.defaults.adapter = async (config) => ({ ...answer, config, data: await reply });
    const done = jest.fn();
    store.dispatch(actions.getSendBirdToken(done));
    await settle();
    return done;
  };

  test('is stored only with its end', async () => {
    for (const reply of [{ token: 't' }, { message: 'Unauthenticated.' }, null])
      expect(await ask(Promise.resolve(reply))).not.toHaveBeenCalled();
    expect(await ask(Promise.reject(new Error('No JSON')))).not.toHaveBeenCalled();
    expect(held()).toBeNull();
    expect(await ask(Promise.resolve({ token: 't', expires_at: 5 }))).toHaveBeenCalledTimes(1);
    expect(held()).toBe('t');
  });

  test('of a doctor who has left is dropped', async () => {
    const slow = pending();
    const done = await ask(slow.promise);
    store.dispatch(actions.setAuthStack({ ...anh, userID: 1003 }));
    slow.answer({ token: 't', expires_at: 5 });
    await settle();
    expect(held()).toBeNull();
    expect(done).not.toHaveBeenCalled();
  });
});
