/** The fields of the address at which the payment page ends, with their escapes; none when the doctor closes it. */
export type OnepayResult = Record<string, string>;

/** 1: the page can't be reached. 3: it answered with an error. 0 and 2 are about the bank's app. */
export type OnepayFailure = { errorCase: 0 | 1 | 2 | 3 };

export const resultIn = (address: string): OnepayResult =>
  Object.fromEntries(
    [...address.matchAll(/[?&]([^=#]+)=([^&#]*)/g)].map(([, name = '', value = '']) => [
      name,
      value,
    ]),
  );
