import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { body, endpoints, form, formHeaders, headers, params } from '../testing/endpoints.table';
import { settings } from '../utils/settings';
import { tell } from '../utils/tell';
import { AuthRequest } from './AuthRequest';
import { BaseRequest } from './BaseRequest';

jest.mock('../utils/tell');
jest.mock('../platform/device/deviceId', () => ({ getDeviceId: async () => 'phone' }));

const ROOT = 'https://api.test/';

type Request = InternalAxiosRequestConfig;

const answer = (config: Request, status: number): AxiosResponse => ({
  config,
  status,
  statusText: '',
  headers: {},
  data: {},
});
const refused = (config: Request) =>
  new AxiosError('Refused', 'ERR_BAD_RESPONSE', config, {}, answer(config, 500));
const offline = (config: Request) => new AxiosError('Network Error', 'ERR_NETWORK', config);

let hours = 0;
beforeEach(() => {
  // Of pages that fail it is told only every few minutes.
  hours += 1;
  jest.spyOn(Date, 'now').mockReturnValue(hours * 3_600_000);
});

/** The one request that a method sends, to a back end that answers or fails. */
const call = async (method: string, args: unknown[], fail?: (config: Request) => AxiosError) => {
  const requests: Request[] = [];
  const adapter = async (config: Request) => {
    requests.push(config);
    if (fail) throw fail(config);
    return answer(config, 200);
  };
  const client = new AuthRequest(axios.create({ baseURL: ROOT, adapter }));
  const send = client[method as 'post'] as (...given: unknown[]) => Promise<unknown>;
  await send.apply(client, args).catch((failure) => {
    if (!fail) throw failure;
  });
  expect(requests).toHaveLength(1);
  return requests[0] as Request;
};

const addressOf = ({ baseURL, url }: Request) => new URL(axios.getUri({ baseURL, url })).href;
/** To the back end, no body is an empty one. */
const bodyOf = ({ data = {} }: Request) => (typeof data === 'string' ? JSON.parse(data) : data);

beforeAll(() => {
  jest.replaceProperty(settings.development, 'conversationURL', 'https://dev.keys.test/');
  jest.replaceProperty(settings.production, 'conversationURL', 'https://keys.test/');
});

it.each(endpoints)('%s', async (method, args, expected, other = {}) => {
  const [verb, path = ''] = expected.split(' ');
  const given = (...records: object[]) => records.find((record) => args.includes(record));

  const request = await call(method, args);
  expect(request.method?.toUpperCase()).toBe(verb);
  expect(addressOf(request)).toBe(new URL(path, ROOT).href);
  expect(request.params).toEqual(other.query ?? given(params));
  if (verb !== 'GET') expect(bodyOf(request)).toEqual(other.body ?? given(body, form) ?? {});
  expect(request.headers).toMatchObject(other.headers ?? given(headers, formHeaders) ?? {});

  const handler = jest.spyOn(BaseRequest.prototype, '_errorHandler');
  await call(method, args, refused);
  const alerts = handler.mock.lastCall?.[2];
  expect(alerts).toBe(verb === 'GET' && other.alert !== false);

  jest.mocked(tell).mockClear();
  await call(method, args, offline);
  expect(tell).toHaveBeenCalledTimes(other.toast === false ? 0 : 1);
});

it('has no method that the table lacks', () => {
  const names = new Set<string>();
  let level = AuthRequest.prototype;
  while (level !== BaseRequest.prototype) {
    for (const name of Object.getOwnPropertyNames(level)) names.add(name);
    level = Object.getPrototypeOf(level);
  }
  names.delete('constructor');
  expect(names).toEqual(new Set(endpoints.map(([method]) => method)));
});

it.each([
  ['../../auth/me?x=1#', '..%2F..%2Fauth%2Fme%3Fx%3D1%23'],
  ['..', '%252E%252E'],
])('keeps the scanned code %s in its place', async (code, segment) => {
  const request = await call('getTicketInfor', [code, 4]);
  expect(addressOf(request)).toBe(`${ROOT}api/go/core/doctor/qrcode/${segment}?conference_id=4`);
});

it('writes lists into the query as each service reads them', async () => {
  const topics = await call('getCareplanTopics', [7, { types: [6, 7] }]);
  expect(new URL(axios.getUri(topics)).searchParams.getAll('types[]')).toEqual(['6', '7']);
  expect(addressOf(await call('getUTDGraphic', [{}]))).toBe(`${ROOT}api/go/uptodate/graphic`);
});

it('sends a form as a form when the caller names no headers', async () => {
  expect((await call('uploadFile', [form])).data).toBe(form);
});
