/*
 * Checks the circle's edit form and its delete dialog against a made-up back end. An answer
 * without a circle must leave the form open, the dialog must accept what Vietnamese keyboards make
 * of "yes", and a saved form must stay until the fresh circle has been read. The last case opens
 * two screens in turn, so that what shows after closing can be checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { useCircle } from '../queries';
import { DeleteCircleModal } from './DeleteCircleModal';
import EditCircle from './EditCircle';

const circle = { id: 7, name: 'Thyroid', description: '', type: 1 };

// The first test leaves an unsaved name for circle 7, and the last one expects to find "Thyroid"
// in the form of that same circle.
afterEach(() => drafts.forget());

it('a circle that the answer doesn’t hold counts neither as saved nor as deleted', async () => {
  await changeLanguage('en');
  const empty = jest.fn(async () => envelope(undefined));
  const { openRoute } = await openScreen(
    EditCircle,
    { getCircleDetail: async () => envelope(circle), updateCircle: empty, deleteCircle: empty },
    { circle_detail: circle },
  );
  fireEvent.changeText(screen.getByDisplayValue('Thyroid'), 'Thyroid and more');
  await press('button', 'Save');
  expect(empty).toHaveBeenCalledTimes(1);
  expect(openRoute()).toBe('Screen');

  await press('button', 'Delete Circle');
  fireEvent.changeText(screen.getByLabelText(/^Enter "Yes"/), 'yes');
  await press('button', 'Delete');
  expect(empty).toHaveBeenCalledTimes(2);
  expect(openRoute()).toBe('Screen');
});

it.each([
  ['Yes', true],
  // What a Vietnamese keyboard makes of it, on a phone and under Windows
  ['Yé', true],
  ['Yé'.normalize('NFD'), true],
  ['không', false],
])('deletes a circle after the word %s: %s', async (word, isDeleted) => {
  await changeLanguage('vi');
  const onConfirm = jest.fn();
  render(<DeleteCircleModal visible onClose={() => {}} onConfirm={onConfirm} />);
  fireEvent.changeText(screen.getByLabelText(/^Nhập "Yes"/), word);
  await press('button', 'Xoá');
  expect(onConfirm).toHaveBeenCalledTimes(Number(isDeleted));
});

const Name = () => <Text>{useCircle(circle.id).data?.name}</Text>;
const steps = [Name, EditCircle];
const NextStep = () => {
  // The initializer runs once per mounted screen: the first takes `Name`, the second `EditCircle`.
  // It has to be wrapped in a function, as React would call a component passed directly.
  const [Screen = Name] = useState(() => steps.shift());
  return <Screen />;
};

it('closes only when the changed circle can be seen below', async () => {
  await changeLanguage('en');
  const getCircleDetail = jest.fn(async () => envelope(circle));
  const read = Promise.withResolvers<ReturnType<typeof envelope>>();
  const updateCircle = async () => {
    // From here on, reading the circle hangs until the test resolves `read`, which holds the
    // reload after saving open.
    getCircleDetail.mockReturnValue(read.promise);
    return envelope(circle);
  };
  const requests = { getCircleDetail, updateCircle };
  const { openAnew } = await openScreen(NextStep, requests, { circle_detail: circle });
  await openAnew();
  fireEvent.changeText(screen.getByDisplayValue('Thyroid'), 'Thyroid and more');
  await press('button', 'Save');
  screen.getByDisplayValue('Thyroid and more');
  await act(async () => read.resolve(envelope({ ...circle, name: 'Thyroid and more' })));
  // `getByText` doesn't look at input values, so this text comes from `Name` and not from the
  // form.
  screen.getByText('Thyroid and more');
});
