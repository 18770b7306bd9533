/** Everything runs that waits for no timer. A busy machine takes longer for it, not fewer turns. */
export const pass = async (turns = 50) => {
  for (let turn = 0; turn < turns; turn += 1) await new Promise(setImmediate);
};
