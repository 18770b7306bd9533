/*
 * Runs the media screen against fake endpoints and reads what it shows. The cases keep three
 * outcomes apart: a list that failed to load, a list that loaded empty, and a list whose files
 * must be matched with their senders. Each test adds its own getTopicMedias to the shared thread,
 * while the last one also replaces getTopicComments to spread senders over two pages.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { envelope, openScreen } from '../../testing/openScreen';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import TopicMedia from './TopicMedia';

const NOTHING = 'Không có tài liệu nào được tải lên';

const file = { id: 1, name: 'chart.png', path: 'chart.png', updated_at: '2024-07-03T02:05:00Z' };
const patient = { name: 'Nguyễn Thị Hoa' };
const colleague = { name: 'Phạm Thị Ngọc Lan' };

/** The topic itself has a file, too. */
const thread = {
  getTopicDetail: async () => envelope({ medias: [file], doctor: null, person: patient }),
  getTopicComments: async () => envelope({ data: [], current_page: 1, last_page: 1 }),
};

beforeEach(() => changeLanguage('en'));

it('doesn’t call a topic empty whose files can’t be asked for', async () => {
  // The first request fails and each later one succeeds, so the file can appear only after Reload
  // has asked again.
  const getTopicMedias = jest
    .fn()
    .mockRejectedValueOnce({ message: NETWORK_ERROR })
    .mockResolvedValue(envelope([file]));
  await openScreen(TopicMedia, { ...thread, getTopicMedias }, { TopicId: 8001 });
  expect(screen.queryByText(NOTHING)).toBeNull();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Reload' })));
  expect(screen.getByRole('button', { name: /chart\.png/ })).toBeOnTheScreen();
});

it('says so when there are none', async () => {
  const getTopicMedias = async () => envelope([]);
  await openScreen(TopicMedia, { ...thread, getTopicMedias }, { TopicId: 8001 });
  expect(screen.getByText(NOTHING)).toBeOnTheScreen();
});

it('names who has sent each file: a colleague’s photo of a meter would pass for the patient’s', async () => {
  const meter = { ...file, id: 2, name: 'meter.png' };
  // The colleague's file sits on the second page: its sender stays unknown unless the screen reads
  // past the first.
  const comments = [
    [{ medias: [], doctor: null, person: patient }],
    [{ medias: [meter], doctor: colleague, person: null }],
  ];
  await openScreen(
    TopicMedia,
    {
      ...thread,
      getTopicMedias: async () => envelope([file, meter]),
      // Pages count from 1 and the array from 0, so page 2 answers with comments[1] and a
      // last_page of 2.
      getTopicComments: async (_: number, { page }: { page: number }) =>
        envelope({ data: comments[page - 1], current_page: page, last_page: comments.length }),
    },
    { TopicId: 8001 },
  );
  const row = (name: RegExp) => screen.getByRole('button', { name });
  // The bullet and the end anchor pin the whole label: the patient's name follows "Patient: ", the
  // colleague's stands alone.
  expect(row(/chart\.png/)).toHaveTextContent(/• Patient: Nguyễn Thị Hoa$/);
  expect(row(/meter\.png/)).toHaveTextContent(/• Phạm Thị Ngọc Lan$/);
});
