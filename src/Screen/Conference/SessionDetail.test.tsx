/*
 * Opens the talk page with a made-up session and checks the order of its facts and when the join
 * button is there.
 */
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { openScreen } from '../../testing/openScreen';
import SessionDetail from './SessionDetail';

// With the entry hook replaced, the join bar can be drawn without entering a room.
jest.mock('./shared/useRoomEntry', () => ({ useRoomEntry: () => ({ isBusy: false }) }));

const MINUTE = 60_000;

afterEach(() => jest.useRealTimers());

const openTalk = async (talk: object) => {
  await changeLanguage('en');
  const circle_session_data = { id: 5, title: 'Insulin', duration: 30, ...talk };
  const getConferenceSchedulesDetails = async () => ({
    status: 200,
    data: { circle_session_data },
  });
  return openScreen(SessionDetail, { getConferenceSchedulesDetails }, { schedule_id: 5 });
};

test('who speaks stands between the title and how long it takes', async () => {
  await openTalk({ circle_schedule_speakers: [{ user_id: 7, user_speaker: { name: 'Lan' } }] });
  const facts = screen.getAllByText(/^(Insulin|Lan|30 minutes)$/);
  const words = facts.map(({ props }) => props.children);
  // The title may also stand in the page's header, so the last three matches are compared.
  expect(words.slice(-3)).toEqual(['Insulin', 'Lan', '30 minutes']);
});

test('whoever waits for a talk on its page can enter as soon as it begins, until it is over', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  await openTalk({
    schedule_date: Date.now() + MINUTE,
    circle_info: { id: 4, name: 'Plenary' },
  });
  const ways = () => screen.queryAllByRole('button', { name: 'Join live session' }).length;
  // The talk starts after 1 minute and lasts 30. At minute 2 it is running; at minute 33 it has
  // been over for 2.
  const wait = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * MINUTE));
  expect(ways()).toBe(0);
  await wait(2);
  expect(ways()).toBe(1);
  await wait(31);
  expect(ways()).toBe(0);
});
