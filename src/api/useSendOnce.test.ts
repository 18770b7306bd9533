/*
 * Checks that `useSendOnce` looks for a thing before sending it again if its answer may have got
 * lost, and that `isStoredSince` copes with a phone whose clock is wrong. `send` and `find` are
 * mocks, and the number of their calls shows which way was taken.
 */
import { renderHook } from '@testing-library/react-native';
import { NETWORK_ERROR } from '../utils/isNetworkFailure';
import { serverClock } from './serverClock';
import { isStoredSince, useSendOnce } from './useSendOnce';

const lost = { message: NETWORK_ERROR };
const send = jest.fn();
const find = jest.fn();
/**
 * The hook remembers unanswered things in its own state. Calls of one `sendOnce` therefore share
 * that memory, and another `open` starts without it.
 */
const open = () => renderHook(() => useSendOnce<string, string>({ send, find })).result.current;

beforeEach(() => {
  jest.resetAllMocks();
  send.mockResolvedValue('sent');
});

// A failure without a response counts like a status of 500, so the first two may have arrived. 422
// is below 500: the server has refused, and the thing is simply sent again.
it.each([
  ['was lost', lost, true],
  ['came too late', { message: 'timeout of 60000ms exceeded' }, true],
  ['was a gateway’s', { response: { status: 504 } }, true],
  ['was a refusal', { response: { status: 422 } }, false],
])('looks for the thing only if it may have arrived: the answer %s', async (_, failure, looks) => {
  const sendOnce = open();
  send.mockRejectedValueOnce(failure);
  await expect(sendOnce('a')).rejects.toBe(failure);
  expect(find).not.toHaveBeenCalled();
  find.mockResolvedValue('found');
  expect(await sendOnce('a')).toBe(looks ? 'found' : 'sent');
  expect(send).toHaveBeenCalledTimes(looks ? 1 : 2);
});

it('sends nothing blindly, and what is new at once', async () => {
  const sendOnce = open();
  send.mockRejectedValueOnce(lost);
  await expect(sendOnce('a')).rejects.toBe(lost);
  // If even the search fails, nobody knows whether 'a' is there, so it isn't sent and stays
  // unanswered.
  find.mockRejectedValueOnce(lost);
  await expect(sendOnce('a')).rejects.toBe(lost);
  expect(send).toHaveBeenCalledTimes(1);

  expect(await sendOnce('b')).toBe('sent');
  expect(find).toHaveBeenCalledTimes(1);

  find.mockResolvedValueOnce(undefined);
  expect(await sendOnce('a')).toBe('sent');
  // It keeps the time at which the doctor sent it first.
  expect(send.mock.calls[2]?.[1]).toBe(send.mock.calls[0]?.[1]);
  // The answer to the last sending has cleared the memory, so the same words now count as a new
  // thing and `find` isn't asked.
  expect(await sendOnce('a')).toBe('sent');
  expect(find).toHaveBeenCalledTimes(2);
});

it.each([0, 10, -10])('recognises a thing on a phone that is %i minutes ahead', (minutes) => {
  const since = new Date();
  // With 10, something stored a second after `since` bears a time 9 minutes and 59 seconds before
  // it.
  const atServer = (seconds: number) =>
    new Date(since.getTime() - minutes * 60_000 + seconds * 1000);
  serverClock.hear({ headers: { date: atServer(0).toUTCString() } });
  expect(isStoredSince(atServer(1).toISOString(), since)).toBe(true);
  expect(isStoredSince(atServer(-30).toISOString(), since)).toBe(false);
  // An answer without a date must not undo what is known of the clock. The case of -10 would show
  // it: 30 seconds too old is still 9.5 minutes after `since` there.
  serverClock.hear({ headers: {} });
  expect(isStoredSince(atServer(-30).toISOString(), since)).toBe(false);
});
