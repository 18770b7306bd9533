/*
 * Opens the question while a save is under way, then ends the save and expects the question to be
 * taken back once.
 */
import { act, renderHook } from '@testing-library/react-native';
import { alert } from '../utils/alert';
import { useDiscardQuestion } from './useDiscardQuestion';

jest.mock('../utils/alert');

it('no longer says that entries are being sent once that has failed', async () => {
  const takeBack = jest.fn();
  // Stands for the function that closes the alert, so its calls can be counted.
  jest.mocked(alert).mockReturnValue(takeBack);
  const { result, rerender } = renderHook(
    ({ isSaving }: { isSaving: boolean }) => useDiscardQuestion(!isSaving),
    { initialProps: { isSaving: true } },
  );
  await act(async () => result.current.ask(() => {}));
  expect(takeBack).not.toHaveBeenCalled();
  rerender({ isSaving: false });
  expect(takeBack).toHaveBeenCalledTimes(1);
});
