/*
 * Drives the whole edit screen through its visible controls, with the back end replaced by
 * functions that answer from the constants below. `open` shows the screen for appointment 6003,
 * and `goToNote` takes it from the choice of a time to the second step. The tests then look at
 * three things: what was sent, which alerts were raised and which route is open. Together they
 * cover a plain save, a conflict with a colleague's change, the price field and refused saves.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import AppointmentEditScreen from './AppointmentEditScreen';

/**
 * Alerts are recorded instead of shown. As nothing presses a button by itself, a test that needs
 * an answer must supply its own implementation.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * The second argument of `Alert.alert` is the message, so titles and buttons are left out.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

const slot = {
  id: 1,
  start_time: '2030-03-05 09:30:00',
  end_time: '2030-03-05 10:00:00',
  price: null,
  start_hour_full: '09',
  start_minute: '30',
  end_hour_full: '10',
  end_minute: '00',
  end_hour: 10,
};
const appointment = {
  id: 6003,
  method: 2,
  status: 1,
  clinic_id: 302,
  note: 'Bring the results',
  person: { id: 20001 },
  consulting_room: { id: 901 },
  invoice: { id: 6501, price: 150_000 },
};

const updateInvoice = jest.fn(async () => envelope(null));
const updateAppoinment = jest.fn();

/**
 * `change` alters fields of the appointment, while `requests` replaces whole back-end functions;
 * it is spread last so that it wins over the defaults.
 */
const open = (change: object = {}, requests: object = {}) =>
  openScreen(
    AppointmentEditScreen,
    {
      getAppointmentDetail: async () => envelope({ ...appointment, ...change }),
      // The same slot comes back whatever day is asked for, so a test may pick another day and
      // still find 09:30.
      getTimeslots: async () => envelope([slot]),
      updateInvoice,
      updateAppoinment,
      ...requests,
    },
    { id: 6003 },
  );

/**
 * Works only on the first step: the time has to be chosen before the button leads on.
 */
const goToNote = async () => {
  await press('radio', '09:30 - 10:00');
  await press('button', 'Add note');
};

beforeEach(async () => {
  // The tests all edit appointment 6003 and so share one draft key; a leftover draft would fill in
  // the next test's form.
  drafts.forget();
  // The reset also drops a one-time rejection that was never used, and with it the default answer,
  // which is therefore set again.
  updateAppoinment.mockReset().mockResolvedValue(envelope({ ...appointment, request: null }));
  await changeLanguage('en');
});

it('asks for a time first, then saves the new price and the new time', async () => {
  const { openRoute } = await open();
  await press('button', 'Add note');
  // Without a slot the button only raises the alert and the first step stays open, so `goToNote`
  // can still start from there.
  expect(alerts()).toEqual(['Please select time.']);

  await goToNote();
  fireEvent.changeText(screen.getByLabelText('Payment'), '12');
  // The field takes digits only, so '12a' is turned down as a whole and '12' remains to be sent.
  fireEvent.changeText(screen.getByLabelText('Payment'), '12a');
  await press('button', 'Schedule');
  expect(updateInvoice).toHaveBeenCalledWith(6501, { price: '12' });
  expect(updateAppoinment).toHaveBeenCalledWith(
    6003,
    expect.objectContaining({
      appt_time: '09:30 05/03/2030',
      clinic_id: 302,
      note: 'Bring the results',
    }),
  );
  expect(alerts()).toContain('Update successfully!');
  expect(openRoute()).toBe('Before');
});

it.each([
  ['Use mine', '09:30 05/03/2030'],
  ['Keep this', '14:00 06/03/2030'],
])('asks before it undoes what a colleague has moved: %s', async (choice, appt_time) => {
  // The form opens on 08:00 and the doctor chooses 09:30. The appointment is then answered with
  // 14:00 on the next day, so the fresh read before saving finds a time that neither the form
  // began with nor the doctor chose.
  const times = { start_time: '2030-03-05 08:00:00', end_time: '2030-03-05 08:30:00' };
  const getAppointmentDetail = jest.fn(async () => envelope({ ...appointment, ...times }));
  await open({}, { getAppointmentDetail });
  await goToNote();
  const moved = { start_time: '2030-03-06 14:00:00', end_time: '2030-03-06 14:30:00' };
  getAppointmentDetail.mockResolvedValue(envelope({ ...appointment, ...moved }));
  // Answers only the next alert, which is the question about the conflict, by pressing the button
  // with the given text. It has to be in place before 'Schedule' is pressed.
  alert.mockImplementationOnce((_title, _question, buttons) =>
    buttons?.find(({ text }) => text === choice)?.onPress?.(),
  );
  await press('button', 'Schedule');
  expect(alerts()[0]).toContain('“14:00 - 06/03/2030”');
  // 'Keep this' still sends an update, but with the colleague's 14:00 in place of the chosen
  // 09:30.
  const body = expect.objectContaining({ appt_time });
  expect(updateAppoinment).toHaveBeenCalledWith(6003, body);
});

it.each([
  ['a visit at the clinic', { method: 1, invoice: null }, false],
  ['one that is settled', { status: 2 }, false],
  ['one that is free', { invoice: { id: 6501, price: 0 } }, true],
])('leaves the price of %s alone', async (_, change, hasField) => {
  await open(change);
  await goToNote();
  const price = screen.queryByLabelText('Payment');
  // A visit at the clinic and a settled one have no field at all; a free one shows it, but
  // read-only.
  expect(Boolean(price)).toBe(hasField);
  if (price) expect(price).toHaveProp('readOnly', true);
});

it.each([
  ['taken meanwhile', 409, 'This time is no longer free. Please choose another one.'],
  ['refused', 500, 'Something went wrong. Please try again later'],
])('keeps the day and the note when the new time is %s', async (_, status, text) => {
  const { openRoute } = await open();
  const days = screen.getAllByRole('radio', { name: /Tháng/ });
  await act(async () => fireEvent.press(days.at(-1) as (typeof days)[0]));
  await goToNote();
  fireEvent.changeText(screen.getByLabelText('Notes'), 'Fasting');
  // Only the next save is refused; later ones would get the default answer again.
  updateAppoinment.mockRejectedValueOnce(refusal(status));
  await press('button', 'Schedule');
  expect(alerts()).toEqual([text]);
  expect(openRoute()).toBe('Screen');

  const mustChooseAgain = status === 409;
  // A 409 drops the slot and returns to the first step, so the time must be chosen again before
  // the note is visible. After a 500 the note step is still open.
  if (mustChooseAgain) {
    // The calendar is given a picked day only after the doctor has chosen one, so a checked day
    // shows that the choice outlived the refusal.
    expect(screen.getByRole('radio', { name: /Tháng/, checked: true })).toBeOnTheScreen();
    await goToNote();
  }
  expect(screen.getByLabelText('Notes').props.value).toBe('Fasting');
});
