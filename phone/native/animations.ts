import type { Done, NativeHost } from './records.ts';

type Animation = { toValue?: number; iterations?: number };

/** React Native's `Animated` with its native driver: everything has arrived at once. */
export const animations = ({ later }: NativeHost) => {
  const running = new Map<number, Done>();
  const end = (id: number, result: object) => {
    const done = running.get(id);
    running.delete(id);
    done?.(result);
  };
  const animated = {
    startAnimatingNode(id: number, _node: number, { toValue, iterations }: Animation, done: Done) {
      running.set(id, done);
      const isEndless = iterations === -1;
      if (!isEndless) later(() => end(id, { finished: true, value: toValue }));
    },
    stopAnimation: (id: number) => end(id, { finished: false }),
    // Without it every operation comes as a call of its own.
    queueAndExecuteBatchedOperations: undefined,
    getValue: (_node: number, done: Done) => done(0),
  };
  return { NativeAnimatedModule: animated, NativeAnimatedTurboModule: { ...animated } };
};
