import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { envelope, openScreen } from '../../testing/openScreen';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import TopicMedia from './TopicMedia';

const NOTHING = 'Không có tài liệu nào được tải lên';

beforeEach(() => changeLanguage('en'));

it('doesn’t call a topic empty whose files can’t be asked for', async () => {
  const file = { id: 1, name: 'chart.png', path: 'chart.png', updated_at: '2024-07-03T02:05:00Z' };
  const getTopicMedias = jest
    .fn()
    .mockRejectedValueOnce({ message: NETWORK_ERROR })
    .mockResolvedValue(envelope([file]));
  await openScreen(TopicMedia, { getTopicMedias }, { TopicId: 8001 });
  expect(screen.queryByText(NOTHING)).toBeNull();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Reload' })));
  expect(screen.getByRole('button', { name: /chart\.png/ })).toBeOnTheScreen();
});

it('says so when there are none', async () => {
  await openScreen(TopicMedia, { getTopicMedias: async () => envelope([]) }, { TopicId: 8001 });
  expect(screen.getByText(NOTHING)).toBeOnTheScreen();
});
