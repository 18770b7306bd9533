/*
 * Opens screens on top of each other and checks when `useScreenQuery` and `useFormQuery` read, and
 * what stands on the screen meanwhile. `steps` lists the screens in the order in which they will
 * open, and `NextStep` takes the next one from it. All of them read through the one mock `read`,
 * so a test changes the server's answer by changing that mock. Both variables are shared by the
 * tests, so each test has to set them before it opens a screen.
 */
import { useNavigation } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { type ComponentType, useState } from 'react';
import { Text } from 'react-native';
import { openScreen } from '../testing/openScreen';
import { press } from '../testing/press';
import { REFRESH } from '../utils/queryClient';
import { reload } from './reload';
import { useFormQuery } from './useFormQuery';
import { useScreenQuery } from './useScreenQuery';

/**
 * `Dose` reads under ['dose', 'day'] and `WeeklyDose` under ['dose', 'week'], while `EditedDose`
 * has ['form', 'dose'], as `useFormQuery` puts FORM in front.
 */
const queryKey = ['dose'];
let read: jest.Mock<Promise<string>>;

const Dose = ({ every = 'day' }) => {
  const { data, isRefetchError } = useScreenQuery({
    queryKey: [...queryKey, every],
    queryFn: read,
  });
  return <Text>{isRefetchError ? `${data}, perhaps old` : data}</Text>;
};
const EditedDose = () => <Text>{useFormQuery({ queryKey, queryFn: read }).data}</Text>;
const WeeklyDose = () => <Dose every="week" />;
const Form = () => {
  const { goBack } = useNavigation();
  const save = async () => {
    await reload(queryKey);
    goBack();
  };
  return (
    <Text role="button" onPress={save}>
      Save
    </Text>
  );
};

let steps: ComponentType[];
const NextStep = () => {
  // The initializer runs once for each opened screen, so drawing it again takes no further step.
  // When `steps` is empty, `Dose` is shown.
  const [Screen = Dose] = useState(() => steps.shift());
  return <Screen />;
};

const open = async () => {
  steps = [Dose, Form];
  read = jest.fn(async () => '20 mg');
  const { openAnew } = await openScreen(NextStep, {});
  await openAnew();
};

it('a form closes once the screen below shows what was saved', async () => {
  await open();
  // The answer is held back, so that the test can look at the form while `save` still waits for
  // `reload`.
  const answer = Promise.withResolvers<string>();
  read.mockReturnValue(answer.promise);
  await press('button', 'Save');
  screen.getByText('Save');
  await act(async () => answer.resolve('12 mg'));
  screen.getByText('12 mg');
  expect(screen.queryByText('Save')).toBeNull();
});

it('what a screen below can’t read in time counts as not refreshed', async () => {
  jest.useFakeTimers();
  await open();
  // This read never ends, so the form can close only if `reload` stops waiting for it.
  read.mockReturnValue(new Promise(() => {}));
  await press('button', 'Save');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  screen.getByText('20 mg, perhaps old');
});

/** The form, after a screen was closed that will open once more */
const openAfterWeeklyDose = async () => {
  // The first `WeeklyDose` is closed before the form opens. Its answer is then known, but no
  // screen shows it while the form saves.
  steps = [Dose, WeeklyDose, Form, WeeklyDose];
  read = jest.fn(async () => '20 mg');
  const opened = await openScreen(NextStep, {});
  await opened.openAnew();
  await opened.goBack();
  await opened.openAnew();
  return opened;
};

it.each([
  ['is forgotten', async () => '12 mg', null],
  [
    'stays readable if nothing can be read',
    () => Promise.reject('no network'),
    '20 mg, perhaps old',
  ],
])('what no screen shows any more %s', async (_, answer, known) => {
  const { openAnew } = await openAfterWeeklyDose();
  read.mockImplementation(answer);
  await press('button', 'Save');
  // From here on nothing more can be read, so what the reopened screen shows must have been kept
  // from before the save.
  read.mockReturnValue(new Promise(() => {}));
  await openAnew();
  expect(screen.queryByText(/20 mg/)?.props.children ?? null).toBe(known);
});

it('what is opened right after a save doesn’t count as not refreshed while it is read', async () => {
  jest.useFakeTimers();
  const { openAnew } = await openAfterWeeklyDose();
  read.mockReturnValue(new Promise(() => {}));
  await press('button', 'Save');
  await openAnew();
  // A string has to match the whole text, so '20 mg, perhaps old' would fail here.
  screen.getByText('20 mg');
});

it('what a colleague changes shows by itself, but not in a form, and nothing is asked from below', async () => {
  jest.useFakeTimers();
  steps = [Dose, EditedDose];
  read = jest.fn(async () => '20 mg');
  const { openAnew, goBack } = await openScreen(NextStep, {});
  const pass = () => act(() => jest.advanceTimersByTimeAsync(REFRESH));
  read.mockImplementation(async () => '12 mg');
  await pass();
  screen.getByText('12 mg');

  await openAnew();
  // Forgets the reads made on opening, but keeps the answer. What is counted next comes from the
  // passing time alone: the form has no interval, and the screen below is not in front.
  read.mockClear();
  await pass();
  expect(read).not.toHaveBeenCalled();
  await goBack();
  await pass();
  // One read is for coming back to the screen, the other for the pause that has passed since.
  expect(read).toHaveBeenCalledTimes(2);
});
