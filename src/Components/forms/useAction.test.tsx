/*
 * Tests that an action started by a button runs once for a double tap, and that its outcome is
 * told in words that fit where the doctor is by then. `Reminder` draws nothing: it hands the
 * hook's function, its busy flag and the navigation to module variables, through which
 * `answerAfter` drives it. That helper holds the reply back, so that the doctor can stay or go on
 * before it is settled.
 */
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { openScreen, refusal } from '../../testing/openScreen';
import { tell } from '../../utils/tell';
import { useAction } from './useAction';

jest.mock('../../utils/tell', () => ({ tell: jest.fn(), takeBack: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const send = jest.fn();
let navigation: NavigationProp<Record<string, undefined>>;
let remind: () => Promise<void>;
let isReminding: boolean;

const Reminder = () => {
  navigation = useNavigation();
  [remind, isReminding] = useAction({
    about: () => ({ matter: 'InvoiceScreen.remindPayment', name: 'Hoa' }),
    run: async (news) => {
      await send();
      news.tell('Sent', { at: 'bottom' });
    },
  });
  return null;
};

const stay = () => {};
const goOn = () => navigation.dispatch(StackActions.push('Before'));

/** Presses the button twice; the answer comes once the doctor is wherever `way` leads. */
const answerAfter = async (way: () => void, answer: 'stored' | object) => {
  const reply = Promise.withResolvers<string>();
  send.mockReset().mockReturnValue(reply.promise);
  await openScreen(Reminder, {});
  // `void` keeps `act` from waiting for the two calls, which can't end before `reply` is settled
  // below.
  await act(async () => void Promise.all([remind(), remind()]));
  expect(isReminding).toBe(true);
  await act(async () => way());
  await act(async () => (answer === 'stored' ? reply.resolve(answer) : reply.reject(answer)));
  expect(isReminding).toBe(false);
  expect(send).toHaveBeenCalledTimes(1);
};

const refused = { response: { status: 422, data: { message: 'Paid already.' } } };
const lost = { message: 'Network Error' };

beforeEach(() => changeLanguage('en'));

it.each([
  ['stays', stay, ['Sent', { at: 'bottom' }]],
  ['has gone on', goOn, ['Remind: Hoa', { more: 'Sent' }]],
])('a double tap sends once, and who %s hears that it is done', async (_, way, told) => {
  await answerAfter(way, 'stored');
  expect(jest.mocked(tell).mock.calls).toEqual([told]);
  expect(alert).not.toHaveBeenCalled();
});

it.each([
  ['stays', 'why it was refused', stay, refused, 'Alert', 'Paid already.'],
  ['has gone on', 'why it was refused', goOn, refused, 'Remind: Hoa', 'Paid already.'],
  ['stays', 'of a refusal without a reason', stay, refusal(500), 'Alert', 'went wrong'],
  ['has gone on', 'of a lost connection', goOn, lost, 'Remind: Hoa', 'may not be saved'],
])('who %s hears %s', async (_, _what, way, failure, title, text) => {
  await answerAfter(way, failure);
  const alerts = alert.mock.calls.map(([shown, words]) => `${shown} | ${words}`);
  // The `.` in the pattern doesn't match a line break, so the text has to stand in the first line
  // of the message, as in "Remind: Hoa | Paid already."
  expect(alerts).toEqual([expect.stringMatching(`^${title} .*${text}`)]);
  expect(tell).not.toHaveBeenCalled();
});
