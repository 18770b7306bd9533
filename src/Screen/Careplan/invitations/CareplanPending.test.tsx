/*
 * Runs the list of open invitations against a fake back end and checks what becomes of a card and
 * which message appears after each kind of answer: accepted, refused, lost on the way or sent to
 * an invitation that is gone. The first list is usually given once and a later one by default, so
 * that a reload shows what the server holds afterwards. Cards are found by the patient's name,
 * which is their accessibility label.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { NETWORK_ERROR } from '../../../utils/isNetworkFailure';
import { tell } from '../../../utils/tell';
import CareplanPending from './CareplanPending';

jest.mock('../../../navigation/navigationService', () => ({
  navigate: jest.fn(),
  goBack: jest.fn(),
}));
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Only the first argument of each toast, in the order shown, so the tests can compare the whole
 * sequence.
 */
const toasts = () => jest.mocked(tell).mock.calls.map(([text]) => text);

const DOCTOR = 501;
const JOINED = "You've joined Care Team";
const DECLINED = "You've declined to join the Care Team";
const NOT_JOINED = "Can't accept the invitation. Please try again later";

/**
 * The team's id is the plan's id plus 500, so plan 1 belongs to team 501, the id the answers are
 * expected to carry. The doctor can be overridden to make a row that isn't his.
 */
const invitation = (id: number, name: string, doctor_id = DOCTOR) => ({
  id,
  person: { name },
  diseases_name: 'Gout',
  treatment_summary: 'Colchicine',
  created_at: '2026-03-05T01:00:00Z',
  updated_at: '2026-03-06T01:00:00Z',
  care_team: {
    id: id + 500,
    care_team_doctor: [{ doctor_id, role: 1, invite_message: `Help ${name}` }],
  },
});

/**
 * current_page equals last_page, so the list has no further page to ask for.
 */
const pageOf = (...data: object[]) => envelope({ data, current_page: 1, last_page: 1 });

const card = (name: string) => within(screen.getByLabelText(name));
/**
 * Fires at once and waits for nothing, which lets a test press twice within one act; the callers
 * do the wrapping.
 */
const press = (name: string, button: string) =>
  fireEvent.press(card(name).getByRole('button', { name: button }));

// The online state is shared by the whole module, and one test switches it off. Restoring it here
// works even when that test fails halfway.
afterEach(() => onlineManager.setOnline(true));
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: DOCTOR } as never));
});

it('keeps an invitation whose answer was refused, and sends the next answer once', async () => {
  const getCarePlanList = jest
    .fn()
    .mockResolvedValue(pageOf(invitation(1, 'An'), invitation(2, 'Ba')));
  const acceptCareteam = jest.fn().mockRejectedValueOnce(refusal(500));
  await openScreen(CareplanPending, { getCarePlanList, acceptCareteam });

  await act(async () => press('An', 'Accept'));
  expect(toasts()).toEqual([NOT_JOINED]);

  acceptCareteam.mockResolvedValue({ status: 200, data: { status: 'success' } });
  // Keeps the reload open, so the moments before and after it can be checked apart.
  const read = Promise.withResolvers();
  getCarePlanList.mockReturnValue(read.promise);
  // Both presses happen before React can draw the overlay, so the overlay alone couldn't stop the
  // second one.
  await act(async () => {
    press('An', 'Accept');
    press('An', 'Accept');
  });
  // One call for the refused answer and one for the double press.
  expect(acceptCareteam).toHaveBeenCalledTimes(2);
  expect(acceptCareteam).toHaveBeenLastCalledWith(expect.objectContaining({ care_team_id: 501 }));
  // The card goes as soon as the answer is accepted, while the reload is still open. The toast
  // waits until the plans have been read again.
  expect(screen.queryByLabelText('An')).toBeNull();
  // The plans below don't have the patient yet.
  expect(toasts()).toEqual([NOT_JOINED]);
  await act(async () => read.resolve(pageOf(invitation(2, 'Ba'))));
  expect(toasts()).toEqual([NOT_JOINED, JOINED]);
  expect(card('Ba').getByText('Gout, Colchicine')).toBeOnTheScreen();
  expect(navigate).not.toHaveBeenCalled();
});

