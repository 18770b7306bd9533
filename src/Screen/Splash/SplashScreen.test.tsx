/*
 * Runs the splash screen on fake timers against a made-up back end, put in place as the axios
 * adapter. The tests follow the picture, the moment of leaving for the app, and the profile that
 * ends up in the store. Navigation is mocked, so leaving shows as a call of `replace`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import axios from 'axios';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { RequestFactory } from '../../api/RequestFactory';
import { replace } from '../../navigation/navigationService';
import { clearDoctorInfoReducer } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import SplashScreen from './SplashScreen';

// The mock must replace the module that the screen's navigation ends in, as the tests assert on
// this very function.
jest.mock('../../navigation/navigationService', () => ({ replace: jest.fn() }));
jest.mock('../Home/DefaultHome', () => null);
jest.mock('../Home/HomeRuxa', () => null);

const product = require('./logozeva.png');
const partner = require('./logo_RuxaCareSplash.png');

/**
 * Builds a profile from pairs: `[121, 1]` is a membership of organisation 121 that is the default.
 * Ids may be numbers or texts, and the cases use both.
 */
const doctorOf = (...memberships: [org_id: number | string, is_default: 0 | 1][]) => ({
  id: 501,
  org_member: memberships.map(([org_id, is_default]) => ({ org_id, is_default })),
});

const signedOut = null;
const answers = (data: object) => async () => ({ status: 200, data });
const fails = () => Promise.reject(new Error('Network Error'));

/**
 * Moves the fake clock inside `act`, so that promises and state updates due by then are worked off
 * before the next check.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const picture = () => screen.UNSAFE_getByType(Image).props.source;
const stored = () => store.getState().DoctorInfoReducer.doctorInfo;

/**
 * A null back end also makes the session null, which stands for nobody signed in. Each start has
 * its own query client, so no answer is cached from an earlier one.
 */
const start = (backEnd: typeof signedOut | (() => Promise<object>)) => {
  axios.defaults.adapter = backEnd as never;
  const session = backEnd && ({ jwtToken: 'token' } as Session);
  globalThis.$rf = new RequestFactory(session, 'http://sandbox/');
  render(
    <Provider store={store}>
      <QueryClientProvider client={new QueryClient()}>
        <NavigationContainer>
          <SplashScreen />
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
};

beforeEach(() => {
  jest.useFakeTimers();
  // The store is shared by the whole module; a profile left by one test would otherwise count as
  // known in the next.
  store.dispatch(clearDoctorInfoReducer());
});

it.each([
  ['of the partner that is the default', answers(doctorOf([201, 0], ['121', 1])), partner],
  ['of the first organisation without a default', answers(doctorOf([121, 0], [201, 0])), partner],
  ['of the product otherwise', answers(doctorOf([201, 1], [121, 0])), product],
  ['of the product without organisations', answers(doctorOf()), product],
  ['of the product when nobody is signed in', signedOut, product],
  ['of the product without a network', fails, product],
])('shows the picture %s for a second', async (_, backEnd, expected) => {
  start(backEnd);
  // Before any answer the product's picture stands in all cases, even for a partner.
  expect(picture()).toBe(product);
  await pass(10);
  expect(picture()).toBe(expected);

  // 10 + 900 = 910 ms is still short of the second, and another 100 make 1010.
  await pass(900);
  expect(replace).not.toHaveBeenCalled();
  await pass(100);
  expect(replace).toHaveBeenCalledWith('AppStack');
});

it('goes on without a server that takes long, and the profile follows', async () => {
  const doctor = doctorOf([121, 1]);
  start(async () => {
    await new Promise((resolve) => setTimeout(resolve, 30_000));
    return { status: 200, data: doctor };
  });
  // The server needs 30 seconds, so at 5 the app must have opened with no profile stored.
  await pass(5000);
  expect(replace).toHaveBeenCalledWith('AppStack');
  expect(stored()).toEqual({});
  // The request has to outlive the screen: 5 + 25 seconds reach the answer, which is stored
  // although nothing is mounted.
  screen.unmount();
  await pass(25_000);
  expect(stored()).toEqual(doctor);
});

it('keeps the profile, but not what an envelope holds', async () => {
  const doctor = doctorOf([121, 1]);
  // The profile sits one level too deep here, so it must be neither shown nor stored; the bare one
  // afterwards is.
  start(answers({ code: 200, status: 'success', data: doctor }));
  await pass(10);
  expect(picture()).toBe(product);
  expect(stored()).toEqual({});

  start(answers(doctor));
  await pass(10);
  expect(stored()).toEqual(doctor);
});
