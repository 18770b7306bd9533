/*
 * Opens ResultsScreen with faked requests and checks which days and rooms it asks the server for.
 * Each test begins with an empty AsyncStorage, workspace 301 and a clock set to 18:30 UTC on 4
 * March 2024. What a test wants remembered must therefore be written before openScreen, as the
 * screen reads it when it opens.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react-native';
import { ownChoices } from '../../../session/ownChoices';
import { SetWorkspaceAction } from '../../../store/actions';
import { store } from '../../../store/store';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import ResultsScreen from './ResultsScreen';

const answer = (data: unknown) => ({ status: 200, data });
const rooms = [
  { id: 1, name: 'Room A' },
  { id: 2, name: 'Room B' },
];
const getHealthRecordList = jest.fn(async () =>
  answer({ data: [], page: { page_num: 1, total_page: 1 } }),
);
const requests = {
  getHealthRecordList,
  getListCRFilter: async () => answer({ data: rooms }),
};
/**
 * The arguments of the latest call, as an array; that is why the expectations wrap their one
 * object in brackets. The mock declares no parameters, so the cast is needed to compare them.
 */
const asked = () => getHealthRecordList.mock.lastCall as unknown;

beforeEach(async () => {
  await AsyncStorage.clear();
  store.dispatch(SetWorkspaceAction(301));
  // Still yesterday in Greenwich
  jest.useFakeTimers({ now: new Date('2024-03-04T18:30:00Z'), doNotFake: ['queueMicrotask'] });
});

it('asks for the hospital’s today, and for the rooms in the order of choosing', async () => {
  await openScreen(ResultsScreen, requests);
  // 18:30 UTC is 01:30 on 5 March in Vietnam, seven hours ahead, so the span is the 5th from its
  // first to its last second.
  const span = { from: '2024-03-05 00:00:00', to: '2024-03-05 23:59:59' };
  expect(asked()).toEqual([expect.objectContaining({ ...span, clinic_id: 301, cr_id: '' })]);

  await press('button', 'Lựa chọn phòng khám');
  // B before A, against the order of the list, so that '2,1' can only come from the order of
  // choosing.
  await press('checkbox', 'Room B');
  await press('checkbox', 'Room A');
  expect(asked()).toEqual([expect.objectContaining({ cr_id: '2,1' })]);
  // Whole rooms are stored and not just ids, so their names are known without the clinic's list.
  expect(await ownChoices.read('selectedItemsCR')).toBe(JSON.stringify([rooms[1], rooms[0]]));
  await press('checkbox', 'Room B');
  // The list is empty, and the way back to all rooms is still there.
  expect(screen.getByRole('button', { name: 'Room A' })).toBeVisible();
});

it('starts with the rooms that the phone remembers, and with all when it can’t', async () => {
  await ownChoices.write('selectedItemsCR', JSON.stringify([rooms[1]]));
  await openScreen(ResultsScreen, requests);
  // One call only: the screen waits for the remembered rooms instead of asking for all of them
  // first.
  expect(getHealthRecordList).toHaveBeenCalledTimes(1);
  expect(asked()).toEqual([expect.objectContaining({ cr_id: '2' })]);
  await ownChoices.write('selectedItemsCR', '{broken');
  await openScreen(ResultsScreen, requests);
  expect(asked()).toEqual([expect.objectContaining({ cr_id: '' })]);
});

it('lets go of a room that the clinic has closed', async () => {
  // Room 3 isn't among those the server lists, so its name and its checkbox can only come from
  // what was stored.
  await ownChoices.write('selectedItemsCR', JSON.stringify([{ id: 3, name: 'Room C' }]));
  await openScreen(ResultsScreen, requests);
  await press('button', 'Room C');
  await press('checkbox', 'Room C');
  expect(asked()).toEqual([expect.objectContaining({ cr_id: '' })]);
});

it('goes on to the new day while only the first one is picked', async () => {
  await openScreen(ResultsScreen, requests);
  await press('button', /^(Filter|Bộ lọc)$/);
  await press('button', /^Từ ngày/);
  await press('button', /^(Confirm|Xác nhận)$/);
  await press('button', 'Lưu');
  // 17:00 UTC is midnight in Vietnam, where 6 March begins. The minute that passes next lets the
  // screen notice it: the end moves on to the 6th, while the saved first day stays the 5th.
  jest.setSystemTime(new Date('2024-03-05T17:00:00Z'));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  const span = { from: '2024-03-05 00:00:00', to: '2024-03-06 23:59:59' };
  expect(asked()).toEqual([expect.objectContaining(span)]);
});
