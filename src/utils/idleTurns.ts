import { whenIdle } from './whenIdle';

/**
 * For work that stops the phone for a moment: everybody who asks gets his turn while the app is
 * idle, a few at a time. The latest goes first, since what he works for is most likely still on the
 * screen.
 */
export const idleTurns = (atOnce: number) => {
  const waiting: (() => void)[] = [];
  const letIn = () =>
    whenIdle(() => {
      for (const begin of waiting.splice(-atOnce)) begin();
      if (waiting.length > 0) letIn();
    });
  return () =>
    new Promise<void>((resolve) => {
      waiting.push(resolve);
      if (waiting.length === 1) letIn();
    });
};
