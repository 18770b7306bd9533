/*
 * Renders the sign-in screen inside a navigator and checks what a doctor sees and what the fake
 * back end receives. The tests cover the consent, refusals, a lost network, double submits, a
 * password with a stray blank, the choice of language and the switch of servers. They share one
 * store, so servers and language are set again before each test, and the tests that store a
 * session clear it when done.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import Toast from 'react-native-toast-message';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { changeLanguage } from '../../i18n/i18n';
import { switchServers } from '../../session/switchServers';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { fakeBackEnd, welcoming } from '../../testing/fakeBackEnd';
import { settings } from '../../utils/settings';
import LoginScreen from './LoginScreen';

const Stack = createNativeStackNavigator();

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const alerts = () => alert.mock.calls.map(([title, text]) => `${title} ${text}`);
const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
jest.spyOn(console, 'warn').mockImplementation(() => {});

const email = () => screen.getByLabelText('Email');
const password = () => screen.getByLabelText('Password');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

const open = async () => {
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="LoginScreen" component={LoginScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByLabelText('Email');
};

/**
 * Pressing the checkbox toggles it, so a second call within a test would take the consent back; a
 * retry presses Log in alone.
 */
const signIn = (typed = 'wrong') => {
  fireEvent.changeText(email(), 'doctor@zeva.test');
  fireEvent.changeText(password(), typed);
  fireEvent.press(screen.getByRole('checkbox'));
  press('Log in');
};

// The servers go back to production first, since two of the tests below leave the store pointing
// at development.
beforeEach(async () => {
  switchServers(settings.production);
  await changeLanguage('en');
  await open();
});

it('says so where the build knows no server', () => {
  expect(screen.getByRole('alert')).toHaveTextContent(/EXPO_PUBLIC_SERVER/);
});

// The consent is checked before anything is cleared, so the typed password is still there after
// the alert.
it('asks to accept the terms before anything is sent', () => {
  const { sent } = fakeBackEnd(welcoming);
  fireEvent.changeText(email(), 'doctor@zeva.test');
  fireEvent.changeText(password(), 'right');
  press('Log in');

  expect(alerts()).toEqual(["Alert Please agree with ZEVA's Terms and Conditions to continue"]);
  expect(sent).toEqual([]);
  expect(password().props.value).toBe('right');
});

// In the first row 414 is the status inside the body, while HTTP says 400; 422, 429 and the 500s
// are HTTP statuses. A plain message such as invalid_grant isn't shown but replaced by the app's
// own words.
it.each([
  [
    'the first text of the first field for status 414',
    { status: 400, body: { status: 414, message: { username: ['Locked', 'x'], email: ['y'] } } },
    'Locked',
  ],
  [
    'a line for each field for 422',
    { status: 422, body: { errors: { username: ['No e-mail'], password: ['Too short', 'x'] } } },
    '- No e-mail\n- Too short',
  ],
  [
    'its own words for any other message',
    { status: 400, body: { message: 'invalid_grant' } },
    'Please check your email and password!',
  ],
  [
    'the same for a refusal without a message',
    { status: 401, body: { error: 'Unauthorized' } },
    'Please check your email and password!',
  ],
  [
    'a fault of the server',
    { status: 502, body: '<html>' },
    'Server error, please try again later',
  ],
  [
    'a fault with a message',
    { status: 500, body: { message: 'Server Error' } },
    'Server error, please try again later',
  ],
  [
    'too many tries',
    { status: 429, body: { message: 'Too Many Attempts.' } },
    'Too many tries. Please wait a few minutes and try again, or get a new password by “Forgot password?”.',
  ],
])('tells of a refusal: %s', async (_, answer, text) => {
  fakeBackEnd({ 'auth/login': answer });
  signIn();
  await waitFor(() => expect(alerts()).toEqual([`Error!!! ${text}`]));
  // The alert is raised before the new state is rendered, so the emptied field needs a wait of its
  // own.
  await waitFor(() => expect(password().props.value).toBe(''));
  expect(email().props.value).toBe('doctor@zeva.test');
  expect(screen.UNSAFE_queryByType(LoadingOverlay)).toBeNull();
});

