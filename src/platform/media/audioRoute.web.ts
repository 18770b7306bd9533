/** A browser has one way out for all sound, and the user chooses it there. */
export const audioRoute = {
  hasEarpiece: false,
  setSpeaker: async (_on: boolean) => {},
  release: async () => {},
  activate() {},
  deactivate() {},
};
