/*
 * Drives the two advice editors through their screens, with the server calls faked. Saving takes
 * two steps: `createAdvice` stores the text and answers with an id, then `createTodo` sends the
 * to-dos for that id. The tests let a step be refused, lose its answer or outlast the screen, and
 * check that the next save goes on from what is stored instead of sending it twice. `openRoute`
 * tells whether the editor has closed: “Screen” while it is open, “Before” once it is gone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { tell } from '../../../utils/tell';
import CreateDoctorAdvice from '../contractOnly/CreateDoctorAdvice';
import AddDoctorAdvice from './AddDoctorAdvice';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
// The navigator warns apps that store where they are of functions among the parameters.
jest.spyOn(console, 'warn').mockImplementation(() => {});
/**
 * No dialog opens, but the calls are kept, so a test can read the texts and press a button of the
 * dialog itself.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * The second argument of `Alert.alert` is the message; the title before it is skipped.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

/**
 * Goes through the sheet as a doctor would. `unit` is the English label on the screen, such as
 * “Day”.
 */
const addTodo = async (content: string, unit: string) => {
  await press('button', 'Add todo');
  fireEvent.changeText(screen.getByPlaceholderText('Todo ...'), content);
  fireEvent.press(screen.getByRole('radio', { name: unit }));
  await press('button', 'Add');
};

/**
 * A to-do as the server gets it: the unit is the Vietnamese word even when the app is in English,
 * so “Day” becomes “ngày”. The value is 1 because `addTodo` leaves the number in the sheet alone.
 */
const todo = (content: string, frequency_unit: string) => ({
  content,
  frequency_unit,
  frequency_value: 1,
});

// Signs in before each test, since one of them signs out on its way.
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ jwtToken: 'token' } as never));
});

it('sends an advice once, also when its to-dos fail at first', async () => {
  const message = 'This isn’t your patient';
  const createAdvice = jest
    .fn()
    .mockRejectedValueOnce({ response: { status: 403, data: { message } } })
    .mockResolvedValue(envelope({ id: 31 }));
  const createTodo = jest.fn().mockRejectedValueOnce(refusal(500)).mockResolvedValue(envelope([]));
  const refetch = jest.fn();
  const { openRoute } = await openScreen(
    AddDoctorAdvice,
    { createAdvice, createTodo, getAdvice: async () => envelope({ data: [] }) },
    { id: 9, refetch },
  );
  const title = () => screen.getByLabelText('Tiêu đề');
  fireEvent.changeText(title(), 'Walk more');
  await addTodo('Rest', 'Month');
  await addTodo('Walk', 'Day');
  await addTodo('Weigh', 'Week');
  await press('button', 'Delete: Rest');

  // The first save is refused at the advice itself: nothing is stored, and the text stays open to
  // changes. The second stores the advice but fails at its to-dos, which locks the text.
  await press('button', 'Save');
  expect(title().props).toMatchObject({ value: 'Walk more', editable: true });
  await press('button', 'Save');
  expect(alerts()).toEqual([message, 'Something went wrong. Please try again later']);
  expect(title().props).toMatchObject({ value: 'Walk more', editable: false });
  // Else he might go, and think that the patient reads nothing.
  screen.getByText(/^This advice is saved, and the patient can read it/);
  expect(openRoute()).toBe('Screen');

  const save = screen.getByRole('button', { name: 'Save' });
  // Both presses fall into one `act`, before the screen has rendered anew, so a button that is
  // disabled by the next render wouldn't be enough to stop the second.
  await act(async () => {
    fireEvent.press(save);
    fireEvent.press(save);
  });
  // The two calls are the refused one and the accepted one. `slice(1)` drops the failed sending of
  // the to-dos, after which exactly one more may follow, without the deleted “Rest”.
  expect(createAdvice).toHaveBeenCalledTimes(2);
  expect(createTodo.mock.calls.slice(1)).toEqual([
    [31, { todos: [todo('Walk', 'ngày'), todo('Weigh', 'tuần')] }],
  ]);
  expect(tell).toHaveBeenCalledTimes(1);
  expect(refetch).toHaveBeenCalled();
  expect(openRoute()).toBe('Before');
});

it('after lost answers, neither an advice nor its to-dos are there twice', async () => {
  // An error without a `response` leaves open whether the server has stored anything, so the
  // editor has to look at the list before it sends again.
  const lost = { message: 'Network Error' };
  const createAdvice = jest.fn().mockRejectedValue(lost);
  const createTodo = jest.fn().mockRejectedValue(lost);
  const getAdvice = jest.fn();
  const { openRoute } = await openScreen(
    AddDoctorAdvice,
    { createAdvice, createTodo, getAdvice },
    { id: 9, refetch: () => {} },
  );
  fireEvent.changeText(screen.getByLabelText('Tiêu đề'), 'Walk more');
  await addTodo('Walk', 'Day');
  await press('button', 'Save');

  const now = Date.now();
  const advice = (id: number, age: number, ...todos: object[]) => ({
    id,
    content: 'Walk more',
    todos,
    created_at: new Date(now - age).toISOString(),
  });
  // Has the same text and to-do but is a minute older, so it mustn't be taken for the advice just
  // sent. That is 31, created now.
  const old = advice(30, 60_000, todo('Walk', 'ngày'));
  // Advice 31 has arrived but its to-dos haven't, so this save sends only those.
  getAdvice.mockResolvedValue(envelope({ data: [old, advice(31, 0)] }));
  await press('button', 'Save');
  expect(createTodo.mock.calls).toEqual([[31, { todos: [todo('Walk', 'ngày')] }]]);

  // Now the to-dos turn out to be there too: the save sends nothing more and closes the editor.
  getAdvice.mockResolvedValue(envelope({ data: [old, advice(31, 0, todo('Walk', 'ngày'))] }));
  await press('button', 'Save');
  expect(createAdvice).toHaveBeenCalledTimes(1);
  expect(createTodo).toHaveBeenCalledTimes(1);
  expect(openRoute()).toBe('Before');
});

