import { createStore } from 'zustand/vanilla';

type StripNotice = { id: string; title: string; message: string; onTap(): void };

const shown = createStore<StripNotice | null>(() => null);

/** The notice that stands above the screens where the browser shows none; the newest counts. */
export const stripNotice = {
  ...shown,
  show: (notice: StripNotice) => shown.setState(notice, true),
  /** Closes whatever is shown when no id is given. */
  close(id?: string) {
    if (!id || shown.getState()?.id === id) shown.setState(null, true);
  },
};
