import type { AxiosResponse } from 'axios';

let behind = 0;

/** What the answers tell of the server's clock. Many phones' own are wrong by minutes. */
export const serverClock = {
  /** Browsers hide the time from an app of another address; both clocks count as the same then. */
  hear<Answer extends Pick<AxiosResponse, 'headers'>>(answer: Answer) {
    const time = Date.parse(answer.headers.date);
    if (time) behind = Date.now() - time;
    return answer;
  },

  /** In milliseconds: how much earlier it is there than on this phone. */
  behind: () => behind,
};
