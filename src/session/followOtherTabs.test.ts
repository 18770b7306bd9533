import { QueryObserver } from '@tanstack/react-query';
import { reload } from '../api/reload';
import { otherTabs, type TabNews } from '../platform/tabs/otherTabs';
import { queryClient } from '../utils/queryClient';
import { followOtherTabs } from './followOtherTabs';

test('what is saved in one tab shows in the others, which tell nobody', async () => {
  const tell = jest.spyOn(otherTabs, 'tell');
  const listen = jest.spyOn(otherTabs, 'listen');
  followOtherTabs();
  const hear = listen.mock.lastCall?.[0] as (news: TabNews) => void;
  let dose = '20 mg';
  const shown = new QueryObserver(queryClient, { queryKey: ['dose', 7], queryFn: () => dose });
  const hide = shown.subscribe(() => {});
  await reload(['dose']);

  dose = '12 mg';
  const [news] = tell.mock.lastCall ?? [];
  hear(news as TabNews);
  await new Promise(setImmediate);
  expect(shown.getCurrentResult().data).toBe('12 mg');
  expect(tell).toHaveBeenCalledTimes(1);
  hide();
});
