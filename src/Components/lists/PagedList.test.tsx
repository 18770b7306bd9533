/*
 * Tests PagedList together with usePages against a mocked back end, from loading further pages to
 * reading the rows anew and warning of old ones. A test gives getListPatient its answers, opens
 * the screen, and then calls the list's own handlers through reachEnd and refresh. Answers set
 * after openScreen don't touch the first load, so the order of these steps matters. What counts is
 * the rows and warnings on the screen, and in some tests the calls made.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { backEnd } from '../../api/backEnd';
import { allRows, uncountedPage, usePages } from '../../api/pages';
import { READ_OFTEN } from '../../api/useScreenQuery';
import { changeLanguage } from '../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { taps } from '../../utils/taps';
import { ScreenFrame } from '../frame/ScreenFrame';
import { HeaderCustom } from '../headers/HeaderCustom';
import { PagedList } from './PagedList';

const Patients = () => {
  const pages = usePages({
    ...READ_OFTEN,
    queryKey: ['patients'],
    // With one row to a page, Patient 2 on the screen shows that page 2 has come.
    load: (page) => backEnd().getListPatient({ limit: 1, page }),
  });
  return (
    <PagedList pages={pages} renderRow={({ name }: { name: string }) => <Text>{name}</Text>} />
  );
};

const WithHeader = () => (
  <ScreenFrame>
    <HeaderCustom title="Patients" />
    <Patients />
  </ScreenFrame>
);

/**
 * One page out of three. Without ids it holds a row with the page's own number: page 2 gives
 * Patient 2.
 */
const pageOf = (page: number, ids = [page]) => {
  const data = ids.map((id) => ({ id, name: `Patient ${id}` }));
  return envelope({ data, current_page: page, last_page: 3 });
};

/**
 * Nothing scrolls in a test, so the list is told by hand that its end was reached.
 */
const reachEnd = () =>
  fireEvent(screen.UNSAFE_getByType(require('react-native').FlatList), 'endReached');
/**
 * Does what pulling the list down would do, and returns what the handler returns, so that act can
 * wait for it.
 */
const refresh = () =>
  screen.UNSAFE_getByType(require('react-native').FlatList).props.refreshControl.props.onRefresh();

// The tests look for English texts, such as Reload.
beforeEach(() => changeLanguage('en'));

it('goes on to the next page when its end is reached while the rows are read anew', async () => {
  // Replaced by the resolver once the held request has begun; calling it before that does nothing.
  let answer = () => {};
  const getListPatient = jest.fn(async ({ page }: { page: number }) => pageOf(page));
  await openScreen(Patients, { getListPatient });
  // Holds back just the next call, the one that refresh makes.
  getListPatient.mockImplementationOnce(async ({ page }) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return pageOf(page);
  });
  // With void, act doesn't wait for the refresh, which can't end before answer() is called below.
  await act(async () => void refresh());
  await act(async () => reachEnd());
  expect(screen.queryByText('Patient 2')).toBeNull();
  // The end isn't reached a second time: the wish for page 2 must have been kept while page 1 was
  // read.
  await act(async () => answer());
  expect(screen.getByText('Patient 2')).toBeOnTheScreen();
});

it('loads the next page after all when it was on its way while the rows were read anew', async () => {
  const getListPatient = jest.fn(async ({ page }: { page: number }) => pageOf(page));
  await openScreen(Patients, { getListPatient });
  // Page 2 never answers this first request, so it can show up only through another one, made
  // after the refresh.
  getListPatient.mockReturnValueOnce(new Promise(() => {}));
  await act(async () => reachEnd());
  await act(async () => refresh());
  expect(screen.getByText('Patient 2')).toBeOnTheScreen();
});

