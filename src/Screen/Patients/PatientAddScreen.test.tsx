/*
 * Drives the form for a new patient through a faked back end, from typing to the way back to the
 * screen before. `add` presses the button and `fillIn` types a valid name and phone number, while
 * the spied alerts and the mocked `tell` show what the doctor is told. The cases cover refusals,
 * lost answers, a missing workspace, drafts and the list below the form. Drafts and the store
 * outlive a test, so both are set anew before each one.
 */
import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert, Text } from 'react-native';
import { usePages } from '../../api/pages';
import { changeLanguage } from '../../i18n/i18n';
import { drafts } from '../../session/drafts';
import { SetWorkspaceAction } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { tell } from '../../utils/tell';
import PatientAddScreen from './PatientAddScreen';
import { PATIENTS } from './queries';

jest.mock('../../utils/tell', () => ({ tell: jest.fn() }));

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * The titles tell the two kinds apart: "Remind" is for a mistake found in the form, "Alert" for a
 * refusal by the back end.
 */
const alerts = () => alert.mock.calls.map(([title]) => title);

const add = () => fireEvent.press(screen.getByRole('button', { name: 'Add contact' }));
const fillIn = () => {
  fireEvent.changeText(screen.getByLabelText('Fullname'), 'Lý Thị Mơ');
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '0912345678');
};
/**
 * Name, phone and gender equal what `fillIn` and the empty form give, so this is the same patient
 * as the back end would hold him.
 */
const patient = { id: 20100, name: 'Lý Thị Mơ', gender: 1, phone: '0912345678' };

beforeEach(async () => {
  // Otherwise the name typed in one test would come back as a draft in the next.
  drafts.forget();
  store.dispatch(SetWorkspaceAction(301));
  await changeLanguage('en');
});

it('keeps what was typed when the back end refuses, and adds the patient once', async () => {
  const postNewPatient = jest.fn().mockRejectedValueOnce(refusal(422));
  const { openRoute } = await openScreen(PatientAddScreen, { postNewPatient });
  // The form is still empty here, so the check in the screen stops it and nothing is sent.
  await act(async () => add());
  expect(alerts()).toEqual(['Remind']);
  fillIn();
  await act(async () => add());
  expect(alerts()).toEqual(['Remind', 'Alert']);
  expect(screen.getByLabelText('Fullname').props.value).toBe('Lý Thị Mơ');

  postNewPatient.mockRejectedValueOnce(refusal(409));
  await act(async () => add());
  expect(alert.mock.lastCall?.[1]).toMatch(/already in the list/);

  postNewPatient.mockResolvedValue(envelope(null));
  // Two presses within one `act` stand for a double tap, before the screen has drawn itself as
  // saving.
  await act(async () => {
    add();
    add();
  });
  // One call was refused with 422, one with 409, and the double tap adds a single third one.
  expect(postNewPatient).toHaveBeenCalledTimes(3);
  expect(openRoute()).toBe('Before');
});

it('takes name and phone number as they were copied from a contact', async () => {
  const postNewPatient = jest.fn().mockResolvedValue(envelope(patient));
  await openScreen(PatientAddScreen, { postNewPatient });
  fillIn();
  // `NFD` splits the accented letters, and a leading blank, a no-break space and a second space
  // are added. What is sent must still equal `patient.name`, and "+84 912 345 678" must become
  // "0912345678".
  fireEvent.changeText(
    screen.getByLabelText('Fullname'),
    ` ${patient.name.normalize('NFD').replace(' ', '\u00A0 ')}`,
  );
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '+84 912 345 678');
  await act(async () => add());
  const { name, phone } = patient;
  expect(postNewPatient).toHaveBeenCalledWith(expect.objectContaining({ name, phone }));
});

it('leads a doctor into his first workspace, and keeps what he has typed', async () => {
  store.dispatch(SetWorkspaceAction(null));
  const postNewPatient = jest.fn().mockResolvedValue(envelope(patient));
  const { openRoute } = await openScreen(PatientAddScreen, { postNewPatient });
  fillIn();
  await act(async () => add());
  // The last button is the one that leads on; the first one cancels.
  expect(alert.mock.lastCall?.[2]?.at(-1)?.text).toBe('Join Workspace');
  expect(postNewPatient).not.toHaveBeenCalled();

  // The store changes while the form stays mounted, as when the doctor joins a workspace and
  // returns. The next press must send both the typed name and the new id 305.
  await act(async () => void store.dispatch(SetWorkspaceAction(305)));
  await act(async () => add());
  expect(postNewPatient).toHaveBeenCalledWith(
    expect.objectContaining({ name: patient.name, workspace_id: 305 }),
  );
  expect(openRoute()).toBe('Before');
});

