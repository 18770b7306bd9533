/*
 * Fills in the password form as a user would and watches the alerts, the requests and the route.
 * Each test starts from a freshly opened screen, so the form remembers nothing from the one
 * before. Requests to the main back end go through the changePassword mock, while the trial
 * sign-in and the second back end go through axios.post. An open route of 'Before' means that the
 * form has closed, 'Screen' that it is still there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import axios from 'axios';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { setSendBirdToken } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import ChangePassword from './ChangePassword';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Only the messages, which Alert.alert takes as its second argument.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

const changePassword = jest.fn();
const getMeNonMobile = async () => ({ status: 200, data: { username: 'anh@zeva.test' } });
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The repeated password defaults to the new one, and its row is edited last, which decides where a
 * mistake is shown.
 */
const fill = (current: string, next: string, again = next) => {
  type('Current password', current);
  type('New Password', next);
  type('Re-enter new password', again);
};
/**
 * Wrapped in an async act, so that the promises started by the press can settle before the test
 * looks.
 */
const update = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: 'Update' })));

let screens: Awaited<ReturnType<typeof openScreen>>;

beforeEach(async () => {
  await changeLanguage('en');
  screens = await openScreen(ChangePassword, { changePassword, getMeNonMobile });
});

it('tells of a mistake under the row edited last, and sends nothing while the rows differ', async () => {
  type('Current password', 'short');
  expect(screen.getByText('Your password must have 6-12 characters')).toBeOnTheScreen();
  await update();
  // Two rows are still empty, so the button is disabled and the press does nothing.
  expect(alerts()).toEqual([]);

  fill('short', 'secret', 'secreT');
  // 'short' still has five characters, but its message is gone because another row was edited
  // since.
  expect(screen.queryByText('Your password must have 6-12 characters')).toBeNull();
  expect(screen.getByText("Passwords don't match")).toBeOnTheScreen();
  await update();
  expect(alerts()).toEqual(["Passwords don't match."]);
  expect(changePassword).not.toHaveBeenCalled();
});

// Each row pairs a failure with the alerts it should cause. The first has errors for both fields,
// and the current password is the one blamed.
it.each([
  [refusal(422, { old_password: ['x'], password: ['y'] }), ['Current password is incorrect!']],
  [refusal(422, { password: ['y'] }), ['Your password must have 6-12 characters']],
  [refusal(422, {}), ['Something went wrong. Please try again later']],
  // The request layer has told of it already.
  [{ message: 'Network Error' }, []],
])('blames what the server blames: %j', async (failure, expected) => {
  changePassword.mockRejectedValueOnce(failure);
  fill('secret', 'newest');
  await update();
  expect(alerts()).toEqual(expected);
  expect(screens.openRoute()).toBe('Screen');
  expect(screen.getByLabelText('New Password').props.value).toBe('newest');
});

it('is left without a question', async () => {
  fill('secret', 'newest');
  await screens.goBack();
  expect(alerts()).toEqual([]);
  expect(screens.openRoute()).toBe('Before');
});

it('closes once the password is changed', async () => {
  changePassword.mockResolvedValueOnce(envelope(null));
  const tokens = { accessToken: 'a', refreshToken: 'r' };
  const post = jest.spyOn(axios, 'post').mockResolvedValue({ data: { code: 200, data: tokens } });
  // A token is put in place first; otherwise finding null at the end would prove nothing.
  store.dispatch(setSendBirdToken({ sendBirdToken: 'former', sendBirdTokenExpiresAt: 1 }));
  fill('secret', 'newest');
  await update();
  expect(alerts()).toEqual([]);
  expect(screens.openRoute()).toBe('Before');
  expect(changePassword).toHaveBeenCalledWith({
    old_password: 'secret',
    password: 'newest',
    password_confirmation: 'newest',
  });
  // It has ended what the former one had opened in the hospitals' chat and on the second back end.
  expect(store.getState().authStackReducer.sendBirdToken).toBeNull();
  expect(post).toHaveBeenCalledWith(
    expect.stringMatching(/userlogin$/),
    { email: 'anh@zeva.test', password: 'newest' },
    expect.anything(),
  );
});

// In both cases the first attempt changes the password but loses the answer, and the user then
// types the old one again. With 'newest' the second attempt needs no change at all. With 'better'
// it has to send 'newest' as the current password, since 'secret' is no longer valid.
it.each([['newest'], ['better']])(
  'knows that the password is changed when only the answer was lost: next %s',
  async (next) => {
    // The password the pretended server holds. Both mocks below use it, so a sign-in succeeds only
    // with what the last change has set.
    let password = 'secret';
    changePassword.mockReset().mockImplementation(async (passwords) => {
      if (passwords.old_password !== password) throw refusal(422, { old_password: ['x'] });
      password = passwords.password;
      // Thrown after the assignment: the change has taken place, and just the answer is lost.
      if (password === 'newest') throw { message: 'Network Error' };
      return envelope(null);
    });
    jest.spyOn(axios, 'post').mockImplementation(async (_, login) => {
      if ((login as { password: string }).password !== password) throw refusal(400);
      return { data: { data: { access_token: 'token' } } };
    });
    fill('secret', 'newest');
    await update();
    fill('secret', next);
    await update();
    expect(alerts()).toEqual([]);
    expect(screens.openRoute()).toBe('Before');
    expect(password).toBe(next);
  },
);

it('sends one request: the present password as it was typed, the new one without a copied blank', async () => {
  changePassword.mockReset().mockResolvedValue(envelope(null));
  const post = jest.spyOn(axios, 'post').mockResolvedValue({ data: {} });
  fill('secret ', 'newest ');
  await update();
  expect(changePassword.mock.calls).toEqual([
    [{ old_password: 'secret ', password: 'newest', password_confirmation: 'newest' }],
  ]);
  // With no unanswered change there is nothing to try out, so no sign-in is attempted. Other calls
  // of post are allowed, as the second back end is opened through it too.
  expect(post).not.toHaveBeenCalledWith(expect.stringMatching(/auth\/login$/), expect.anything());
});
