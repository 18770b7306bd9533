/*
 * Signs in against a fake back end and checks what then lies in the store and in AsyncStorage. The
 * signIn helper asks for a token, opens the session with it and waits until the work that
 * openSession leaves running has reached the second back end. Tests spoil single answers to see
 * which failures prevent a session and which are survived. Store and query cache are shared, so
 * the hooks put them back around the tests.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { waitFor } from '@testing-library/react-native';
import { RequestFactory } from '../api/RequestFactory';
import * as actions from '../store/actions';
import type { Session } from '../store/records';
import { store } from '../store/store';
import { fakeBackEnd, welcoming } from '../testing/fakeBackEnd';
import { pass } from '../testing/pass';
import { queryClient } from '../utils/queryClient';
import { formerWorkspace } from './formerWorkspace';
import { leftBehind } from './leftBehind';
import { workspace as workspaceService } from './services/workspace';
import { openSession, requestToken } from './signIn';

const credentials = { email: 'doctor@zeva.test', password: 'secret-word' };
const refused = { status: 500 };

const session = () => store.getState().authStackReducer;
const workspace = () => store.getState().WorkspaceReducer;

/** Signs in and waits for what goes on behind the opened app. */
const signIn = async (answers: Parameters<typeof fakeBackEnd>[0] = {}) => {
  // An answer given by the test replaces the welcoming one of the same name; the others stay.
  const backEnd = fakeBackEnd({ ...welcoming, ...answers });
  const isSignedIn = await openSession(await requestToken(credentials), credentials);
  // openSession goes to the second back end with or without a session, so this wait also ends
  // where the profile was refused.
  await waitFor(() => expect(backEnd.names()).toContain('userlogin'));
  await new Promise(setImmediate);
  return { ...backEnd, isSignedIn };
};

let warn: jest.SpyInstance;

beforeAll(() => {
  // Rebuilds the request factory at each store change, so it carries the session of that moment.
  store.subscribe(() => {
    globalThis.$rf = new RequestFactory(session().auth_stack, 'http://sandbox/');
  });
});

beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  store.dispatch(actions.setAuthStack(null));
  store.dispatch(actions.setAwsToken(null));
  // Leftovers on purpose: were they null, the tests that expect no workspace or no supplier would
  // pass even if openSession cleared nothing.
  store.dispatch(actions.SetWorkspaceAction(99));
  store.dispatch(actions.setEcomSupplier({ id: 1, org_id: 1, scope: '', scope_id: 1 }));
});

afterEach(async () => {
  // The shop would be asked for once more a second later, in the midst of another test.
  await queryClient.cancelQueries();
  queryClient.clear();
  // The pattern covers the password, the token and the e-mail address, so no test may let one of
  // them slip into a warning.
  const logged = JSON.stringify(warn.mock.calls);
  expect(logged).not.toMatch(/secret|doctor@zeva/);
  warn.mockRestore();
});

it('prepares workspace, session, circles and the second back end', async () => {
  // Catches the workspace in the very store change that first shows a session. The app opens at
  // that moment, so 31 must be there before setAuthStack.
  const workspaceAtOpening = new Promise((resolve) => {
    const stop = store.subscribe(() => {
      if (!session().auth_stack) return;
      stop();
      resolve(workspace().wsID);
    });
  });
  const { isSignedIn, names, sent } = await signIn({
    'ws-services/31': { body: { code: 200, data: { ecomMk: 1 } } },
    'clinics/31': { body: { code: 200, data: { organization: { id: 12 } } } },
    'supplier/12': { body: { id: 5, org_id: 12, scope: 'org', scope_id: 12 } },
  });

  expect(isSignedIn).toBe(true);
  expect(await workspaceAtOpening).toBe(31);
  // The order counts too; requests that welcoming doesn't name are filtered out first.
  expect(names().filter((name) => name in welcoming)).toEqual(Object.keys(welcoming));
  expect(sent[0]).toMatchObject({
    body: { username: credentials.email, password: credentials.password },
    headers: { 'x-api-key': 'application/json' },
  });
  expect(sent[1]?.headers.Authorization).toBe('Bearer secret-token');
  expect(workspace()).toMatchObject({ wsID: 31, org_id: 201 });
  expect(session()).toMatchObject({
    auth_stack: {
      jwtToken: 'secret-token',
      userID: 1001,
      doctorID: 501,
      name: 'Minh Anh',
      avatar: 'a.png',
      phone: '',
      code: 'MA0501',
    },
    conferenceListId: [7, 8],
    aws_token: { accessToken: 'second', refreshToken: 'again' },
  });
  expect(await AsyncStorage.getItem('isBVQ')).toBe('1');
  // openMarket isn't awaited, so the supplier may come after signIn has returned. Workspace 31
  // leads to organization 12, and that to supplier 5.
  await waitFor(() => expect(session().ecom_supplier).toMatchObject({ id: 5 }));
});

