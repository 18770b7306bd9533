/*
 * These tests check what a session's client sends and what its response interceptors make of the
 * answers, without a network. `backEnd` puts a fake adapter on the axios defaults, which
 * `axios.create` copies, so it has to run before `getRequest` makes a client. The global `$rf`
 * stands for whoever is signed in at the moment an answer arrives.
 */
import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { DeviceEventEmitter } from 'react-native';

import { tell } from '../utils/tell';
import { INVALID_TOKEN, RequestFactory } from './RequestFactory';
import { unlessGone } from './unlessGone';

jest.mock('../utils/tell');

const factory = new RequestFactory({ jwtToken: 'secret' }, 'https://api.test/root/');
// `unlessOvertaken` reads `$rf.session` on each answer, so a factory must be there before the
// first request. This one has no `userID`, which turns the comparison of doctors off.
globalThis.$rf = factory;

/** The back end's answer to every request, or none. */
const backEnd = (status?: number) => {
  const requests: InternalAxiosRequestConfig[] = [];
  axios.defaults.adapter = async (config) => {
    requests.push(config);
    const response = { config, status, data: {} } as AxiosResponse;
    if (status === 200) return response;
    if (status) throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, {}, response);
    // Without a response there is no status, so the 401 check in `getRequest` finds nothing to
    // report.
    throw new AxiosError('Network Error', 'ERR_NETWORK', config);
  };
  return requests;
};

it('gives nothing without a session and refuses names that it does not know', () => {
  expect(new RequestFactory(null, 'https://api.test/').getRequest('AuthRequest')).toBeUndefined();
  expect(() => factory.getRequest('Other' as 'AuthRequest')).toThrow(
    'Invalid request class name: Other',
  );
});

it('sends the token and JSON to the root of the session', async () => {
  const requests = backEnd(200);
  await factory.getRequest('AuthRequest')?.getClinics();
  expect(requests).toMatchObject([
    {
      baseURL: 'https://api.test/root/',
      timeout: 60_000,
      headers: { Authorization: 'Bearer secret', Accept: 'application/json' },
    },
  ]);
});

it.each([
  [401, 1],
  [403, 0],
  [500, 0],
  [undefined, 0],
])('after the answer %s raises %i events for each request, which fails', async (status, events) => {
  backEnd(status);
  const listener = jest.fn();
  const subscription = DeviceEventEmitter.addListener(INVALID_TOKEN, listener);
  const client = factory.getRequest('AuthRequest');
  // Both requests share one client, and its interceptor runs once for each answer: two answers 401
  // make 2 * 1 = 2 events. `allSettled` keeps both failures, where `all` would stop at the first.
  const failures = await Promise.allSettled([client?.getClinics(), client?.login({} as never)]);
  // Removed before the expectations, so that a failing one leaves no listener behind for the next
  // row.
  subscription.remove();

  expect(listener.mock.calls).toEqual(Array(2 * events).fill(['secret']));
  for (const failure of failures) {
    expect(failure.status).toBe('rejected');
    expect((failure as PromiseRejectedResult).reason.response?.status).toBe(status);
  }
  expect(tell).toHaveBeenCalledTimes(status ? 0 : 2);
});

it.each([200, 404])(
  'ends an action whose answer %i comes when another doctor is there',
  async (status) => {
    const sessionOf = (userID: number) =>
      new RequestFactory({ jwtToken: `of ${userID}`, userID }, 'https://api.test/');
    const requests = backEnd(status);
    /** As it saves a post: first its film, then itself */
    const save = async () => {
      await $rf.getRequest('AuthRequest')?.getClinics().catch(unlessGone);
      await $rf.getRequest('AuthRequest')?.getClinics().catch(unlessGone);
    };
    globalThis.$rf = sessionOf(1);
    const late = save();
    // `save` has run up to its first `await`, so its request belongs to doctor 1. The answer then
    // finds 1 !== 2 and throws, which replaces even the 404 that `unlessGone` would otherwise get.
    globalThis.$rf = sessionOf(2);
    await expect(late).rejects.toThrow('Another doctor');
    expect(requests).toHaveLength(1);

    // The same one may have signed in anew.
    const next = save();
    // A new factory, but the same `userID`: the ids are compared, not the factories or tokens, so
    // the action goes on.
    globalThis.$rf = sessionOf(2);
    await next;
    // One request of the action that ended, and two of the one that finished, also after 404.
    expect(requests).toHaveLength(3);
  },
);
