/*
 * Runs the AddSymptom screen, where a doctor answers for a patient's symptoms on a chosen day,
 * against faked server calls. The tests follow an answer from the checkbox, or from the sheet for
 * a new symptom, to the body that `updateSymptom` gets. They also check what is kept when saving
 * fails, the session ends, a colleague changes the list or a night goes by. Drafts outlive a
 * screen, so they are forgotten before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert, RefreshControl } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { localTime } from '../../../utils/dates';
import { serverClock } from '../../../utils/serverClock';
import { tell } from '../../../utils/tell';
import AddSymptom from './AddSymptom';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const params = { person_diseases_id: 9, person_id: 7 };

/**
 * Without `has_symptom` the symptom is one that nobody has answered: its list of values is empty.
 * With 0 or 1 there is one value, described as "Before".
 */
const symptom = (id: number, symptom_name: string, has_symptom?: 0 | 1) => ({
  id,
  symptom_name,
  symptom: null,
  symptom_cate_id: null,
  person_symptom_value: has_symptom === undefined ? [] : [{ has_symptom, description: 'Before' }],
});

/** The 15th */
const pickLastMonth = async () => {
  // Every month has a 15th, and last month's is in the past whatever day the tests run on, so the
  // calendar lets it be chosen.
  await press('button', /^Follow-up date/);
  await press('button', 'Previous month');
  await press('radio', / 15 Tháng/);
  await press('button', 'Chọn');
};

beforeEach(async () => {
  drafts.forget();
  await changeLanguage('en');
});

it("sends the answers that are new, and keeps what can't be saved", async () => {
  const rows = [
    symptom(1, 'Dizzy', 1),
    symptom(2, 'Thirsty', 0),
    symptom(3, 'Numb'),
    symptom(4, 'Cough'),
  ];
  // The first save is refused. Later ones are written into `rows`, so that loading again returns
  // what was saved.
  const updateSymptom = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockImplementation(async ({ person_symptom_id, has_symptom, description }) => {
      const saved = rows.find(({ id }) => id === person_symptom_id);
      if (saved) saved.person_symptom_value = [{ has_symptom, description }];
      return envelope(null);
    });
  const { openRoute } = await openScreen(
    AddSymptom,
    {
      // The tile was faster than the plan.
      getCarePlanDetail: async () => envelope({ id: 9, person_id: 7 }),
      // The screen gets a copy, so a later change to `rows` reaches it only through another
      // request.
      getPersonSymptomValue: async () => envelope({ data: structuredClone(rows) }),
      updateSymptom,
    },
    { person_diseases_id: 9 },
  );
  // A description can be entered only for a symptom that the patient has: Dizzy starts with 1 and
  // has the field, Thirsty starts with 0 and has none until it is ticked.
  expect(screen.getByLabelText('Dizzy: Description').props.value).toBe('Before');
  expect(screen.queryByLabelText('Thirsty: Description')).toBeNull();
  await press('checkbox', 'Thirsty');
  fireEvent.changeText(screen.getByLabelText('Thirsty: Description'), 'Three litres');
  await press('checkbox', 'Numb');

  // This sends 2, 3 and 4: the first is refused and the other two are saved. Dizzy is unchanged
  // and stays out. Cough has had no answer so far, so it goes out as 0 although nobody touched it.
  await press('button', 'Update');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(tell).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Thirsty: Description').props.value).toBe('Three litres');

  // A colleague takes one off the list, and adds one that this page hasn't asked about.
  rows.splice(1, 1, symptom(5, 'Rash'));
  // Only the refused answer goes out again. Symptom 2 is sent although it has left the list, and 5
  // is not sent at all.
  await press('button', 'Update');
  const sent = updateSymptom.mock.calls.map(([body]) => body);
  expect(sent.map((body) => [body.person_symptom_id, body.has_symptom, body.description])).toEqual([
    [2, 1, 'Three litres'],
    [3, 1, ''],
    [4, 0, ''],
    [2, 1, 'Three litres'],
  ]);
  // The set leaves one value if all four bodies name the same patient, and that one is known only
  // from the plan's detail.
  expect(new Set(sent.map(({ person_id }) => person_id))).toEqual(new Set([7]));
  expect(tell).toHaveBeenCalledTimes(1);
  // `Before` is the name of a route here, not the description that `symptom` fills in.
  expect(openRoute()).toBe('Before');
});

it('shows what others have answered meanwhile when it is pulled down, beside what is entered', async () => {
  const rows = [symptom(1, 'Dizzy'), symptom(2, 'Numb')];
  const getPersonSymptomValue = async () => envelope({ data: structuredClone(rows) });
  await openScreen(AddSymptom, { getPersonSymptomValue }, params);
  await press('checkbox', 'Numb');
  // The server's answer for Dizzy changes while the tick on Numb is still unsaved. The refresh has
  // to bring the first and keep the second, which makes two.
  rows[0] = symptom(1, 'Dizzy', 1);
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
});

