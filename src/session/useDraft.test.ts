import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setAuthStack } from '../store/actions';
import type { Session } from '../store/records';
import { store } from '../store/store';
import { pass } from '../testing/pass';
import { drafts } from './drafts';
import { leftBehind } from './leftBehind';
import { useDraft } from './useDraft';

const signIn = (userID: number) => {
  store.dispatch(setAuthStack({ jwtToken: `of ${userID}`, userID } as Session));
  drafts.belongTo(userID);
};
const open = (key = 'advice of 7001') => renderHook(() => useDraft(key, 'empty'));
type Form = ReturnType<typeof open>;
const text = ({ result }: Form) => result.current[0];
const write = ({ result }: Form, words: string) => act(() => result.current[1](words));

/** A session that expires, and the sign-in screen, at which the app may end */
const expire = async () => {
  await drafts.store();
  store.dispatch(setAuthStack(null));
};

beforeEach(async () => {
  drafts.forget();
  await leftBehind.forget(1001);
  signIn(1001);
});

test('an expired session keeps what its doctor was writing, for him alone', () => {
  const form = open();
  write(form, 'Uống nhiều nước');
  store.dispatch(setAuthStack(null));
  form.unmount();

  signIn(1001);
  expect(text(open('advice of 7002'))).toBe('empty');
  const again = open();
  expect(text(again)).toBe('Uống nhiều nước');
  store.dispatch(setAuthStack(null));
  again.unmount();

  signIn(1003);
  expect(text(open())).toBe('empty');
});

test('a form that was left, or emptied, starts anew', () => {
  const left = open();
  write(left, 'Đã gửi');
  left.unmount();
  const emptied = open();
  expect(text(emptied)).toBe('empty');
  write(emptied, 'Nhầm');
  write(emptied, 'empty');
  store.dispatch(setAuthStack(null));
  emptied.unmount();
  signIn(1001);
  expect(text(open())).toBe('empty');
});

test.each([
  ['had stored it', () => drafts.store()],
  ['was storing it', () => void drafts.store()],
])(
  'what was sent from a form that stays open doesn’t come back where the phone %s',
  async (_, hide) => {
    const form = open();
    write(form, 'Đã gửi');
    await hide();
    write(form, 'empty');
    await pass();
    store.dispatch(setAuthStack(null));
    form.unmount();

    signIn(1003);
    signIn(1001);
    await pass();
    expect(text(open())).toBe('empty');
  },
);

test('what was being written is there again after other doctors, until it is sent', async () => {
  const written = { day: new Date(2026, 4, 1), note: undefined, doses: [1, undefined] };
  const openDay = () => renderHook(() => useDraft<object>('day of 7001', {}));
  const form = openDay();
  act(() => form.result.current[1](written));
  await expire();
  form.unmount();

  signIn(1003);
  await pass();
  const other = openDay();
  expect(other.result.current[0]).toEqual({});
  await expire();
  other.unmount();

  signIn(1001);
  // He may be quicker than the storage.
  const again = openDay();
  await waitFor(() => expect(again.result.current[0]).toStrictEqual(written));
  again.unmount();

  await pass();
  signIn(1003);
  signIn(1001);
  await pass();
  expect(openDay().result.current[0]).toEqual({});
});

test('what is being sent from a form that was left is there if the app ends before the answer', async () => {
  const form = open();
  write(form, 'Ngừng heparin');
  const answer = Promise.withResolvers<void>();
  const sent = drafts.whileSending(drafts.of('advice of 7001'), () => answer.promise);
  await drafts.store();
  form.unmount();
  await drafts.store();
  await pass();
  // As after a restart: all is read anew.
  signIn(1003);
  signIn(1001);
  await pass();
  expect(text(open())).toBe('Ngừng heparin');
  answer.resolve();
  await sent;
});
