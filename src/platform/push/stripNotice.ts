import { createStore } from 'zustand/vanilla';

type StripNotice = { id: string; title: string; message: string; onTap(): void };

/** `turn` tells apart those that share an id. */
const shown = createStore<(StripNotice & { turn: number }) | null>(() => null);

let lastTurn = 0;

/** The notice that stands above the screens where the browser shows none; the newest counts. */
export const stripNotice = {
  ...shown,
  show(notice: StripNotice) {
    lastTurn += 1;
    shown.setState({ ...notice, turn: lastTurn }, true);
  },
  /** Closes whatever is shown when no id is given. */
  close(id?: string) {
    if (!id || shown.getState()?.id === id) shown.setState(null, true);
  },
};
