/*
 * Checks what the card of a coming meeting writes for each way of repeating, and where a press on
 * it leads. Navigation and the global event logger are replaced by mocks, so a press can be
 * checked by the calls it makes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { UpcomingMeeting } from '../../../api/records/workspaces';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { ComingMeeting } from './ComingMeeting';

jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));

const logEvent = jest.fn();
globalThis.$amp = { logEvent } as never;

/**
 * Returns the very item that was drawn, so that a test can expect it again in the navigation
 * params.
 */
const draw = (fields: object) => {
  const item = { id: 7, title: 'Ward round', time: '07:05:00', ...fields } as UpcomingMeeting;
  render(<ComingMeeting item={item} />);
  return item;
};

test.each([
  ['once', { repeat_type: 0, date: '2024-03-09' }, ['07:05', '09/03/24']],
  ['every day', { repeat_type: 1, date: '2024-03-09' }, ['07:05', 'Daily']],
  ['every week', { repeat_type: 2, date: '2024-03-09' }, ['07:05', 'Thứ bảy', 'Weekly']],
  ['on an unknown weekday', { repeat_type: 2 }, ['07:05', 'Weekly']],
])('when a room meets: %s', async (_, fields, expected) => {
  await changeLanguage('en');
  draw(fields);
  // The pattern matches any text that is not empty, so the comparison covers the whole card in
  // order: time, days, title.
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts).toEqual([...expected, 'Ward round']);
});

test.each([
  [1, true],
  [2, false],
])('a room of type %d opens as a meeting room: %s', (type, is_meeting) => {
  const item = draw({ type });
  fireEvent.press(screen.getByRole('button'));
  // The mocks are not reset between the cases, hence the check of the last call.
  expect(navigate).toHaveBeenLastCalledWith('DisciplinaryDetailScreen', { item, is_meeting });
  expect(logEvent).toHaveBeenLastCalledWith(
    'Open MTD room',
    expect.objectContaining({ Screen: 'Home', 'room id': 7, 'room name': 'Ward round' }),
  );
});
