import { act, renderHook } from '@testing-library/react-native';
import { setAuthStack } from '../store/actions';
import type { Session } from '../store/records';
import { store } from '../store/store';
import { drafts } from './drafts';
import { useDraft } from './useDraft';

const signIn = (userID: number) => {
  store.dispatch(setAuthStack({ jwtToken: `of ${userID}`, userID } as Session));
  drafts.belongTo(userID);
};
const open = (key = 'advice of 7001') => renderHook(() => useDraft(key, 'empty'));
type Form = ReturnType<typeof open>;
const text = ({ result }: Form) => result.current[0];
const write = ({ result }: Form, words: string) => act(() => result.current[1](words));

beforeEach(() => {
  drafts.forget();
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