// A failure without a reply gives no refusal text, so the screen shows the toast in place of an
// alert. The second try takes the old toast away before it sends.
it('keeps the address when there is no network', async () => {
  fakeBackEnd({ 'auth/login': 'no network' });
  signIn();
  await waitFor(() => expect(toast).toHaveBeenCalledTimes(1));
  expect(alert).not.toHaveBeenCalled();
  expect(email().props.value).toBe('doctor@zeva.test');
  await waitFor(() => expect(password().props.value).toBe(''));

  const hide = jest.spyOn(Toast, 'hide').mockImplementation(() => {});
  press('Log in');
  expect(hide).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(toast).toHaveBeenCalledTimes(2));
});

// The keyboard's submit arrives while the first sign-in is still running; useOneAtATime drops it,
// so auth/login is called once.
it('covers the form until the session is stored, and sends once', async () => {
  const { names } = fakeBackEnd(welcoming);
  signIn();
  expect(screen.UNSAFE_getByType(LoadingOverlay)).toBeTruthy();
  fireEvent(password(), 'submitEditing');
  await waitFor(() => expect(store.getState().authStackReducer.auth_stack).toBeTruthy());
  expect(names().filter((name) => name === 'auth/login')).toHaveLength(1);
  await act(async () => store.dispatch(setAuthStack(null)));
});

// The first reply refuses 'right ' and the second accepts 'right', which shows the retry without
// the blank. The third password comes from a later request, which must carry the accepted form and
// not the typed one. Requests without a password add nothing to the list.
it('takes a password that was copied from a message with a blank at its end', async () => {
  const refused = { status: 400, body: { message: 'invalid_grant' } };
  const login = [refused, { body: { data: { access_token: 'secret-token' } } }];
  const { sent, names } = fakeBackEnd({ ...welcoming, 'auth/login': login });
  signIn('right ');
  await waitFor(() => expect(names()).toContain('userlogin'));
  expect(alerts()).toEqual([]);
  const passwords = sent.flatMap(({ body }) => (body as { password?: string })?.password ?? []);
  expect(passwords).toEqual(['right ', 'right', 'right']);
  await act(async () => store.dispatch(setAuthStack(null)));
});

// The login itself succeeded, so both fields were emptied before the session was opened; the
// address is therefore gone although the sign-in failed.
it('says so when the profile cannot be had', async () => {
  fakeBackEnd({ ...welcoming, 'v2/me': { status: 500 } });
  signIn();
  await waitFor(() =>
    expect(alerts()).toEqual(['Alert Something went wrong. Please try again later']),
  );
  expect(email().props.value).toBe('');
});

it('shows and hides the password', () => {
  expect(password().props.secureTextEntry).toBe(true);
  press('Show password');
  expect(password().props.secureTextEntry).toBe(false);
  press('Hide password');
  expect(password().props.secureTextEntry).toBe(true);
});

it('speaks the chosen language at once', async () => {
  press('Choose language: English');
  fireEvent.press(screen.getByRole('radio', { name: 'Français' }));
  expect(await screen.findByRole('button', { name: 'Se connecter' })).toBeOnTheScreen();
  expect(screen.queryByRole('radio')).toBeNull();
});

// Five taps raise nothing; the sixth and the seventh each raise an alert. By then the store holds
// the development addresses and key, while awsURL stays that of production.
it('goes to the development servers from the sixth tap on the version', async () => {
  const version = screen.getByText(/^v/);
  for (let tap = 1; tap <= 5; tap += 1) fireEvent.press(version);
  expect(alert).not.toHaveBeenCalled();

  fireEvent.press(version);
  fireEvent.press(version);
  expect(alert).toHaveBeenCalledTimes(2);
  expect(store.getState().APIReducer).toEqual({
    baseURL: settings.development.baseURL,
    echoURL: settings.development.echoURL,
    AMPKey: settings.development.AMPKey,
    awsURL: settings.production.awsURL,
  });
});

// The list of names shows that auth/login is the sole request sent, and the failed try leaves the
// development address in force.
it('signs in on the development servers without a question', async () => {
  const { names } = fakeBackEnd({ 'auth/login': 'no network' });
  switchServers(settings.development);
  signIn();
  await waitFor(() => expect(toast).toHaveBeenCalledTimes(1));
  expect(names()).toEqual(['auth/login']);
  expect(alert).not.toHaveBeenCalled();
  expect(store.getState().APIReducer.baseURL).toBe(settings.development.baseURL);
});
