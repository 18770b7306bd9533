/*
 * Runs the note screen against a fake back end whose stored text is the variable `note`. Reading a
 * sheet gives its present value and a successful post overwrites it, so a test plays the colleague
 * by assigning to it between two steps. `Alert.alert` is silenced, and `answerQuestion` presses a
 * button of the last question instead.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { otherTabs } from '../../../../platform/tabs/otherTabs';
import { setAuthStack } from '../../../../store/actions';
import type { Session } from '../../../../store/records';
import { store } from '../../../../store/store';
import { envelope, openScreen } from '../../../../testing/openScreen';
import { REFRESH } from '../../../../utils/queryClient';
import { tell } from '../../../../utils/tell';
import TreatmentNoteScreen from './TreatmentNoteScreen';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const tellTabs = jest.spyOn(otherTabs, 'tell');
jest.mock('../../../../utils/tell', () => ({ tell: jest.fn() }));

store.dispatch(setAuthStack({ jwtToken: 'token', userID: 1001 } as Session));

/**
 * This copy travels in the route with an older note, so a field filled from it instead of from the
 * back end would fail the tests.
 */
const listed = { id: 13, date: '2026-12-21T07:30:00Z', note: 'Cũ' };
let note: string;
beforeEach(() => {
  // Forgets the calls but keeps the implementations, so the fake post and the silent alert go on
  // working.
  jest.clearAllMocks();
  note = 'Theo dõi kali máu.';
});
const postEmrTreatment = jest.fn(async (_: number, body: { note: string }) => {
  note = body.note;
  return envelope({});
});

const openNote = (more: object = {}) =>
  openScreen(
    TreatmentNoteScreen,
    {
      getMedicalRecord: async () => envelope({ person: { name: 'Hoa' } }),
      // `note` comes last, so neither `listed` nor `more` can override it, and it is looked up at
      // each call.
      getTreatmentById: async () => ({ status: 200, data: { ...listed, ...more, note } }),
      postEmrTreatment,
    },
    { id: 11, data: listed },
  );
const field = () => screen.getByLabelText('Ghi chú');
const write = (text: string) => act(async () => fireEvent.changeText(field(), text));
/** Doesn't wait for the answer. */
const save = () =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Lưu' })));
/**
 * The third argument of `alert` holds the buttons. Index 1 goes ahead, both when joining notes and
 * when leaving the page.
 */
const answerQuestion = () => act(async () => alert.mock.lastCall?.[2]?.[1]?.onPress?.());

it('never replaces a note that the doctor hasn’t seen', async () => {
  const { goBack, openRoute } = await openNote();
  expect(field().props.value).toBe(note);

  // Changed behind the open page: saving reads the sheet again, finds another text than the field
  // started from, and asks instead of posting.
  note = 'DỊ ỨNG PENICILLIN';
  await write('Thay băng chiều.');
  await save();
  expect(postEmrTreatment).not.toHaveBeenCalled();
  expect(alert.mock.lastCall?.[1]).toContain(note);
  await answerQuestion();
  // Joining only changes the field, so the joined text needs a save of its own.
  await save();
  expect(note).toBe('DỊ ỨNG PENICILLIN\nThay băng chiều.');
  // The note that is open in another tab, too
  const changed = expect.arrayContaining([['treatment_note', listed.id]]);
  expect(tellTabs).toHaveBeenCalledWith({ changed });
  await goBack();
  expect(openRoute()).toBe('Before');
});

it('doesn’t send a colleague’s note back as the doctor’s own', async () => {
  await openNote();
  // With nothing typed the note equals the one on the sheet, so no post is made, yet the doctor is
  // still told that all went well.
  await save();
  expect(tell).toHaveBeenCalled();
  expect(postEmrTreatment).not.toHaveBeenCalled();
});

it('shows a colleague’s newer note to who left his own before the answer came', async () => {
  const { goBack, openAnew, openRoute } = await openNote();
  // Keeps the save pending while the page is left, until the test resolves it.
  const { promise, resolve } = Promise.withResolvers<object>();
  postEmrTreatment.mockImplementationOnce(() => promise as never);
  await write('Thay băng sáng.');
  await save();
  await goBack();
  await answerQuestion();
  expect(openRoute()).toBe('Before');
  await act(async () => resolve(envelope({})));
  // Another patient may be on the screen by now.
  expect(tell).toHaveBeenCalledWith('Ghi chú: Hoa', expect.anything());

  note = 'DỊ ỨNG PENICILLIN';
  await openAnew();
  expect(field().props.value).toBe(note);
});

it('doesn’t repeat a note that has arrived and that a colleague has joined to his', async () => {
  await openNote();
  postEmrTreatment.mockRejectedValueOnce({ message: 'Network Error' });
  await write('Ngừng thuốc');
  await save();
  // The doctor's text counts as arrived, with a colleague's line below it. Joining has to find the
  // own line in there and add nothing.
  note = 'Ngừng thuốc\nCấy lại mủ';
  await save();
  await answerQuestion();
  expect(field().props.value).toBe(note);

  // Likeness isn't enough to drop the doctor's text. 'Không Ngừng thuốc' holds his words but not
  // as a whole line, and in the second pair both his lines occur, but not one right after the
  // other.
  for (const [theirs, own] of [
    ['Không Ngừng thuốc', 'Ngừng thuốc'],
    ['Furosemid:\n1 viên\nAspirin:\n2 viên', 'Furosemid:\n2 viên'],
  ] as const) {
    note = theirs;
    await write(own);
    await save();
    await answerQuestion();
    expect(field().props.value).toBe(`${theirs}\n${own}`);
  }
});

it('says beside the note whether it is saved, also when only the answer was lost', async () => {
  await openNote();
  expect(screen.getByText('Đã lưu')).toBeOnTheScreen();
  await write('Ngừng thuốc');
  expect(screen.queryByText('Đã lưu')).toBeNull();

  postEmrTreatment.mockRejectedValueOnce({ message: 'Network Error' });
  await save();
  expect(screen.getByRole('alert')).toHaveTextContent(/chưa rõ đã lưu hay chưa/);

  // Stores the text before throwing, as when just the answer is lost. The rejection above stored
  // nothing, which is why it left the doubt standing.
  postEmrTreatment.mockImplementationOnce(async (_, body) => {
    note = body.note;
    throw { message: 'Network Error' };
  });
  await save();
  expect(screen.getByText('Đã lưu')).toBeOnTheScreen();
  await write('Ngừng thuốc từ tối nay');
  expect(screen.queryByRole('alert')).toBeNull();
});

it('shows a note that a colleague writes while it is open', async () => {
  jest.useFakeTimers();
  await openNote();
  note = 'Ngừng insulin';
  // One `REFRESH` is enough for the new note to be read, and the untouched field follows it.
  await act(() => jest.advanceTimersByTimeAsync(REFRESH));
  expect(field().props.value).toBe(note);
  jest.useRealTimers();
});
