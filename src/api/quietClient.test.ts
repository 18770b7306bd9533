/*
 * Sends requests through `quietClient` and `checkInOnline` while an adapter in axios's defaults
 * answers them, so no server is needed. A test picks the answer with `backEnd`, then looks at what
 * was sent, what came back and which alerts or toasts were raised. The global `$rf` is made anew
 * before each test, because the client reads the base address and the session from it.
 */
import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { DeviceEventEmitter } from 'react-native';
import { alert } from '../utils/alert';
import { tell } from '../utils/tell';
import { checkInOnline } from './checkInOnline';
import { getMediaFileFromTwilio, getTokenTwilioVoice, quietClient } from './quietClient';
import { INVALID_TOKEN, RequestFactory } from './RequestFactory';

jest.mock('../utils/alert');
jest.mock('../utils/tell');

/** The answer to every request, or none in time. */
const backEnd = (status?: number) => {
  const requests: InternalAxiosRequestConfig[] = [];
  axios.defaults.adapter = async (config) => {
    requests.push(config);
    if (!status) throw new AxiosError('timeout', 'ECONNABORTED', config);
    const response = { config, status, data: { data: 'token' } } as AxiosResponse;
    // Axios leaves this check to the adapter. Without it a 500 would count as a success, and the
    // client's own list of statuses would have no effect.
    if (config.validateStatus?.(status)) return response;
    throw new AxiosError('Refused', 'ERR_BAD_RESPONSE', config, {}, response);
  };
  return requests;
};

beforeEach(() => {
  globalThis.$rf = new RequestFactory({ jwtToken: 'secret' }, 'https://api.test/');
});

// 202 shows that a 2xx status alone isn't enough. At 500 all four requests fail, but the first
// alert silences the other three.
test.each([
  [200, { data: 'token' }, 0],
  [204, { data: 'token' }, 0],
  [202, undefined, 0],
  [401, undefined, 0],
  [500, undefined, 1],
  [undefined, undefined, 0],
])('the answer %s gives %j and %i alerts, and ends no session', async (status, body, alerts) => {
  backEnd(status);
  const endSession = jest.fn();
  const expiry = DeviceEventEmitter.addListener(INVALID_TOKEN, endSession);
  const { sendGet, sendPost, sendPut, sendDelete } = quietClient;
  for (const send of [sendPost, sendGet, sendPut, sendDelete])
    expect(await send('path')).toEqual(body);
  expect(alert).toHaveBeenCalledTimes(alerts);
  expect(endSession).not.toHaveBeenCalled();
  expiry.remove();
});

test('the token of the moment goes to the own server only', async () => {
  const requests = backEnd(200);
  await getTokenTwilioVoice({ device: 'ANDROID_DOCTOR' });
  await getMediaFileFromTwilio('https://media.test/ME1', 'media token');
  // The client looks up `$rf` at each request, so the same call now goes out without a token.
  globalThis.$rf = new RequestFactory(null, 'https://api.test/');
  await getTokenTwilioVoice({ device: 'ANDROID_DOCTOR' });
  expect(requests.map(({ headers }) => headers.Authorization)).toEqual([
    'Bearer secret',
    undefined,
    undefined,
  ]);
  expect(requests[1]).toMatchObject({
    url: 'https://media.test/ME1',
    headers: { 'x-twilio-token': 'media token' },
  });
});

// Only a lost answer is worth further tries; a refusal ends it at once. 201 counts as failed here,
// although `quietClient` accepts it.
test.each([
  [200, 'Thành công!', 1],
  [201, 'Thất bại!', 1],
  [403, 'Thất bại!', 1],
  [undefined, 'Thất bại!', 3],
])(
  'a check-in answered with %s ends in one toast: %s, after %i tries',
  async (status, text, tries) => {
    jest.useFakeTimers();
    const requests = backEnd(status);
    const isOver = checkInOnline({ user_id: 1, doctor_name: 'Lan & Hà' }, 'secret', false);
    // The timers must run before `isOver` is awaited: under fake timers the pauses between tries
    // would otherwise never end.
    await jest.runAllTimersAsync();
    await isOver;
    jest.useRealTimers();
    expect(requests).toHaveLength(tries);
    expect(axios.getUri(requests[0])).toMatch(
      /\/online-checkin\?user_id=1&doctor_name=Lan%20%26%20H%C3%A0$/,
    );
    expect(jest.mocked(tell).mock.calls.map(([told]) => told)).toEqual([text]);
  },
);

test('a check-in whose first answer got lost is recorded, and never told as failed', async () => {
  jest.useFakeTimers();
  backEnd();
  const isOver = checkInOnline({ user_id: 1 }, 'secret', false);
  await jest.advanceTimersByTimeAsync(1000);
  // Replaces the adapter while the check-in is still going on, so a later try succeeds.
  backEnd(200);
  await jest.runAllTimersAsync();
  await isOver;
  jest.useRealTimers();
  expect(jest.mocked(tell).mock.calls.map(([told]) => told)).toEqual(['Thành công!']);
});
