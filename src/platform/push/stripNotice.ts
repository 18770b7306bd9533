import { createStore } from 'zustand/vanilla';

type StripNotice = {
  id: string;
  title: string;
  message: string;
  /** Until the doctor closes it: comes back after a newer one. */
  staysOpen?: boolean;
  onTap(): void;
};

/** `turn` tells apart those that share an id. */
const shown = createStore<(StripNotice & { turn: number }) | null>(() => null);

let lastTurn = 0;
let covered: StripNotice[] = [];

const draw = (notice?: StripNotice) => {
  lastTurn += 1;
  shown.setState(notice ? { ...notice, turn: lastTurn } : null, true);
};

/** The notice that stands above the screens where the browser shows none; the newest counts. */
export const stripNotice = {
  ...shown,
  show(notice: StripNotice) {
    const former = shown.getState();
    if (former?.staysOpen) covered.push(former);
    covered = covered.filter(({ id }) => id !== notice.id);
    draw(notice);
  },
  /** Closes whatever is shown when no id is given. */
  close(id?: string) {
    covered = covered.filter((notice) => notice.id !== id);
    if (!id || shown.getState()?.id === id) draw(covered.pop());
  },
  closeAll() {
    covered = [];
    draw();
  },
};