// A refused list and an empty one both end with null, because openSession clears the workspace
// before it asks.
it.each([
  ['refused workspaces', { 'doctor/clinics': refused }, { wsID: null, org_id: null }],
  ['no workspace', { 'doctor/clinics': { body: { data: { data: [] } } } }, { wsID: null }],
  ['refused circles', { conference_circle: refused }, { wsID: 31 }],
])('signs in with %s', async (_, answers, expectedWorkspace) => {
  const { isSignedIn } = await signIn(answers);
  expect(isSignedIn).toBe(true);
  expect(workspace()).toMatchObject(expectedWorkspace);
  expect(session()).toMatchObject({
    auth_stack: { userID: 1001 },
    aws_token: { accessToken: 'second' },
    ecom_supplier: null,
  });
});

it('returns to the workspace in which the session expired, until the doctor signs out', async () => {
  const { WorkspaceReducer } = store.getState();
  // The list still offers 31, but returnTo runs after it and puts 32 and 202 in its place.
  await formerWorkspace.keep(1001, { ...WorkspaceReducer, wsID: 32, org_id: 202 });
  await signIn();
  expect(workspace()).toMatchObject({ wsID: 32, org_id: 202 });
  await leftBehind.forget(1001);
  await signIn();
  expect(workspace()).toMatchObject({ wsID: 31, org_id: 201 });
});

it('finds the workspace later that it could not have at once', async () => {
  await signIn({ 'doctor/clinics': refused });
  fakeBackEnd({ ...welcoming, 'ws-services/31': { body: { code: 200, data: {} } } });
  // Asks again because wsID is still empty, and stores 31 because the token is still that of the
  // signed-in doctor.
  await workspaceService.start?.(session().auth_stack as Session);
  expect(workspace()).toMatchObject({ wsID: 31, org_id: 201 });
});

// Both make loadSession throw, one by the status, the other by the missing doctor.
it.each([
  ['a refused profile', refused],
  ['an account without a doctor', { body: { id: 1, username: 'x', conference: [] } }],
])('stores no session for %s', async (_, profile) => {
  const { isSignedIn, names } = await signIn({ 'v2/me': profile });
  expect(isSignedIn).toBe(false);
  expect(session().auth_stack).toBeNull();
  expect(names()).not.toContain('conference_circle');
});

it('signs up once to a second back end that does not know the doctor', async () => {
  const { userlogin } = welcoming;
  const { names } = await signIn({
    userlogin: [{ status: 400 }, userlogin as object],
    usersignup: {},
  });
  // signIn returns after the first userlogin, which was refused, so the token may still be on its
  // way.
  await waitFor(() => expect(session().aws_token).toMatchObject({ accessToken: 'second' }));
  const sent = names().filter((name) => /^user(login|signup)$/.test(name));
  expect(sent).toEqual(['userlogin', 'usersignup', 'userlogin']);
});

it('gives up on a second back end that refuses the sign-up as well', async () => {
  const { names } = await signIn({ userlogin: [{ status: 400 }], usersignup: { status: 409 } });
  await waitFor(() => expect(names()).toContain('usersignup'));
  await new Promise(setImmediate);
  expect(names().filter((name) => name === 'userlogin')).toHaveLength(1);
  expect(session().aws_token).toBeNull();
});

it('keeps nothing for a doctor who has signed out meanwhile', async () => {
  fakeBackEnd(welcoming);
  await openSession(await requestToken(credentials), credentials);
  // From here on isCurrent is false for the work still running, so neither the second token nor a
  // '1' for isBVQ may be written.
  store.dispatch(actions.setAuthStack(null));
  await AsyncStorage.setItem('isBVQ', '0');
  await pass();
  expect(session().aws_token).toBeNull();
  expect(await AsyncStorage.getItem('isBVQ')).toBe('0');
});