it('opens again on the day whose answers an expired session has left', async () => {
  const updateSymptom = jest.fn().mockResolvedValue(envelope(null));
  const getPersonSymptomValue = async () => envelope({ data: [symptom(1, 'Dizzy')] });
  const open = () => openScreen(AddSymptom, { getPersonSymptomValue, updateSymptom }, params);
  const session = { jwtToken: 'token' } as never;
  store.dispatch(setAuthStack(session));
  await open();
  await pickLastMonth();
  await press('checkbox', 'Dizzy');
  // The session ends before the tick is saved. The server still lists Dizzy without an answer, so
  // the tick seen after the next opening can come only from the draft.
  act(() => void store.dispatch(setAuthStack(null)));
  screen.unmount();

  store.dispatch(setAuthStack(session));
  await open();
  expect(screen.getByRole('checkbox', { name: 'Dizzy' })).toBeChecked();
  await press('button', 'Update');
  // The day has to come back together with the answer. Square brackets make the format take 15 as
  // plain text, so this is the 15th of last month.
  expect(updateSymptom.mock.calls).toEqual([
    [
      expect.objectContaining({
        has_symptom: 1,
        created_at: localTime().subtract(1, 'month').format('[15]/MM/YYYY'),
      }),
    ],
  ]);
});

it('keeps a new symptom for its day, too, when the session expires over it', async () => {
  const getPersonSymptomValue = async () => envelope({ data: [] });
  const session = { jwtToken: 'token' } as never;
  store.dispatch(setAuthStack(session));
  await openScreen(AddSymptom, { getPersonSymptomValue }, params);
  await pickLastMonth();
  await press('button', 'Symptom');
  fireEvent.changeText(screen.getByLabelText('What is the symptom'), 'Cough');
  // The name is typed but not sent when the session ends, so the sheet's text and the chosen day
  // both have to survive.
  act(() => void store.dispatch(setAuthStack(null)));
  screen.unmount();

  store.dispatch(setAuthStack(session));
  await openScreen(AddSymptom, { getPersonSymptomValue }, params);
  const day = localTime().subtract(1, 'month').format('15/MM/YYYY');
  // `getByRole` throws if nothing matches, so this line is itself the check that the day came
  // back.
  screen.getByRole('button', { name: `Follow-up date ${day}` });
  await press('button', 'Symptom');
  expect(screen.getByLabelText('What is the symptom').props.value).toBe('Cough');
});

it('stores a new symptom on the day that is chosen', async () => {
  // Plays the server's part: `updatePersonSymptom` stores the new symptom under the id 5 but
  // returns nothing, and `getPersonSymptom` lists it, so that its id can be found by asking again.
  const symptoms: object[] = [];
  const updateSymptom = jest.fn().mockResolvedValue(envelope(null));
  const { openRoute } = await openScreen(
    AddSymptom,
    {
      getPersonSymptomValue: async () => envelope({ data: [] }),
      getPersonSymptom: async () => envelope({ data: symptoms }),
      updatePersonSymptom: async (body: { symptoms: object[] }) => {
        symptoms.push(...body.symptoms.map((one) => ({ ...one, id: 5 })));
        return envelope(null);
      },
      updateSymptom,
    },
    params,
  );
  await pickLastMonth();

  await press('button', 'Symptom');
  fireEvent.changeText(screen.getByLabelText('What is the symptom'), 'Cough');
  fireEvent.changeText(screen.getByLabelText('Description'), 'At night');
  await press('button', 'Send');
  expect(openRoute()).toBe('Before');
  // A single answer goes out, with the id that the server gave and the day chosen before the sheet
  // was opened.
  expect(updateSymptom).toHaveBeenCalledTimes(1);
  expect(updateSymptom.mock.calls[0][0]).toMatchObject({
    person_symptom_id: 5,
    has_symptom: 1,
    description: 'At night',
    created_at: localTime().subtract(1, 'month').format('[15]/MM/YYYY'),
  });
});

it('saves the doctor’s changes to words that he has read, at once and without a question', async () => {
  const updateSymptom = jest.fn().mockResolvedValue(envelope(null));
  const getPersonSymptomValue = async () =>
    envelope({ data: [symptom(1, 'Dizzy', 1), symptom(2, 'Numb', 1)] });
  await openScreen(AddSymptom, { getPersonSymptomValue, updateSymptom }, params);
  fireEvent.changeText(screen.getByLabelText('Dizzy: Description'), 'Better');
  await press('checkbox', 'Numb');
  // Clears the spy just before saving, so that only a question asked by the save itself would
  // count.
  alert.mockClear();
  await press('button', 'Update');
  expect(alert).not.toHaveBeenCalled();
  // Unticking Numb also empties its description, so "Before" isn't sent along with the 0.
  expect(updateSymptom.mock.calls).toMatchObject([
    [{ person_symptom_id: 1, has_symptom: 1, description: 'Better' }],
    [{ person_symptom_id: 2, has_symptom: 0, description: '' }],
  ]);
});

