import { useEffect } from 'react';

const nothing = () => false;

let isDropped = false;

/** Before the app reloads the page itself, whose forms may not have closed yet. */
export const dropUnloadQuestion = () => {
  isDropped = true;
};

/**
 * Turns on the browser's own question before a page with unsaved entries is closed or reloaded, unless
 * they are kept by then.
 */
export const useUnloadQuestion = (isUnsaved: boolean, isKept = nothing) => {
  useEffect(() => {
    if (!isUnsaved) return;
    const ask = (event: BeforeUnloadEvent) => {
      if (!isDropped && !isKept()) event.preventDefault();
    };
    window.addEventListener('beforeunload', ask);
    return () => window.removeEventListener('beforeunload', ask);
  }, [isUnsaved, isKept]);
};
