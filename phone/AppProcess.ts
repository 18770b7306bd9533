/*
 * Runs the exported bundle of one platform in a `vm` context, with Node objects in place of the
 * native side that React Native and Expo expect there. The bundle registers its callable modules
 * as it runs; events, headless tasks and the first drawing then reach it through them. Its timers,
 * scheduled work and native callbacks come back through one guard, which stops them once the app
 * has ended and collects what they throw. The module shelf must exist before the engine, whose
 * globals are taken from it, and the bundle must have run before anything can be drawn.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { createContext, runInContext, Script } from 'node:vm';
import LACKS from './engineLacks.json' with { type: 'json' };
import type { Handset, Platform } from './Handset.ts';
import { ModuleShelf } from './ModuleShelf.ts';
import { cipher } from './native/cipher.ts';
import { Emitter, SharedObject } from './native/Emitter.ts';
import { Screen } from './Screen.ts';

type Run = (...values: unknown[]) => void;
/**
 * Without `work` the task is cancelled.
 */
type Task = { work?: (isLate: boolean) => unknown };

const BUNDLES = 'node_modules/.cache/phone/_expo/static/js';
const ERROR = 3;

const scripts = new Map<Platform, Script>();

/** The bundle is read once for all phones of a test. */
const scriptOf = (platform: Platform) => {
  // The first entry is taken as the bundle, so the folder must hold nothing else.
  const folder = `${BUNDLES}/${platform}`;
  const filename = `${folder}/${readdirSync(folder)[0]}`;
  const script = scripts.get(platform) ?? new Script(readFileSync(filename, 'utf8'), { filename });
  scripts.set(platform, script);
  return script;
};

/** Views whose packages ask for their properties only when the app runs */
const olderViews = {
  RTCVideoView: {
    NativeProps: { streamURL: 'String', mirror: 'boolean', objectFit: 'String' },
    bubblingEventTypes: {},
    directEventTypes: {},
  },
};

/** Errors come from another JavaScript realm, so `instanceof Error` doesn't work. */
const describe = (fault: unknown) =>
  ((fault as Error | undefined)?.stack ?? String(fault)).split('\n').slice(0, 6).join('\n');