it('says so of a row that can’t be drawn, and shows the others', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // React throws on an object as the child of a text, so the first row fails while the second can
  // be drawn.
  const [odd, sound] = [
    { id: 1, name: { a: 1 } },
    { id: 2, name: 'Patient 2' },
  ];
  let data: object[] = [odd, sound];
  const getListPatient = async () => envelope({ data, current_page: 1, last_page: 1 });
  await openScreen(Patients, { getListPatient });
  expect(screen.getByText('Patient 2')).toBeOnTheScreen();
  expect(screen.getByText(/can't be shown/)).toBeOnTheScreen();
  // The same id comes back with a name that can be drawn: the failure must go with the old record.
  data = [{ ...odd, name: 'Patient 1' }, sound];
  await act(async () => refresh());
  expect(screen.getByText('Patient 1')).toBeOnTheScreen();
});

it('says of rows that they may be out of date when they could not be read anew', async () => {
  const getListPatient = jest.fn(async ({ page }: { page: number }) => pageOf(page));
  await openScreen(Patients, { getListPatient });
  expect(screen.queryByRole('alert')).toBeNull();
  getListPatient.mockRejectedValueOnce(refusal(500));
  await act(async () => refresh());
  // New rows below them don't make them any newer.
  await act(async () => reachEnd());
  // Reaching the end loads nothing while the rows are old.
  expect(screen.queryByText('Patient 2')).toBeNull();
  expect(screen.getByText('Patient 1')).toBeOnTheScreen();
  expect(screen.getByText(/may be out of date/)).toBeOnTheScreen();
  const [again] = screen.getAllByText('Reload');
  // getAllByText throws by itself when it finds none; this check is for the type.
  if (!again) throw new Error('The rows can be read anew');
  await act(async () => fireEvent.press(again));
  expect(screen.queryByText(/may be out of date/)).toBeNull();
  // Page 2 comes without the end being reached again.
  expect(screen.getByText('Patient 2')).toBeOnTheScreen();
});

it('reads all its pages anew although the line broke for a moment under the later ones', async () => {
  const getListPatient = jest.fn(async ({ page }: { page: number }) => pageOf(page));
  await openScreen(Patients, { getListPatient });
  // One turn for each character, 10 in all, which is more than three pages need.
  for (const _ of 'to the end') await act(async () => reachEnd());
  const first = Promise.withResolvers<ReturnType<typeof pageOf>>();
  getListPatient.mockReturnValueOnce(first.promise);
  // These wait behind the held answer for page 1. Two calls are turned down, then the mock answers
  // as before, so the refresh succeeds only if it tries again.
  for (const _ of [2, 3]) getListPatient.mockRejectedValueOnce({ message: 'Network Error' });
  await act(async () => void refresh());
  await act(async () => first.resolve(pageOf(1)));
  expect(screen.getByText('Patient 3')).toBeOnTheScreen();
  expect(screen.queryByText(/may be out of date/)).toBeNull();
});

it('says so by itself only once the rows have been old for a while, and until they are read', async () => {
  jest.useFakeTimers();
  const getListPatient = jest.fn(async () => pageOf(1));
  await openScreen(Patients, { getListPatient });
  const isOldAfter = async (seconds: number) => {
    // The async variant lets promises settle between the timers, so that answers arrive while the
    // time runs on.
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return !!screen.queryByText(/may be out of date/);
  };
  getListPatient.mockRejectedValueOnce(refusal(500));
  // The checks are made 61, 121, 261 and 281 seconds after opening. A single failure brings no
  // warning. From 121 on all reads fail, and the warning appears between 140 and 160 seconds
  // later.
  expect(await isOldAfter(61)).toBe(false);
  expect(await isOldAfter(60)).toBe(false);
  getListPatient.mockRejectedValue(refusal(500));
  expect(await isOldAfter(140)).toBe(false);
  expect(await isOldAfter(20)).toBe(true);
  // A read that is still under way doesn't take the warning back.
  getListPatient.mockReturnValue(new Promise(() => {}));
  expect(await isOldAfter(60)).toBe(true);
  jest.useRealTimers();
});

it('shows a row once, as it is by now, that a new one has pushed onto the next page', async () => {
  const getListPatient = async ({ page }: { page: number }) => {
    // Row 1 is on each page, and its name tells which page it was read from: the later reading
    // must win.
    const data = [{ id: 1, name: `Patient 1, read ${page}` }];
    if (page === 2) data.push({ id: 2, name: 'Patient 2' });
    return envelope({ data, current_page: page, last_page: 3 });
  };
  await openScreen(Patients, { getListPatient });
  await act(async () => reachEnd());
  expect(screen.getAllByText(/^Patient/).map(({ children }) => children.join(''))).toEqual([
    'Patient 1, read 2',
    'Patient 2',
  ]);
});

it('shows all rows of a service that gives them no id', async () => {
  // Without ids nothing tells the rows apart as records, and neither may be dropped as a double of
  // the other.
  const data = [{ name: 'Patient 1' }, { name: 'Patient 2' }];
  const getListPatient = async () => envelope({ data, current_page: 1, last_page: 1 });
  await openScreen(Patients, { getListPatient });
  expect(screen.getAllByText(/^Patient/)).toHaveLength(2);
});

it('goes on when a page brings nothing to show: the list has no new end to be reached', async () => {
  // Pages 1 and 2 are empty and page 3 has a row. The test never reaches the end itself, so the
  // list must go on by its own.
  const getListPatient = async ({ page }: { page: number }) => pageOf(page, page < 3 ? [] : [3]);
  await openScreen(Patients, { getListPatient });
  expect(screen.getByText('Patient 3')).toBeOnTheScreen();
});

it('asks for each page once, also a service that names no page', async () => {
  const getListPatient = jest.fn(async ({ page }: { page: number }) =>
    envelope({ data: [{ id: page, name: `Patient ${page}` }], meta: { last_page: 3 } }),
  );
  await openScreen(Patients, { getListPatient });
  // The end is reached 21 times, but after page 3 no further call may follow.
  for (const _ of 'to the end and beyond') await act(async () => reachEnd());
  expect(getListPatient.mock.calls.map(([{ page }]) => page)).toEqual([1, 2, 3]);
  // Forgets the calls but keeps the answers, so that the count below is that of allRows alone.
  getListPatient.mockClear();
  const load = (page: number) => backEnd().getListPatient({ limit: 1, page });
  expect((await allRows(load)).map(({ id }) => id)).toEqual([1, 2, 3]);
  expect(getListPatient).toHaveBeenCalledTimes(3);
});

it('misses nobody when a row has gone from the pages before', async () => {
  let ids = [1, 2, 3];
  const getListPatient = async ({ page }: { page: number }) => {
    const data = ids.slice(page - 1, page).map((id) => ({ id, name: `Patient ${id}` }));
    return envelope({ data, current_page: page, last_page: ids.length, total: ids.length });
  };
  await openScreen(Patients, { getListPatient });
  // Once row 1 is gone, row 2 moves to page 1, which has been read already, and page 2 holds row
  // 3. Taking page 2 alone would skip row 2, so page 1 has to be read again.
  ids = [2, 3];
  await act(async () => reachEnd());
  expect(screen.getByText('Patient 2')).toBeOnTheScreen();
  expect(screen.getByText('Patient 3')).toBeOnTheScreen();
  expect(screen.queryByText('Patient 1')).toBeNull();
});

it('takes no tap for a moment when others have pushed its rows down, unlike after more rows', async () => {
  const move = jest.spyOn(taps, 'move');
  let ids = [2];
  const getListPatient = jest.fn(async ({ page }: { page: number }) =>
    page === 1 ? pageOf(1, ids) : pageOf(page, [page * 10]),
  );
  await openScreen(Patients, { getListPatient });
  await act(async () => reachEnd());
  expect(screen.getByText('Patient 20')).toBeOnTheScreen();
  // The same rows come back and nothing moves. Next, row 1 arrives above row 2, which is the first
  // move; the failed refresh at the end, with no header to tell of it, is the second.
  await act(async () => refresh());
  expect(move).not.toHaveBeenCalled();
  ids = [1, 2];
  await act(async () => refresh());
  expect(move).toHaveBeenCalledTimes(1);
  getListPatient.mockRejectedValueOnce(refusal(500));
  await act(async () => refresh());
  expect(move).toHaveBeenCalledTimes(2);
});

it('has the header say that rows may be old, so that none of them moves', async () => {
  // spyOn gives back a spy that is still in place from an earlier test, so its calls are cleared
  // first.
  const move = jest.spyOn(taps, 'move').mockClear();
  const getListPatient = jest.fn(async ({ page }: { page: number }) => pageOf(page));
  await openScreen(WithHeader, { getListPatient });
  getListPatient.mockRejectedValueOnce(refusal(500));
  await act(async () => refresh());
  expect(screen.getByText(/may be out of date/)).toBeOnTheScreen();
  const [again] = screen.getAllByRole('button', { name: 'Reload' });
  if (!again) throw new Error('The rows can be read anew');
  await act(async () => fireEvent.press(again));
  expect(screen.queryByText(/may be out of date/)).toBeNull();
  // Neither the coming nor the going of the warning has moved the rows, unlike in the test above,
  // which has no header.
  expect(move).not.toHaveBeenCalled();
});

it('keeps all that was loaded of a list that doesn’t tell how long it is', async () => {
  let ids = [1, 2, 3, 4];
  const getListPatient = async ({ page }: { page: number }) => {
    const data = ids.slice(page - 1, page).map((id) => ({ id, name: `Patient ${id}` }));
    // The last argument is true for a full page, which is one row here. Pages 1 to 4 are full,
    // page 5 is empty.
    return envelope(uncountedPage(data, page, data.length === 1));
  };
  await openScreen(Patients, { getListPatient });
  const list = () => screen.UNSAFE_getByType(require('react-native').FlatList).props;
  const read = () => list().data.map(({ id }: { id: number }) => id);
  for (const _ of 'to the end and beyond') await act(async () => reachEnd());
  await act(async () => refresh());
  expect(read()).toEqual([1, 2, 3, 4]);
  // The new row shifts the others by one page: row 4 is now on page 5, which was empty before, and
  // must not get lost.
  ids = [0, ...ids];
  await act(async () => refresh());
  expect(read()).toEqual([0, 1, 2, 3, 4]);
});
