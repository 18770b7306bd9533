import type { AxiosResponse } from 'axios';

let behind = 0;

/** In milliseconds: the header tells whole seconds, and an answer takes its time. */
const UNSURE = 2000;

/**
 * How far the phone's clock is off, from the `Date` header of the answers. Many phones are wrong by
 * minutes.
 */
export const serverClock = {
  /**
   * Browsers hide the header from a page of another origin unless the server exposes it. Then both clocks
   * count as equal.
   */
  hear<Answer extends Pick<AxiosResponse, 'headers'>>(answer: Answer) {
    const time = Date.parse(answer.headers.date);
    const off = Date.now() - time;
    if (time) behind = off >= 0 && off < UNSURE ? 0 : off;
    return answer;
  },

  /** In milliseconds: how much earlier it is there than on this phone. */
  behind: () => behind,

  /** In milliseconds: now, for what the server's times are compared with. */
  now: () => Date.now() - behind,
};
