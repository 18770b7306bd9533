import type { Handset } from '../Handset.ts';
import type { Screen } from '../Screen.ts';

/** What a package's native side works with: the phone that it lies in, and the way to the app. */
export type NativeHost = {
  phone: Handset;
  /** An event for React Native's `DeviceEventEmitter` and `NativeEventEmitter` */
  emit: (event: string, payload?: unknown) => void;
  /** An event of one of Expo's modules */
  emitFrom: (module: string, event: string, payload?: unknown) => void;
  /** Begins a task of the app's own that Android counts as work in the background. */
  startTask: (name: string) => void;
  /** What the doctor sees */
  screen: Screen;
  /** Runs soon, unless the app is closed by then. */
  later: (run: () => void) => void;
  /** Runs when the app is closed. */
  onEnd: (end: () => void) => void;
};

/** Modules by the name under which the app's code asks for them; `null` is one that is missing. */
export type NativeModules = Record<string, object | null>;

export type Done = (...values: unknown[]) => void;
