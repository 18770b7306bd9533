import { onlineManager } from '@tanstack/react-query';
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { alert } from '../utils/alert';
import { queryClient } from '../utils/queryClient';
import { takeBack, tell } from '../utils/tell';
import { BaseRequest } from './BaseRequest';

jest.mock('../utils/alert');
jest.mock('../utils/tell');

type Adapter = (config: InternalAxiosRequestConfig) => Promise<unknown>;

const clientOf = (adapter: Adapter) =>
  new BaseRequest(axios.create({ adapter: adapter as never, timeout: 60_000 }));

const offline = new AxiosError('Network Error', 'ERR_NETWORK');
const unreachable = () => clientOf(() => Promise.reject(offline));

const VERBS = ['get', 'post', 'put', 'delete'] as const;

it.each([
  [200, { code: 200, data: [1] }, 'the body'],
  [200, { code: 4000020 }, 'the whole reply'],
  [200, { data: [1] }, 'the whole reply'],
  [201, { id: 1 }, 'the whole reply'],
  [204, '', 'the whole reply'],
])('hands an answer %i with %j on as %s', async (status, data, form) => {
  const client = clientOf(async (config) => ({ config, status, headers: {}, data }));
  for (const verb of VERBS) {
    const reply = await client[verb]('path');
    if (form === 'the body') expect(reply).toEqual(data);
    else expect(reply).toMatchObject({ status, data });
  }
});

describe('without a network', () => {
  let hours = 0;
  beforeEach(() => {
    hours += 1;
    jest.spyOn(Date, 'now').mockReturnValue(hours * 3_600_000);
  });
  afterEach(() => jest.mocked(Date.now).mockRestore());

  it.each(VERBS)('shows one toast for ten seconds and fails: %s', async (verb) => {
    await expect(unreachable()[verb]('path')).rejects.toMatchObject({ message: 'Network Error' });
    expect(jest.mocked(tell).mock.calls).toEqual([
      [
        'Thông báo',
        { more: 'Kết nối của bạn không ổn định. Vui lòng kiểm tra lại.', time: 10_000 },
      ],
    ]);
    expect(alert).not.toHaveBeenCalled();
  });

  it('tells once of pages, which ask for changes by themselves, and of each change that failed', async () => {
    const failed = (verb: 'get' | 'post') =>
      expect(unreachable()[verb]('path')).rejects.toBeTruthy();
    const told = () => jest.mocked(tell).mock.calls.length;
    for (const _ of 'page') await failed('get');
    expect(told()).toBe(1);
    for (const _ of 'save') await failed('post');
    expect(told()).toBe(5);
    jest.mocked(Date.now).mockReturnValue(Date.now() + 6 * 60_000);
    await failed('get');
    expect(told()).toBe(6);
  });

  it('tells of a change that failed, not of each page, while the phone knows it has none', async () => {
    onlineManager.setOnline(false);
    await expect(unreachable().get('path')).rejects.toMatchObject({ message: 'Network Error' });
    expect(tell).not.toHaveBeenCalled();
    await expect(unreachable().post('path')).rejects.toMatchObject({ message: 'Network Error' });
    expect(tell).toHaveBeenCalledTimes(1);
    onlineManager.setOnline(true);
  });

  it('believes an answer more than a phone that calls itself offline', async () => {
    onlineManager.setOnline(false);
    await clientOf(async (config) => ({ config, status: 200, headers: {}, data: {} })).get('path');
    expect(onlineManager.isOnline()).toBe(true);
  });

  it('says so until a change gets through, whatever can be read meanwhile', async () => {
    const reachable = clientOf(async (config) => ({ config, status: 200, headers: {}, data: {} }));
    await unreachable()
      .post('note')
      .catch(() => {});
    await reachable.get('notes');
    expect(takeBack).not.toHaveBeenCalled();
    await reachable.post('note');
    expect(takeBack).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['a GET with an alert', () => unreachable().get('path', {}, true, false), 1],
    ['a GET without', () => unreachable().get('path', {}, false, false), 0],
    ['a POST', () => unreachable().post('path', {}, undefined, false), 0],
    ['a PUT', () => unreachable().put('path', {}, undefined, false), 0],
    ['a DELETE', () => unreachable().delete('path', {}, undefined, false), 0],
  ])('shows no toast where none is wanted: %s', async (_, send, alerts) => {
    await expect(send()).rejects.toBe(offline);
    expect(tell).not.toHaveBeenCalled();
    expect(jest.mocked(alert).mock.calls).toEqual(
      Array(alerts).fill([
        'Lỗi!!!',
        'Vui lòng kiểm tra lại kết nối internet và thử lại',
        [{ text: 'OK' }],
      ]),
    );
  });
});

it('asks a server that never answers only once, also on Android', async () => {
  const late = new AxiosError('Network Error', 'ERR_NETWORK', undefined, {
    responseText: 'timeout',
  });
  const silent = jest.fn(() => Promise.reject(late));
  const queryFn = () => clientOf(silent).get('path');
  await expect(queryClient.fetchQuery({ queryKey: ['path'], queryFn })).rejects.toMatchObject({
    message: 'Network Error',
  });
  expect(silent).toHaveBeenCalledTimes(1);
});

describe('a failure of another kind goes to the caller alone', () => {
  afterEach(() => {
    expect(tell).not.toHaveBeenCalled();
    expect(alert).not.toHaveBeenCalled();
  });

  it.each(VERBS)('a refusal: %s', async (verb) => {
    const response = { status: 422, data: { errors: { name: ['Bắt buộc'] } } };
    const refusal = new AxiosError('Refused', 'ERR_BAD_REQUEST', undefined, {}, response as never);
    await expect(clientOf(() => Promise.reject(refusal))[verb]('path')).rejects.toBe(refusal);
  });

  it.each(VERBS)('a server that never answers, after a minute: %s', async (verb) => {
    jest.useFakeTimers();
    const silent: Adapter = ({ timeout }) =>
      new Promise((_, reject) => {
        const late = new AxiosError(`timeout of ${timeout}ms exceeded`, 'ECONNABORTED');
        setTimeout(() => reject(late), timeout);
      });
    const ended = jest.fn();
    clientOf(silent)[verb]('path').catch(ended);
    await jest.advanceTimersByTimeAsync(59_999);
    expect(ended).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(ended).toHaveBeenCalledWith(
      expect.objectContaining({ message: 'timeout of 60000ms exceeded' }),
    );
  });

  it('an upload of which nothing has been sent for a minute, however long it took before', async () => {
    jest.useFakeTimers();
    const slow: Adapter = ({ timeout, signal, onUploadProgress }) =>
      new Promise((_, reject) => {
        const late = new AxiosError(`timeout of ${timeout}ms exceeded`, 'ECONNABORTED');
        if (timeout) setTimeout(() => reject(late), timeout);
        signal?.addEventListener?.('abort', () => reject(new AxiosError('canceled')));
        for (const after of [40_000, 80_000, 120_000])
          setTimeout(() => onUploadProgress?.({} as never), after);
      });
    const ended = jest.fn();
    clientOf(slow).post('path', new FormData()).catch(ended);
    await jest.advanceTimersByTimeAsync(179_999);
    expect(ended).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(ended).toHaveBeenCalledTimes(1);
  });
});