it('asks where the doctor adds a symptom by its name that the patient has noted that day', async () => {
  // A note by Ba from today, on a symptom of the same name as the one the doctor is about to type.
  const entry = {
    created_at: localTime().format('YYYY-MM-DD'),
    description: 'At noon',
    person: { name: 'Ba' },
    person_symptom: { symptom_name: 'Cough' },
  };
  const updateSymptom = jest.fn().mockResolvedValue(envelope(null));
  const requests = {
    getPersonSymptomValue: async () => envelope({ data: [] }),
    getPersonSymptom: async () => envelope({ data: [symptom(5, 'Cough')] }),
    getSymptomHistory: async () => envelope({ today: [entry] }),
    updateSymptom,
  };
  await openScreen(AddSymptom, requests, params);
  await press('button', 'Symptom');
  fireEvent.changeText(screen.getByLabelText('What is the symptom'), 'Cough');
  fireEvent.changeText(screen.getByLabelText('Description'), 'At night');
  await press('button', 'Send');
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // Nothing may be sent while the question is still open.
  expect(updateSymptom).not.toHaveBeenCalled();
  // The third argument of `Alert.alert` holds the buttons; the last of them goes ahead with
  // saving.
  const [, question, choices = []] = alert.mock.lastCall ?? [];
  expect(question).toBe('This symptom already has a note:\n“At noon”');

  // What is sent is the doctor's own text, without the patient's note added to it.
  await act(async () => choices.at(-1)?.onPress?.());
  await waitFor(() =>
    expect(updateSymptom.mock.calls).toMatchObject([[{ description: 'At night' }]]),
  );
});

it('leaves the doctor what he is answering when a colleague takes it off the list', async () => {
  jest.useFakeTimers();
  // The first request lists Dizzy, since a one-time answer goes before the general one. Every
  // later request finds the list empty.
  const getPersonSymptomValue = jest.fn().mockResolvedValue(envelope({ data: [] }));
  getPersonSymptomValue.mockResolvedValueOnce(envelope({ data: [symptom(1, 'Dizzy')] }));
  await openScreen(AddSymptom, { getPersonSymptomValue }, params);
  await press('checkbox', 'Dizzy');
  // A minute goes by on the fake clock, time for the list to be loaded again, and the ticked row
  // must still be there.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.getByRole('checkbox', { name: 'Dizzy' })).toBeChecked();
});

it('is about today when it was left open overnight, unless something was entered before', async () => {
  // Months count from 0, so this is 4 March 2026 at 22:00. `queueMicrotask` stays real, so work
  // queued with it doesn't wait for the fake clock.
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 22), doNotFake: ['queueMicrotask'] });
  const updateSymptom = jest.fn().mockResolvedValue(envelope(null));
  const getPersonSymptomValue = async () => envelope({ data: [symptom(1, 'Dizzy')] });
  // Ten hours pass at a stroke, as on a phone that sleeps: `setSystemTime` moves the clock without
  // running any timers. The 15 seconds after it then run those that fall due.
  const sleep = () =>
    act(async () => {
      jest.setSystemTime(Date.now() + 10 * 3600_000);
      await jest.advanceTimersByTimeAsync(15_000);
    });
  await openScreen(AddSymptom, { getPersonSymptomValue, updateSymptom }, params);
  // It is 8:00 on the 5th afterwards. Nothing was entered, so the screen moves on to the new day.
  await sleep();
  await press('checkbox', 'Dizzy');
  // The second night leads from 22:00 on the 5th to 8:00 on the 6th, this time with a tick already
  // made. The answer keeps the day it was entered for, so 05/03/2026 is sent.
  jest.setSystemTime(new Date(2026, 2, 5, 22));
  await sleep();
  await press('button', 'Update');
  expect(updateSymptom.mock.calls).toEqual([
    [expect.objectContaining({ has_symptom: 1, created_at: '05/03/2026' })],
  ]);
  // The real clock has to be back for the next test, which starts from today's date.
  jest.useRealTimers();
});

it("answers for the hospital's day where the phone is a day ahead", async () => {
  const hospitalDay = localTime().subtract(1, 'day');
  // The date header of an answer sets the hospital's clock, here to one day behind the phone's.
  serverClock.hear({ headers: { date: hospitalDay.toDate().toUTCString() } });
  const updateSymptom = jest.fn(async () => envelope(null));
  await openScreen(
    AddSymptom,
    { getPersonSymptomValue: async () => envelope({ data: [symptom(1, 'Dizzy')] }), updateSymptom },
    params,
  );
  await press('checkbox', 'Dizzy');
  await press('button', 'Update');
  // The day sent is the hospital's, although the phone already shows the next one.
  expect(updateSymptom).toHaveBeenCalledWith(
    expect.objectContaining({ created_at: hospitalDay.format('DD/MM/YYYY') }),
  );
  // The clock is shared, so it is put back to the present and the day's difference doesn't outlive
  // this test.
  serverClock.hear({ headers: { date: new Date().toUTCString() } });
});