// `sent` counts the requests over both presses. Where the newest patients hold one with the same
// name and phone, the second press sends nothing and the count stays 1. A different name with the
// same phone does not count as him, so the request goes out again and the count is 2.
it.each([
  ['is there already', [{ ...patient, id: 1, birthday: '1990-01-01' }, patient], 1],
  ['never arrived', [{ ...patient, id: 1, name: 'Lý Thị Mận' }], 2],
])('after a lost answer, a patient who %s is there once', async (_, newest, sent) => {
  // An error without a response leaves open whether the patient was saved, unlike a refusal.
  const postNewPatient = jest.fn().mockRejectedValueOnce({ message: 'Network Error' });
  const getPersonInClinic = async () => envelope({ data: newest, current_page: 1, last_page: 1 });
  const { openRoute } = await openScreen(PatientAddScreen, { postNewPatient, getPersonInClinic });
  fillIn();
  await act(async () => add());
  expect(openRoute()).toBe('Screen');

  postNewPatient.mockResolvedValue(envelope(patient));
  await act(async () => add());
  expect(postNewPatient).toHaveBeenCalledTimes(sent);
  expect(openRoute()).toBe('Before');
});

it('names the first patient when the doctor keeps him after a lost answer', async () => {
  const postNewPatient = jest.fn().mockRejectedValueOnce({ message: 'Network Error' });
  const getPersonInClinic = async () => envelope({ data: [patient] });
  await openScreen(PatientAddScreen, { postNewPatient, getPersonInClinic });
  fillIn();
  await act(async () => add());
  fireEvent.changeText(screen.getByLabelText('Fullname'), 'Lý Thị Mận');
  // Presses the first button of the next alert alone; later ones do nothing again.
  alert.mockImplementationOnce((_title, _text, buttons) => buttons?.[0]?.onPress?.());
  await act(async () => add());
  expect(postNewPatient).toHaveBeenCalledTimes(1);
  // The form says "Lý Thị Mận" by now, but the patient who was kept is the one from the first
  // request, so his name has to be told.
  expect(jest.mocked(tell).mock.lastCall?.[0]).toContain('Lý Thị Mơ');
});

it('offers a patient typed in one workspace in no other one after the next sign-in', async () => {
  const name = () => screen.getByLabelText('Fullname').props.value;
  store.dispatch(SetWorkspaceAction(302));
  await openScreen(PatientAddScreen, {});
  fillIn();
  // Workspace 301 must show an empty name, and going back to 302 must bring the typed one back:
  // the draft was kept and merely not offered elsewhere.
  for (const [workspace, expected] of [[301, ''] as const, [302, patient.name] as const]) {
    screen.unmount();
    store.dispatch(SetWorkspaceAction(workspace));
    await openScreen(PatientAddScreen, {});
    expect(name()).toBe(expected);
  }
});

const listPatients = jest.fn();
const PatientList = () =>
  usePages<typeof patient>({ queryKey: PATIENTS, load: listPatients }).rows?.map(({ id, name }) => (
    <Text key={id}>{name}</Text>
  ));

/** The list, and when it is opened once more the form above it. */
const ListThenForm = () => {
  const navigation = useNavigation();
  // Decided once, when the screen is mounted. Read anew at each render, the index would change as
  // the form opens, and the list below would turn into a form too.
  const [isList] = useState(() => navigation.getState()?.index === 1);
  return isList ? <PatientList /> : <PatientAddScreen />;
};

it('closes only when the patient is in the list below', async () => {
  const read = Promise.withResolvers<void>();
  const an = { id: 1, name: 'An' };
  // The first read answers at once with one patient, and later ones wait until `read` is resolved.
  // This holds the reload after saving open for as long as the test needs.
  listPatients.mockResolvedValueOnce([an]).mockReturnValue(read.promise.then(() => [patient, an]));
  const postNewPatient = async () => envelope(patient);
  const { openAnew } = await openScreen(ListThenForm, { postNewPatient });
  screen.getByText('An');
  await openAnew();
  fillIn();
  await act(async () => void add());
  // `getByLabelText` throws if the field is gone, so this line checks that the form is still open
  // while the list is being read.
  screen.getByLabelText('Fullname');
  await act(async () => read.resolve());
  screen.getByText(patient.name);
});
