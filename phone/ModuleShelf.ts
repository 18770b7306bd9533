import { Emitter, SharedObject } from './native/Emitter.ts';
import { absentModules, nativeModules } from './native/nativeModules.ts';
import { granted } from './native/permissions.ts';
import type { NativeHost, NativeModules } from './native/records.ts';
import { silentCalls } from './native/silentCalls.ts';

/** Properties that JavaScript and React read from any object */
const NOT_CALLED = new Set(['then', 'toJSON', '$$typeof', '__esModule', 'prototype']);

/**
 * The native modules of one running app. Calls that no file in `native/` describes are noted in
 * `unknownCalls`, which fails the test.
 */
export class ModuleShelf {
  readonly unknownCalls = new Set<string>();
  readonly #described: NativeModules;
  readonly #taken = new Map<string, object>();

  constructor(host: NativeHost) {
    this.#described = nativeModules(host);
  }

  get(name: string) {
    if (absentModules.has(name)) return null;
    const known = this.#taken.get(name);
    if (known) return known;
    const module = this.watch(name, Object.assign(new Emitter(), this.#described[name]));
    this.#taken.set(name, module);
    return module;
  }

  watch(name: string, module: object) {
    const report = (call: string) => void this.unknownCalls.add(`${name}.${call}`);
    return new Proxy(module, {
      get(target, key) {
        if (typeof key === 'symbol' || key in target || NOT_CALLED.has(key))
          return Reflect.get(target, key);
        if (key === 'getConstants') return () => ({});
        // While the app starts, it extends native classes (their names begin with a capital
        // letter).
        const call = key;
        if (/^[A-Z]/.test(key))
          return class extends SharedObject {
            constructor() {
              super();
              report(call);
            }
          };
        // The user of this phone grants all permissions.
        if (key.endsWith('PermissionsAsync')) return granted;
        const silent = silentCalls[name];
        return () => {
          if (silent !== 'all' && !silent?.includes(key)) report(key);
        };
      },
    });
  }
}
