/** Browsers only: things that one tab at a time may have */
export const heldByTab = {
  take(_name: string) {},
  giveBack(_name: string) {},
  /** Whether another tab has it; none does once it is closed. */
  isElsewhere: async (_name: string) => false,
  /** Calls `onTaken` for what another tab takes. */
  listen(_onTaken: (name: string) => void) {},
};
