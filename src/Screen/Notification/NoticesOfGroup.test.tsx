/*
 * Checks marking all notices of a group as read, once while the list is still loading and once
 * when the server refuses. Both tests judge by the label on the single listed notice.
 */
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { press } from '../../testing/press';
import { showAlert } from '../../utils/showAlert';
import NoticesOfGroup from './NoticesOfGroup';

jest.mock('../../utils/showAlert');

/**
 * One page with one notice, of which only the time of reading varies: null means unread.
 */
const listed = (read_at: string | null) => {
  const notice = { id: 1, type: '', title: 'Invited', created_at: '2026-12-24 10:00:00', data: {} };
  return envelope({ data: [{ ...notice, read_at }], current_page: 1, last_page: 1 });
};
const getNotifications = jest.fn();
const markAsReadAll = jest.fn();
const backEnd = { getNotifications, markAsReadAll };
const open = () => openScreen(NoticesOfGroup, backEnd, { type: 'circle' });

beforeEach(() => changeLanguage('en'));

it('shows all as read also when the doctor asks for it before the notices are there', async () => {
  // Holds the first request open until the test calls this, so that the button is pressed before
  // any notice is there.
  let answer = (_: unknown) => {};
  getNotifications.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  getNotifications.mockResolvedValue(listed('2026-12-24 10:05:00'));
  markAsReadAll.mockResolvedValue(envelope(null));
  await open();
  await press('button', 'Mark all as read');
  // The late answer still says unread; "Read" can only come from the list being requested again,
  // which then gets the time of reading.
  await act(async () => answer(listed(null)));
  expect(screen.getByLabelText('Read')).toBeOnTheScreen();
});

it('says that they couldn’t be marked', async () => {
  getNotifications.mockResolvedValue(listed(null));
  markAsReadAll.mockRejectedValue(refusal(500));
  await open();
  await press('button', 'Mark all as read');
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('Unread')).toBeOnTheScreen();
});
