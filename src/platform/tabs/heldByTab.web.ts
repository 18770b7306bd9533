/**
 * Each name in `own` has a promise that keeps a browser lock until `giveBack` resolves it or the
 * tab closes. The channel tells the other tabs at once.
 */
const line = new BroadcastChannel('held by a tab');

/** How to give back what this tab has, by name */
const own = new Map<string, () => void>();

export const heldByTab = {
  take(name: string) {
    if (own.has(name)) return;
    const end = new Promise<void>((resolve) => own.set(name, resolve));
    void navigator.locks?.request(name, () => end);
    line.postMessage(name);
  },
  giveBack(name: string) {
    own.get(name)?.();
    own.delete(name);
  },
  async isElsewhere(name: string) {
    const locks = await navigator.locks?.query();
    // The query lists this tab's locks too, so its own names are left out.
    return !own.has(name) && !!locks?.held?.some((lock) => lock.name === name);
  },
  listen(onTaken: (name: string) => void) {
    line.addEventListener('message', ({ data }: MessageEvent<string>) => onTaken(data));
  },
};