it('claims no failure when the reply is lost, and looks what has come of the answer', async () => {
  // Fails for as long as the device is offline, so a reload tried too early can't hide the card.
  // The value queued below serves the first load only.
  const getCarePlanList = jest.fn(async () => {
    if (!onlineManager.isOnline()) throw { message: NETWORK_ERROR };
    return pageOf(invitation(2, 'Ba'));
  });
  getCarePlanList.mockResolvedValueOnce(pageOf(invitation(1, 'An'), invitation(2, 'Ba')));
  // Goes offline and then throws a network error: the request may have arrived, but its reply
  // never did.
  const acceptCareteam = jest.fn().mockImplementation(async () => {
    onlineManager.setOnline(false);
    throw { message: NETWORK_ERROR };
  });
  await openScreen(CareplanPending, { getCarePlanList, acceptCareteam });
  await act(async () => press('An', 'Accept'));
  // An alert and not a toast, as nobody can tell yet whether he has joined. The card therefore
  // stays, with its buttons.
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([
    expect.stringMatching('not clear whether'),
  ]);
  expect(toasts()).toEqual([]);
  expect(card('An').getByRole('button', { name: 'Accept' })).toBeOnTheScreen();

  // Coming back online makes the list load again, and the server's answer without An settles the
  // question.
  await act(async () => onlineManager.setOnline(true));
  expect(screen.queryByLabelText('An')).toBeNull();
  expect(card('Ba').getByText('Gout, Colchicine')).toBeOnTheScreen();
});

it('counts an invitation as declined that is gone: withdrawn, or declined before a lost answer', async () => {
  const getCarePlanList = jest.fn().mockResolvedValue(pageOf());
  getCarePlanList.mockResolvedValueOnce(pageOf(invitation(1, 'An')));
  // A 404 to a decline counts as success, because the outcome is the one he wanted. The same code
  // after accepting is reported as an invitation that no longer exists, in the next test.
  const rejectCareteam = jest.fn().mockRejectedValue(refusal(404));
  await openScreen(CareplanPending, { getCarePlanList, rejectCareteam });
  await act(async () => press('An', 'Reject'));
  expect(rejectCareteam.mock.calls).toEqual([[501]]);
  expect(toasts()).toEqual([DECLINED]);
  expect(screen.getByText('Bạn chưa có lời mời tham gia')).toBeOnTheScreen();
});

it('says that an invitation is gone, rather than to try again', async () => {
  const getCarePlanList = jest.fn().mockResolvedValue(pageOf());
  getCarePlanList.mockResolvedValueOnce(pageOf(invitation(1, 'An')));
  const acceptCareteam = jest.fn().mockRejectedValue(refusal(404));
  await openScreen(CareplanPending, { getCarePlanList, acceptCareteam });
  await act(async () => press('An', 'Accept'));
  expect(toasts()).toEqual(['This invitation no longer exists.']);
});

// A good HTTP status isn't enough: an error in the body, or the status word "error", counts as a
// refusal. A code that isn't known, or an empty body, still counts as joined.
it.each([
  ['an error', { status: 200, data: { error: 'No invitation' } }, NOT_JOINED],
  ['the word for one', { status: 200, data: { status: 'error' } }, NOT_JOINED],
  ['an unknown code', { status: 201, data: { code: 201 } }, JOINED],
  ['nothing', { status: 204, data: '' }, JOINED],
])('an answer that comes back with %s', async (_, reply, said) => {
  const getCarePlanList = async () => pageOf(invitation(1, 'An'));
  await openScreen(CareplanPending, { getCarePlanList, acceptCareteam: async () => reply });
  await act(async () => press('An', 'Accept'));
  expect(toasts()).toEqual([said]);
});

it('says as what this doctor is invited, and opens the invitation', async () => {
  // Ba's row belongs to doctor 502, so neither its role nor its message may show up on this
  // doctor's card.
  const getCarePlanList = async () => pageOf(invitation(1, 'An'), invitation(2, 'Ba', 502));
  await openScreen(CareplanPending, { getCarePlanList });
  expect(screen.queryByText(/Help Ba/)).toBeNull();
  screen.getByText('Your role: Reference Doctor');
  // The press on the text reaches the touchable around it, which opens the invitation by its
  // plan's id.
  fireEvent.press(screen.getByText('Help An'));
  expect(navigate).toHaveBeenCalledWith('CareplanNewDetail', { person_diseases_id: 1 });
});
