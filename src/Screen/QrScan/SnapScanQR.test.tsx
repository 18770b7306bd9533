/*
 * Shows codes to the scanner screen through a fake camera and checks what the doctor is told and
 * where he is taken. `look` sends readings while it moves a clock that the tests own, so scanning
 * for ten seconds takes no real time. Alerts, toasts and the navigation service are mocks, and
 * their recorded calls are what the tests compare. The code behind the screen remembers an unclear
 * patient and the plans asked for at module level, across tests, so the ids used here matter.
 */
import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { replace } from '../../navigation/navigationService';
import { showCode } from '../../testing/fakeCamera';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { tell } from '../../utils/tell';
import SnapScanQR from './SnapScanQR';

jest.mock('expo-camera', () => jest.requireActual('../../testing/fakeCamera'));
jest.mock('../../platform/permissions/videoAccess', () => ({ videoAccess: {} }));
jest.mock('../../utils/tell', () => ({ tell: jest.fn() }));
jest.mock('../../navigation/navigationService');
/**
 * Nothing appears on the screen; the recorded calls hold title, text and buttons, which
 * `pressInAlert` reads.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const toasts = () => jest.mocked(tell).mock.calls.map(([text]) => text);
/**
 * Runs the handler of the button with this text in the latest alert. Where no such button exists
 * nothing is pressed and nothing fails here, so a wrong text shows up in a later expectation.
 */
const pressInAlert = (choice: string) =>
  act(async () => alert.mock.lastCall?.[2]?.find((button) => button.text === choice)?.onPress?.());

let now = 0;
// Time stands still for code that reads `Date.now()` unless a test or `look` moves it.
jest.spyOn(Date, 'now').mockImplementation(() => now);

/** The camera looks at a code for some seconds. */
const look = async (data: string, seconds = 2) => {
  // Ten readings a second: the usual 2 seconds are 20 readings, 100 ms apart.
  for (let tenth = 0; tenth < seconds * 10; tenth++) {
    now += 100;
    await showCode(data);
  }
};

beforeEach(async () => {
  // `now` isn't set back between tests, so each one starts a minute after the last reading of the
  // one before.
  now += 60_000;
  await changeLanguage('en');
});

/**
 * A `person_id` other than 0 makes this a patient's code. Of the ten characters of the `zid` five
 * stay visible, three in front and two behind: ABC*****IJ.
 */
const PATIENT = JSON.stringify({ person_id: 7, zid: 'ABCDEFGHIJ', ref_code: 'GD-1' });

it('takes a patient in once, however long his code is in view', async () => {
  const addZIDPatient = jest.fn().mockResolvedValue({ status: 200, data: {} });
  await openScreen(SnapScanQR, { addZIDPatient });
  await look(PATIENT, 10);
  expect(screen.getByText('ZID: ABC*****IJ')).toBeVisible();
  // Closing the sheet ends the work on this code while the code is still in view; the next ten
  // seconds of readings must not start it again.
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await look(PATIENT, 10);
  expect(addZIDPatient).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();

  // Ten seconds without a reading: after such a gap the same code counts as a new scan and is sent
  // again.
  now += 10_000;
  addZIDPatient.mockRejectedValue(refusal(409));
  await look(PATIENT, 10);
  expect(alert.mock.calls.map(([, text]) => text)).toEqual(['Mã của bạn đã được sử dụng ']);
  // The alert is waited for as well, so the next code is followed after OK has been pressed.
  await pressInAlert('OK');
  await look('not one of ours');
  expect(toasts()).toEqual(["ZEVA doesn't know this QR code."]);
});

it("doesn't say only that a code is used when its own lost request may have used it", async () => {
  const addZIDPatient = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockRejectedValue(refusal(409));
  await openScreen(SnapScanQR, { addZIDPatient });
  // Four seconds leave room for a second try. The first one failed without an answer, so the
  // patient is still noted as unclear, and the 409 then gets the more careful text.
  await look(PATIENT, 4);
  expect(alert.mock.calls).toEqual([
    ['', expect.stringContaining('perhaps by your own scan'), expect.anything(), undefined],
  ]);
});

