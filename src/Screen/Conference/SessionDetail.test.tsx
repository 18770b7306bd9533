import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { openScreen } from '../../testing/openScreen';
import SessionDetail from './SessionDetail';

jest.mock('./shared/useRoomEntry', () => ({ useRoomEntry: () => ({ isBusy: false }) }));

const MINUTE = 60_000;

afterEach(() => jest.useRealTimers());

test('whoever waits for a talk on its page can enter as soon as it begins, until it is over', async () => {
  await changeLanguage('en');
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  const talk = {
    id: 5,
    title: 'Insulin',
    schedule_date: Date.now() + MINUTE,
    duration: 30,
    circle_info: { id: 4, name: 'Plenary' },
  };
  await openScreen(
    SessionDetail,
    {
      getConferenceSchedulesDetails: async () => ({
        status: 200,
        data: { circle_session_data: talk },
      }),
    },
    { schedule_id: 5 },
  );
  const ways = () => screen.queryAllByRole('button', { name: 'Join live session' }).length;
  const wait = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * MINUTE));
  expect(ways()).toBe(0);
  await wait(2);
  expect(ways()).toBe(1);
  await wait(31);
  expect(ways()).toBe(0);
});
