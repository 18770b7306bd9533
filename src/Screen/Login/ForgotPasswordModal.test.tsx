/*
 * Drives the modal through its visible labels, with a fake back end and fake timers in place of
 * the network and the clock. Each test starts with the modal already open, enters an address,
 * presses Send and looks at the requests, the alerts or the buttons. Covered are addresses refused
 * before sending, the wait before a second message, refusals after which Send works at once, and a
 * fresh start on reopening.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert, Button } from 'react-native';
import en from '../../i18n/en.json';
import { changeLanguage } from '../../i18n/i18n';
import { fakeBackEnd } from '../../testing/fakeBackEnd';
import { ForgotPasswordModal } from './ForgotPasswordModal';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const alerts = () => alert.mock.calls.map(([title, text]) => `${title} ${text}`);

/** Holds what the sign-in screen holds for the modal. */
const Opener = () => {
  const [email, setEmail] = useState('');
  const [isOpen, setOpen] = useState(false);
  const open = () => {
    setEmail('');
    setOpen(true);
  };
  return (
    <>
      <Button title="Open" onPress={open} />
      <ForgotPasswordModal
        email={email}
        visible={isOpen}
        onClose={() => setOpen(false)}
        onChangeEmail={setEmail}
      />
    </>
  );
};

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));
const type = (email: string) => fireEvent.changeText(screen.getByLabelText('Email'), email);
/**
 * Each second gets an act of its own, so that React renders and runs effects between ticks; a
 * countdown that sets its next timer in an effect would not advance through one long jump.
 */
const pass = (seconds: number) => {
  for (let second = 0; second < seconds; second += 1) act(() => jest.advanceTimersByTime(1000));
};

beforeEach(async () => {
  await changeLanguage('en');
  jest.useFakeTimers();
  render(<Opener />);
  press('Open');
});

it.each([
  ['', 'Remind Enter valid email.'],
  ['doctor@zeva', 'Remind Invalid email.'],
])('sends nothing to "%s"', (email, text) => {
  const { sent } = fakeBackEnd({ 'forget-pass': {} });
  type(email);
  press('Send');
  expect(alerts()).toEqual([text]);
  expect(sent).toEqual([]);
});

// The second press finds Send disabled, so one request leaves, with the trailing blank cut and the
// capital kept. After 29 of 30 seconds the line shows 1 and a press on it does nothing; the 30th
// second frees it.
it('offers to send again after 30 seconds, and once at a time', async () => {
  const { sent } = fakeBackEnd({ 'forget-pass': {} });
  type('Doctor@zeva.test ');
  press('Send');
  press('Send');
  await waitFor(() =>
    expect(sent.map(({ body }) => body)).toEqual([{ email: 'Doctor@zeva.test' }]),
  );

  expect(button(/resend code \( 30 secs \)/)).toBeDisabled();
  pass(29);
  press(/resend code \( 1 secs \)/);
  pass(1);
  expect(sent).toHaveLength(1);

  press(/^resend code$/);
  await waitFor(() => expect(sent).toHaveLength(2));
  expect(button(/resend code \( 30 secs \)/)).toBeDisabled();
});

// A refusal frees the form: no countdown remains and Send is enabled. A body with status 'error'
// counts as a refusal even under HTTP 200, and of several texts for a field the first is shown.
it.each([
  [{ status: 422, body: { errors: { email: ['Unknown', 'x'] } } }, 'Error!!! - Unknown'],
  [
    { status: 400, body: { status: 414, message: { email: ['Locked'], x: ['y'] } } },
    'Error!!! Locked',
  ],
  [{ status: 404, body: { message: 'No such doctor' } }, 'Error!!! No such doctor'],
  [{ status: 429, body: { message: 'Wait 15 minutes' } }, 'Error!!! Wait 15 minutes'],
  [
    { status: 200, body: { status: 'error', message: 'No such doctor' } },
    'Error!!! No such doctor',
  ],
  ['no network' as const, `Error!!! ${en.utils.alertConnection}`],
])('can be sent again at once after %j', async (answer, text) => {
  fakeBackEnd({ 'forget-pass': answer });
  type('doctor@zeva.test');
  press('Send');
  await waitFor(() => expect(alerts()).toEqual([text]));
  expect(button('Send')).toBeEnabled();
  expect(screen.queryByText(/resend/)).toBeNull();
});

it('opens empty after it was closed', () => {
  fakeBackEnd({ 'forget-pass': {} });
  type('doctor@zeva.test');
  press('Send');
  press('Close');
  press('Open');
  expect(screen.getByLabelText('Email').props.value).toBe('');
  expect(button('Send')).toBeEnabled();
  expect(screen.queryByText(/resend/)).toBeNull();
});
