/** Only the message: the failure of a request also holds its headers, with the doctor's token. */
export const logFailure = (what: string, failure: unknown) =>
  console.warn(`${what}:`, (failure as Error | undefined)?.message);
