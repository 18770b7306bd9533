import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

const unfinished = createStore<number>(() => 0);

/** For photos that were picked, but reach their form only when `work` is done */
export const preparing = async <Result>(work: Promise<Result>) => {
  unfinished.setState((count) => count + 1);
  try {
    return await work;
  } finally {
    unfinished.setState((count) => count - 1);
  }
};

/** A form sent meanwhile would go without the photos that the doctor has just picked. */
export const useIsPreparing = () => useStore(unfinished, (count) => count > 0);
