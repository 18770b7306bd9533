/*
 * Tests a sender that remembers a thing whose answer got lost and looks for it before the next
 * try, so that it isn't stored twice. The back end is the array `stored`, whose places count from
 * 1. `open` mounts the hook and gives `type`, which waits for the outcome, and `begin`, which
 * doesn't. A failure like `lost` leaves open whether the thing has arrived, while `refused` rules
 * it out.
 */
import { act, renderHook } from '@testing-library/react-native';
import { drafts } from '../../session/drafts';
import { setAuthStack } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import { askToSendBoth } from './askToSendBoth';
import { useSendOnce } from './useSendOnce';

jest.mock('./askToSendBoth');
const choose = jest.mocked(askToSendBoth);

const lost = { message: NETWORK_ERROR };
const refused = { response: { status: 422 } };

/** A back end that stores texts, and whose answers can be made to fail after the work is done. */
let stored: string[] = [];
const send = jest.fn(async (text: string, _since: Date) => stored.push(text));
/**
 * A text that isn't there gives -1 + 1 = 0, which `||` turns into undefined; the first text gives
 * place 1.
 */
const find = jest.fn(async (text: string) => stored.indexOf(text) + 1 || undefined);
const edit = jest.fn(async (place: number, text: string) => {
  stored[place - 1] = text;
});
/**
 * Empties the place instead of removing it, so that later places stay right. The 404 that follows
 * must not keep the second text from being sent.
 */
const withdraw = jest.fn(async (place: number) => {
  stored[place - 1] = '';
  // He had taken it back already, and only the answer was lost.
  throw { response: { status: 404 } };
});
const loseAnswer = (text: string) =>
  send.mockImplementationOnce(async () => {
    stored.push(text);
    throw lost;
  });

type Options = Partial<Parameters<typeof useSendOnce<string, number>>[0]>;

const open = (options: Options = { edit }) => {
  const { result, unmount } = renderHook(() =>
    useSendOnce<string, number>({ draft: 'form', send, find, ...options }),
  );
  const begin = (text: string) => act(async () => void result.current(text).catch(() => {}));
  const type = async (text: string) => {
    let outcome = Promise.resolve(0);
    await act(async () => {
      outcome = result.current(text);
      // The failure is swallowed here so that `act` ends normally; the caller still gets it from
      // the returned promise.
      await outcome.catch(() => {});
    });
    return outcome;
  };
  return { begin, type, unmount };
};

beforeEach(() => {
  stored = [];
  drafts.forget();
  store.dispatch(setAuthStack({ jwtToken: 'good', userID: 1 } as Session));
});

it.each([
  ['was lost', lost, true],
  ['came too late', { message: 'timeout of 60000ms exceeded' }, true],
  ['was a gateway’s', { response: { status: 504 } }, true],
  ['was a refusal', refused, false],
])('looks for the thing only if it may have arrived: the answer %s', async (_, failure, looks) => {
  const { type } = open();
  send.mockRejectedValueOnce(failure);
  await expect(type('a')).rejects.toBe(failure);
  await type('a');
  expect(find).toHaveBeenCalledTimes(looks ? 1 : 0);
  expect(stored).toEqual(['a']);
  // It keeps the time at which the doctor sent it first.
  expect(send.mock.calls[1]?.[1] === send.mock.calls[0]?.[1]).toBe(looks);
  // The thing before was stored and answered, so the same text is now a new thing and is stored a
  // second time.
  await type('a');
  expect(stored).toEqual(['a', 'a']);
});

it('changes what has arrived, and sends nothing while nobody can tell whether it has', async () => {
  const { type } = open();
  loseAnswer('named');
  await expect(type('named')).rejects.toBe(lost);
  // The search itself fails, so 'named' may or may not be there, and sending 'anonymous' now could
  // leave both.
  find.mockRejectedValueOnce(lost);
  await expect(type('anonymous')).rejects.toBe(lost);
  expect(stored).toEqual(['named']);

  // The edit works but its answer is lost. 'named' can no longer be found, so the sender has to
  // look for 'anonymous' as well.
  edit.mockImplementationOnce(async () => {
    stored = ['anonymous'];
    throw lost;
  });
  await expect(type('anonymous')).rejects.toBe(lost);
  await type('named after all');
  expect(stored).toEqual(['named after all']);
  expect(choose).not.toHaveBeenCalled();
  await type('next');
  expect(stored).toEqual(['named after all', 'next']);
});

it.each<[string, Options, 'replace' | 'keep' | 'both', string[]]>([
  ['can’t be changed, and is enough', {}, 'keep', ['first']],
  ['can’t be changed, and isn’t enough', {}, 'both', ['first', 'second']],
  ['can’t be changed like this', { edit, canEdit: () => false }, 'keep', ['first']],
  ['can only be taken back', { edit, canEdit: () => false, withdraw }, 'replace', ['', 'second']],
  ['is one of many, and gives way', { edit, isForMany: true }, 'replace', ['second']],
  ['is one of many, and stays', { edit, isForMany: true }, 'both', ['first', 'second']],
])('asks when the first one %s', async (_, options, answer, left) => {
  const { type } = open(options);
  loseAnswer('first');
  await expect(type('first')).rejects.toBe(lost);
  choose.mockResolvedValueOnce(answer);
  await type('second');
  // An `edit` that `canEdit` rules out isn't enough to offer replacing; the first thing must be
  // one of many or able to be taken back.
  const canReplace = !!options.isForMany || !!options.withdraw;
  expect(choose).toHaveBeenCalledWith({ first: 'first', canReplace, canAdd: true });
  expect(stored).toEqual(left);
});

it('remembers over an expired session, and no longer than the doctor stays', async () => {
  const expired = open();
  let answer = () => {};
  send.mockImplementationOnce(async (text) => {
    const place = stored.push(text);
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return place;
  });
  await expired.begin('a');
  store.dispatch(setAuthStack(null));
  expired.unmount();
  answer();
  store.dispatch(setAuthStack({ jwtToken: 'new', userID: 1 } as Session));
  const again = open();
  await again.type('b');
  // 'a' was stored, but its answer came after the session had ended. Still remembered, it is
  // changed into 'b' rather than joined by it.
  expect(stored).toEqual(['b']);

  loseAnswer('c');
  await expect(again.type('c')).rejects.toBe(lost);
  // Left while the session is still valid, the form forgets the lost 'c', so 'd' is sent beside it
  // without a question.
  again.unmount();
  await open().type('d');
  expect(stored).toEqual(['b', 'c', 'd']);
});
