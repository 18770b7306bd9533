import { QueryObserver } from '@tanstack/react-query';
import { reload, sendMark } from '../api/reload';
import { otherTabs, type TabNews } from '../platform/tabs/otherTabs';
import { queryClient } from '../utils/queryClient';
import { followOtherTabs } from './followOtherTabs';

const tell = jest.spyOn(otherTabs, 'tell');
const listen = jest.spyOn(otherTabs, 'listen');

/** What another tab does with the last news. */
const hear = async () => {
  const [news] = tell.mock.lastCall ?? [];
  tell.mockClear();
  listen.mock.lastCall?.[0](news as TabNews);
  await jest.advanceTimersByTimeAsync(0);
};

// Real ones would keep the answers, and the tests running, for minutes.
beforeEach(() => jest.useFakeTimers());

test('what is saved or read in one tab shows in the others, which tell nobody', async () => {
  followOtherTabs();
  let dose = '20 mg';
  const shown = new QueryObserver(queryClient, { queryKey: ['dose', 7], queryFn: () => dose });
  shown.subscribe(() => {});
  await reload(['dose']);

  dose = '12 mg';
  await hear();
  expect(shown.getCurrentResult().data).toBe('12 mg');
  expect(tell).not.toHaveBeenCalled();

  sendMark(Promise.reject(new Error('Refused')), ['dose']);
  await jest.advanceTimersByTimeAsync(0);
  expect(tell).not.toHaveBeenCalled();
  dose = '10 mg, read';
  sendMark(Promise.resolve(), ['dose']);
  await jest.advanceTimersByTimeAsync(0);
  expect(shown.getCurrentResult().data).toBe('12 mg');
  await hear();
  expect(shown.getCurrentResult().data).toBe('10 mg, read');
});
