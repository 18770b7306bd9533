import { tell } from '../utils/tell';
import { wait } from '../utils/wait';
import { openAnswer } from './backEnd';
import { mayHaveArrived } from './lostAnswers';
import { queryOf, RequestVoucher } from './RequestVoucher';

const ANSWER_TIME = 10_000;

/** In milliseconds: the pauses before further tries, for a line that is bad just then */
const PAUSES = [2000, 8000];

/** Records that the doctor takes part in a conference, and tells him so. Never fails. */
export const checkInOnline = async (
  params: Record<string, unknown>,
  token: string,
  isDev: boolean,
) => {
  const url = `/api/go/online-checkin?${queryOf(params)}`;
  const request = { url, method: 'post', token, isDev, timeout: ANSWER_TIME } as const;
  /** He is in the room already, and would have to leave it for a try of his own. */
  const record = async ([pause, ...later] = PAUSES): Promise<boolean> => {
    try {
      const reply = await RequestVoucher(request);
      openAnswer(reply);
      return reply.status === 200;
    } catch (failure) {
      if (!pause || !mayHaveArrived(failure)) return false;
      await wait(pause);
      return record(later);
    }
  };
  if (await record()) tell('Thành công!', { more: 'Đã ghi nhận check-in' });
  else tell('Thất bại!', { more: 'Không thể check-in. Vui lòng thử lại!' });
};
