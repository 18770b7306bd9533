import { createStore } from 'zustand/vanilla';

type StripNotice = {
  id: string;
  title: string;
  message: string;
  /** Which says itself what is new in it */
  isOfChat?: boolean;
  /** Until the doctor closes it */
  staysOpen?: boolean;
  onTap(): void;
};

/** `turn` tells apart those that share an id. */
const shown = createStore<(StripNotice & { turn: number }) | null>(() => null);

const isBrief = ({ staysOpen }: StripNotice) => !staysOpen;

/** Brief ones. After a lost connection dozens may come at once; the list of notices has them all. */
const MOST_COVERED = 3;

let lastTurn = 0;
let covered: StripNotice[] = [];

const draw = (notice?: StripNotice) => {
  lastTurn += 1;
  shown.setState(notice ? { ...notice, turn: lastTurn } : null, true);
};

/**
 * The notice that stands above the screens where the browser shows none: the newest, then those that it has
 * covered, and last the newest of a chat.
 */
export const stripNotice = {
  ...shown,
  show(notice: StripNotice) {
    const former = shown.getState();
    const isReplaced = (other: StripNotice) =>
      other.id === notice.id || (other.isOfChat && notice.isOfChat);
    covered = covered.filter((other) => !isReplaced(other));
    const isCovered = former && !isReplaced(former) && !former.isOfChat;
    if (isCovered && isBrief(former) && notice.isOfChat) {
      covered.unshift(notice);
      return;
    }
    if (isCovered) covered.push(former);
    const kept = covered.filter(isBrief).slice(-MOST_COVERED);
    covered = covered.filter((other) => !isBrief(other) || kept.includes(other));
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
