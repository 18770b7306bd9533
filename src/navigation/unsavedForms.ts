import { createStore } from 'zustand/vanilla';
import { betweenTabs } from '../platform/tabs/betweenTabs';

const state = createStore(() => ({ areElsewhere: false }));

let open = 0;
let tell: ((isUnsaved: boolean) => void) | undefined;

/** From then on this tab knows of the others, and they of it. */
const share = () => {
  tell ??= betweenTabs<boolean>('unsaved forms', (others) =>
    state.setState({ areElsewhere: others.includes(true) }),
  );
};

const count = (more: number) => {
  open += more;
  tell?.(open > 0);
};

/** Whether other tabs of the browser have forms with entries that aren't saved */
export const unsavedForms = {
  ...state,
  share,
  /** One in this tab; returns what ends it. */
  add() {
    share();
    count(1);
    return () => count(-1);
  },
};
