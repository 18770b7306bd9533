/*
 * Checks with fake timers when useSearchBox reports the typed text, and in what form.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '../../store/store';
import { useSearchBox } from './useSearchBox';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

test('what is typed is searched for once, after a pause, and an emptied box shows all at once', async () => {
  jest.useFakeTimers();
  const report = jest.fn();
  const { result } = await renderHook(() => useSearchBox(report), { wrapper });
  // Each text follows the former by 300 ms, less than the pause of 500, so its timer is cleared
  // before it fires.
  for (const text of ['l', 'lã', 'lão\u00A0khoa ']) {
    await act(async () => result.current.setText(text));
    await act(async () => jest.advanceTimersByTime(300));
  }
  // The one report so far is that of the empty box at the start.
  expect(report.mock.calls).toEqual([['']]);
  // Now 600 ms have gone by since the last text. It arrives with a plain space inside and none at
  // its end.
  await act(async () => jest.advanceTimersByTime(300));
  expect(report.mock.calls).toEqual([[''], ['lão khoa']]);
  await act(async () => result.current.setText(''));
  expect(report).toHaveBeenLastCalledWith('');
});
