/*
 * Edits a stored comment and a stored topic through the same screen, with a save that fails once
 * and then succeeds. The table pairs isComment with the endpoint that must be called; only that
 * endpoint is faked by the test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import TopicCreate from './TopicCreate';

/**
 * Silences the native alert and records its calls, so a failed save can be counted.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));

beforeEach(() => changeLanguage('en'));

it.each([
  ['comment', true, 'updateComment'],
  ['topic', false, 'updateTopic'],
])('changes a %s and leaves only when that is saved', async (_, isComment, endpoint) => {
  // First a refusal with status 500, then success: one press must keep the screen open, the next
  // must leave it.
  const update = jest.fn().mockRejectedValueOnce(refusal(500)).mockResolvedValue(envelope(null));
  const stored = { id: 4, name: 'stored.pdf', path: 'stored.pdf' };
  const { openRoute } = await openScreen(
    TopicCreate,
    { [endpoint]: update },
    { id: 3, note: 'More salt', medias: [stored], isComment },
  );
  expect(screen.getByText('stored.pdf')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('Content'), 'Less salt');
  await send();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(openRoute()).toBe('Screen');
  await send();
  expect(update).toHaveBeenLastCalledWith(3, expect.anything());
  expect(openRoute()).toBe('Before');
});