/** The running app: the phone's bundle in a JavaScript engine (`vm` context) of its own. */
export class AppProcess {
  /**
   * `Phone.check` empties this array in place and fails if anything was in it.
   */
  readonly faults: string[] = [];
  readonly screen = new Screen((run) => void this.#later(run));
  readonly modules: ModuleShelf;
  /**
   * Holds factories, not modules: each call asks the factory for its module again.
   */
  readonly #callable: Record<string, () => Record<string, Run>> = {};
  readonly #timers = new Set<NodeJS.Timeout>();
  readonly #ends = new Set<() => void>();
  readonly #engine: object;
  #isRunning = true;
  #isDrawn = false;

  constructor(phone: Handset) {
    this.modules = new ModuleShelf({
      phone,
      screen: this.screen,
      emit: (event, payload) => this.emit(event, payload),
      emitFrom: (module, event, payload) => this.emitFrom(module, event, payload),
      // Put off to a later turn, so a task asked for while the bundle still runs finds
      // `AppRegistry` registered.
      startTask: (name) =>
        void this.#later(() => this.#call('AppRegistry', 'startHeadlessTask', 1, name, {})),
      later: (run) => void this.#later(run),
      onEnd: (end) => void this.#ends.add(end),
    });
    this.#engine = this.#makeEngine();
    scriptOf(phone.platform).runInContext(this.#engine);
    if (phone.isInFront) this.draw();
  }

  /** Draws the app. Not called when the system starts it only in the background. */
  draw() {
    // `Phone.setInFront` calls this at each return to the app, but the root may be started only
    // once.
    if (this.#isDrawn) return;
    this.#isDrawn = true;
    this.#call('AppRegistry', 'runApplication', 'main', {
      rootTag: 1,
      initialProps: {},
      fabric: true,
    });
  }

  /**
   * A module or method that the bundle hasn't registered is passed over silently. Errors aren't
   * caught here: they reach the caller, unless it runs inside `#guard`.
   */
  #call(module: string, method: string, ...values: unknown[]) {
    if (this.#isRunning) this.#callable[module]?.()[method]?.(...values);
  }
  emit(event: string, payload?: unknown) {
    this.#call('RCTDeviceEventEmitter', 'emit', event, payload);
  }
  emitFrom(module: string, event: string, payload?: unknown) {
    // The shelf gives a proxy, which still passes `instanceof Emitter`; an absent module is null
    // and gets nothing.
    const emitter = this.modules.get(module);
    if (this.#isRunning && emitter instanceof Emitter) emitter.emit(event, payload);
  }

  /** Copies a value into the app's realm, so that its `instanceof Array` and the like work. */
  toApp = (value: unknown): unknown => {
    // Primitives belong to no realm, and functions pass through uncopied. For `{ touches: [{
    // pageX: 0 }] }`, the object, the array and the inner object are each made anew, and only the
    // 0 is handed over as it is.
    if (typeof value !== 'object' || value === null) return value;
    const copy = runInContext(Array.isArray(value) ? '[]' : '({})', this.#engine);
    for (const [key, part] of Object.entries(value)) copy[key] = this.toApp(part);
    return copy;
  };

  end() {
    // Comes first, so that nothing the `end` callbacks set off reaches the app. It also stops work
    // waiting in `setImmediate`, which isn't among the timers.
    this.#isRunning = false;
    for (const timer of this.#timers) clearTimeout(timer);
    for (const end of this.#ends) end();
  }

  #fail(fault: unknown) {
    this.faults.push(describe(fault));
    return true;
  }

  /**
   * Wraps a callback: it does nothing after the app has ended, and its errors are recorded in
   * `faults`.
   */
  #guard(run: Run): Run {
    return (...values) => {
      if (!this.#isRunning) return;
      try {
        run(...values);
      } catch (fault) {
        this.#fail(fault);
      }
    };
  }
  #later(run: Run, delay = 0, ...values: unknown[]) {
    const timer = setTimeout(this.#guard(run), delay, ...values);
    this.#timers.add(timer);
    return timer;
  }
  #repeat(run: Run, delay: number, ...values: unknown[]) {
    const timer = setInterval(this.#guard(run), delay, ...values);
    this.#timers.add(timer);
    return timer;
  }

  /**
   * Replaces React's scheduler: runs one task after the other, with a turn of the event loop
   * between
   */
  #scheduler() {
    // React's work returns a function when it has more to do. That becomes the task's next work,
    // so cancelling between two turns still takes effect: `go` then finds no work and stops.
    const go = (task: Task) => {
      const more = task.work?.(false);
      if (typeof more !== 'function') return;
      task.work = more as Task['work'];
      setImmediate(this.#guard(() => go(task)));
    };
    return {
      // Priorities are ignored: tasks run in the order in which they were scheduled. The returned
      // object is what React hands back to cancel.
      unstable_scheduleCallback: (_priority: number, work: Task['work']) => {
        const task = { work };
        setImmediate(this.#guard(() => go(task)));
        return task;
      },
      unstable_cancelCallback(task: Task) {
        task.work = undefined;
      },
      unstable_shouldYield: () => false,
      unstable_requestPaint() {},
      unstable_now: () => performance.now(),
      unstable_getCurrentPriorityLevel: () => 3,
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
    };
  }

  #makeEngine() {
    const { modules, screen } = this;
    // Turns a lookup by property into one on the shelf; null, the shelf's answer for an absent
    // module, becomes `missing`.
    const byName = (missing: null | undefined) =>
      new Proxy(
        {},
        { get: (_, name) => (typeof name === 'symbol' ? missing : (modules.get(name) ?? missing)) },
      );
    // The context has its own `Object`, `Array` and `Error`. The binary types are Node's, so
    // buffers can cross between app and native side and still pass `instanceof`.
    const engine = createContext({
      // The language and what every engine brings
      ArrayBuffer,
      DataView,
      Int8Array,
      Uint8Array,
      Uint16Array,
      Uint32Array,
      Intl,
      TextEncoder,
      TextDecoder,
      atob,
      btoa,
      queueMicrotask,
      HermesInternal: { hasPromise: () => true },
      setTimeout: this.#later.bind(this),
      setInterval: this.#repeat.bind(this),
      clearTimeout,
      clearInterval,
      // About 60 frames a second: 1000 / 60 is 16.7 ms.
      requestAnimationFrame: (draw: Run) => this.#later(() => draw(performance.now()), 16),
      cancelAnimationFrame: clearTimeout,

      // React Native
      __turboModuleProxy: (name: string) => modules.get(name),
      nativeModuleProxy: byName(undefined),
      nativeFabricUIManager: modules.watch('nativeFabricUIManager', screen.manager),
      nativeRuntimeScheduler: this.#scheduler(),
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: (text: string, level: number) => {
        // An error that the app only logs counts as a fault too; lower levels are dropped.
        if (level >= ERROR) this.#fail(text);
      },
      __nativeComponentRegistry__hasComponent: () => true,
      RN$LegacyInterop_UIManager_getConstants: () => olderViews,
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
      RN$Bridgeless: true,
      RN$enableMicrotasksInReact: true,
      RN$isRuntimeReady: () => true,
      RN$handleException: (fault: unknown) => this.#fail(fault),
      RN$registerCallableModule: (name: string, module: () => Record<string, Run>) => {
        this.#callable[name] = module;
      },
      __reanimatedModuleProxy: modules.get('__reanimatedModuleProxy'),

      // Expo
      expo: {
        modules: byName(undefined),
        EventEmitter: Emitter,
        NativeModule: Emitter,
        SharedObject,
        SharedRef: SharedObject,
        getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
        uuidv4: () => crypto.randomUUID(),
      },

      ...cipher,
    });
    // These names must lead to the context itself, so they can be set only once it exists.
    for (const name of ['globalThis', 'global', 'window', 'self'])
      Reflect.set(engine, name, engine);
    // Must happen before the bundle runs, or it would find features that the list takes away.
    for (const name of LACKS) runInContext(`delete ${name}`, engine);
    return engine;
  }
}
