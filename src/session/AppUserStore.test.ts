/*
 * Tests the user store against the real Redux store, with only the request for the profile faked.
 * The store is shared by all tests here, so each begins with an emptied profile and a fresh
 * sign-in.
 */
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setAuthStack } from '../store/actions';
import type { Session } from '../store/records';
import { store } from '../store/store';
import { AppUserStore, useAppUserStore } from './AppUserStore';

const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(Provider, { store, children });

const getMe = jest.fn();
const signIn = () => {
  store.dispatch(setAuthStack({ jwtToken: 'secret' } as Session));
  // Set again before each test, because one of them replaces `$rf` by one without endpoints.
  globalThis.$rf = { getRequest: () => ({ getMe }) } as never;
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  AppUserStore.clear();
  signIn();
});

test('observers follow the profile and what is computed from it', async () => {
  const silver = { member_package: { code: 'SILVER' } };
  getMe.mockResolvedValue({ status: 200, data: { id: 501, user_packages: [silver] } });
  const { result } = renderHook(() => useAppUserStore(({ isSilverMember }) => isSilverMember), {
    wrapper,
  });
  expect(result.current).toBe(false);
  await act(() => AppUserStore.getUserData());
  expect(result.current).toBe(true);
  // With no package left, `memberShipInfo` falls back to null, and the two flags computed from it
  // turn false.
  act(() => AppUserStore.update('info', { user_packages: [] }));
  expect(result.current).toBe(false);
  expect(AppUserStore).toMatchObject({ isMemberShip: false, memberShipInfo: null });
});

test('a failed load keeps the profile and still goes on', async () => {
  AppUserStore.update('info', { id: 501 });
  getMe.mockRejectedValue(new Error('Network Error'));
  const done = jest.fn();
  await AppUserStore.getUserData(done);
  // The second way to fail: there are no endpoints to ask. `done` must have run once for each of
  // the two loads.
  globalThis.$rf = { getRequest: () => undefined } as never;
  await AppUserStore.getUserData(done);
  expect(done).toHaveBeenCalledTimes(2);
  expect(AppUserStore).toMatchObject({ info: { id: 501 }, isLoadingGetInfo: false });
});

test('a profile that arrives after the sign-out is nobody’s', async () => {
  // Signing out inside the request changes the token between question and answer, so `getUserData`
  // must drop the profile, and `info` stays as `clear` left it.
  getMe.mockImplementation(async () => {
    store.dispatch(setAuthStack(null));
    return { status: 200, data: { id: 501 } };
  });
  await AppUserStore.getUserData();
  expect(AppUserStore.info).toEqual({});
});
