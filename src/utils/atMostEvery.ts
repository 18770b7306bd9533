/** Runs at once, then once in each `pause` as long as it is called: the last call is never lost. */
export const atMostEvery = (pause: number, run: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWanted = false;
  const go = () => {
    isWanted = false;
    run();
    timer = setTimeout(() => {
      timer = undefined;
      if (isWanted) go();
    }, pause);
  };
  return {
    call() {
      if (timer) isWanted = true;
      else go();
    },
    end: () => clearTimeout(timer),
  };
};