it('tries again while the network is away, and says what else went wrong', async () => {
  const getDoctorFromCode = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockRejectedValueOnce(refusal(500))
    .mockResolvedValue(envelope({ id: 508 }));
  await openScreen(SnapScanQR, { getDoctorFromCode });
  // Six characters are taken for a doctor's code. One second is enough for the first request,
  // which fails for want of a network.
  await look('ZV0508', 1);
  expect(toasts()).toEqual(['Thông báo']);
  await look('ZV0508', 4);
  expect(toasts()).toEqual(['Thông báo', 'Something went wrong. Please try again later']);
  // Another code, but the fake answers 508 to whatever it is asked: the id in the route comes from
  // the answer, not from the text scanned.
  await look('ZV0509');
  expect(replace).toHaveBeenCalledWith('WorkspaceMemberDetail', { doctor_id: 508 });
});

let goBack = () => {};
/**
 * Hands the screen's own `goBack` out to the tests, so that they can leave while a request is
 * still open.
 */
const ScannerToLeave = () => {
  ({ goBack } = useNavigation());
  return <SnapScanQR />;
};

it('opens nothing for a doctor who has gone back', async () => {
  let answer = (_: unknown) => {};
  const getDoctorFromCode = () =>
    new Promise((resolve) => {
      // Keeps the request open until the test calls `answer`, after the doctor has left.
      answer = resolve;
    });
  const { openRoute } = await openScreen(ScannerToLeave, { getDoctorFromCode });
  await look('ZV0508');
  await act(async () => goBack());
  // Makes sure that the scanner is really gone before the answer arrives; otherwise the last
  // expectation would prove nothing.
  expect(openRoute()).toBe('Before');
  await act(async () => answer(envelope({ id: 508 })));
  expect(replace).not.toHaveBeenCalled();
});

// Each row has a patient of its own. The network error leaves number 13 noted as unclear, and a
// 409 for the same id would then get another text.
it.each([
  [12, refusal(409), 'Mã của bạn đã được sử dụng '],
  [13, { message: 'Network Error' }, expect.stringContaining('may not be saved')],
])(
  'names patient %s to a doctor who has gone back before the answer came',
  async (person_id, answer, text) => {
    const { promise, resolve, reject } = Promise.withResolvers();
    await openScreen(ScannerToLeave, { addZIDPatient: () => promise });
    await look(JSON.stringify({ person_id, zid: 'ABCDEFGHIJ' }));
    await act(async () => goBack());
    // Whatever has a `status` is given as an answer, the bare network error as a failed request.
    await act(async () => ('status' in answer ? resolve : reject)(answer));
    expect(alert.mock.lastCall?.slice(0, 2)).toEqual(['Scan QR code: ZID ABC*****IJ', text]);
  },
);

it('tells a doctor who has gone on in passing that the patient was taken in', async () => {
  const { promise, resolve } = Promise.withResolvers();
  await openScreen(ScannerToLeave, { addZIDPatient: () => promise });
  await look(PATIENT);
  await act(async () => goBack());
  await act(async () => resolve(envelope({})));
  const more = 'The patient has been added to your list.';
  expect(tell).toHaveBeenCalledWith('Scan QR code: ZID ABC*****IJ', { more });
  expect(alert).not.toHaveBeenCalled();
});

it('says that the patient has yet to agree when the answer to the request was lost', async () => {
  // The first check finds no access, which brings up the question whether to join. Later checks
  // find status 0, a request that is waiting.
  const getAcceptPermitHealthProfile = jest
    .fn()
    .mockResolvedValueOnce({ status: 200, data: { code: 4000020 } })
    .mockResolvedValue(envelope({ status: 0 }));
  // The plan is noted as asked for before the request goes out, so this failure doesn't wipe out
  // the note.
  const postRequestHealthProfile = () => Promise.reject({ message: 'Network Error' });
  await openScreen(SnapScanQR, { getAcceptPermitHealthProfile, postRequestHealthProfile });
  const code = { key: 'NavigateHealthRecord', data: { person_diseases_id: 7001 } };
  await look(JSON.stringify(code), 1);
  await pressInAlert('Tham gia');
  await look(JSON.stringify(code), 4);
  // The second scan finds the waiting request and the note of it, so the doctor is told of his
  // request instead of being sent to the pending plans. Earlier toasts don't matter here, hence
  // the last one.
  expect(toasts().at(-1)).toMatch(/^Your request/);
  expect(replace).not.toHaveBeenCalled();
});