it('hears which to-dos stay with the patient, who has them although the answer was lost', async () => {
  // What the server keeps. The first call adds two to-dos and then throws, so they are stored
  // although the answer is lost; the later one brings the length to 3 and gets its answer.
  const stored: object[] = [];
  const createTodo = jest.fn(async (_id: number, { todos }: { todos: object[] }) => {
    stored.push(...todos);
    if (stored.length === 2) throw { message: 'Network Error' };
    return envelope(stored);
  });
  const createAdvice = async () => envelope({ id: 31 });
  const getAdvice = async () => envelope({ data: [{ id: 31, content: '', todos: stored }] });
  const { openRoute } = await openScreen(
    AddDoctorAdvice,
    { createAdvice, createTodo, getAdvice },
    { id: 9, refetch: () => {} },
  );
  fireEvent.changeText(screen.getByLabelText('Tiêu đề'), 'Walk more');
  await addTodo('Walk', 'Day');
  await addTodo('Weigh', 'Week');
  await press('button', 'Save');
  // Both stored to-dos are deleted in the editor, and “Weigh” comes back with another frequency,
  // which makes it a different to-do.
  await press('button', 'Delete: Walk');
  await press('button', 'Delete: Weigh');
  await addTodo('Weigh', 'Month');
  await press('button', 'Save');
  // Only the monthly one is sent. The two others can't be taken back by deleting them here, so the
  // alert has to name them as staying with the patient.
  expect(createTodo).toHaveBeenLastCalledWith(31, { todos: [todo('Weigh', 'tháng')] });
  expect(alerts()).toEqual([
    expect.stringMatching(/they stay in the list:\n“Walk” – Daily\n“Weigh” – Weekly$/),
  ]);
  expect(openRoute()).toBe('Before');
});

// `CreateDoctorAdvice` reports to its opener by calling `fetchData` with `true`. No `createTodo`
// is faked, since without to-dos the saving ends after the first step.
it('tells its opener of a saved advice without to-dos', async () => {
  const createAdvice = jest.fn().mockResolvedValue(envelope({ id: 31 }));
  const fetchData = jest.fn();
  const { openRoute } = await openScreen(
    CreateDoctorAdvice,
    { createAdvice },
    { id: 9, fetchData },
  );
  fireEvent.changeText(screen.getByPlaceholderText('Enter content ...'), 'Drink water');
  await press('button', 'Save');
  expect(createAdvice).toHaveBeenCalledWith(9, { content: 'Drink water' });
  expect(fetchData).toHaveBeenCalledWith(true);
  expect(openRoute()).toBe('Before');
});

it('goes on after an expired session where it had come to', async () => {
  const createAdvice = jest.fn().mockResolvedValue(envelope({ id: 31 }));
  const createTodo = jest.fn().mockRejectedValueOnce(refusal(401)).mockResolvedValue(envelope([]));
  // Both openings share the same fakes, so the counts at the end cover the time before and after
  // the new session.
  const open = () =>
    openScreen(AddDoctorAdvice, { createAdvice, createTodo }, { id: 9, refetch: () => {} });
  await open();
  fireEvent.changeText(screen.getByLabelText('Tiêu đề'), 'Walk more');
  await addTodo('Walk', 'Day');
  await press('button', 'Save');
  // The session ends and the screen goes, so what was written has to outlive the component.
  store.dispatch(setAuthStack(null));
  screen.unmount();

  store.dispatch(setAuthStack({ jwtToken: 'another' } as never));
  await open();
  // The text is back, and so is the knowledge that advice 31 exists: the next save skips
  // `createAdvice` and sends only the to-dos.
  expect(screen.getByLabelText('Tiêu đề').props.value).toBe('Walk more');
  await press('button', 'Save');
  expect(createAdvice).toHaveBeenCalledTimes(1);
  expect(createTodo).toHaveBeenLastCalledWith(31, { todos: [todo('Walk', 'ngày')] });
});

it('sends only the to-dos again when they are refused after he has left', async () => {
  // Settled by hand, so that the refusal can come after the screen has closed.
  const { promise, reject } = Promise.withResolvers();
  const createAdvice = jest.fn().mockResolvedValue(envelope({ id: 31 }));
  const createTodo = jest.fn().mockReturnValueOnce(promise).mockResolvedValue(envelope([]));
  // Stored just now and without to-dos, which is how the list shows an advice whose second step
  // has failed.
  const advice = { id: 31, content: 'Walk more', created_at: new Date().toISOString() };
  const { goBack, openAnew } = await openScreen(
    AddDoctorAdvice,
    { createAdvice, createTodo, getAdvice: async () => envelope({ data: [advice] }) },
    { id: 9, refetch: () => {} },
  );
  fireEvent.changeText(screen.getByLabelText('Tiêu đề'), 'Walk more');
  await addTodo('Walk', 'Day');
  await press('button', 'Save');
  await goBack();
  // Going back during the save raises an alert. Its third argument holds the buttons, and pressing
  // the last one leaves the editor.
  await act(async () => alert.mock.lastCall?.[2]?.at(-1)?.onPress?.());
  // The refusal reaches an editor that is no longer on the screen, yet it must be remembered for
  // the next opening.
  await act(async () => reject(refusal(500)));
  await openAnew();
  await press('button', 'Save');
  expect(createAdvice).toHaveBeenCalledTimes(1);
  expect(createTodo).toHaveBeenLastCalledWith(31, { todos: [todo('Walk', 'ngày')] });
});
