export type StripNotice = { id: string; title: string; message: string; onTap(): void };

let current: StripNotice | undefined;
const listeners = new Set<() => void>();

const set = (next?: StripNotice) => {
  current = next;
  for (const listener of listeners) listener();
};

/** The notice that lies over the top of the app where the browser shows none; the newest counts. */
export const stripNotice = {
  current: () => current,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  show: set,
  /** Closes whatever is shown when no id is given. */
  close(id = current?.id) {
    if (current && current.id === id) set();
  },
};
