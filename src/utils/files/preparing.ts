import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

const unfinished = createStore<number>(() => 0);

/**
 * For what the doctor picks, which reaches its form only when `work` is done. That begins with the
 * picker: phones go on copying and converting for seconds after it has closed.
 */
export const preparing = async <Result>(work: Promise<Result>) => {
  unfinished.setState((count) => count + 1);
  try {
    return await work;
  } finally {
    unfinished.setState((count) => count - 1);
  }
};

/** A form sent meanwhile would go without what the doctor has just picked. */
export const useIsPreparing = () => useStore(unfinished, (count) => count > 0);
