/**
 * Runs tasks in order, `size` of them at a time with a `pause` (in milliseconds) between, so that
 * the screen stays responsive.
 */
export const inBatches = (size: number, pause: number) => {
  const waiting: (() => void)[] = [];
  let left = size;
  let isPausing = false;

  const run = () => {
    const portion = waiting.splice(0, left);
    left -= portion.length;
    if (portion.length > 0 && !isPausing) {
      isPausing = true;
      setTimeout(goOn, pause);
    }
    for (const task of portion) task();
  };

  const goOn = () => {
    left = size;
    isPausing = false;
    run();
  };

  return (task: () => void) => {
    waiting.push(task);
    run();
  };
};
