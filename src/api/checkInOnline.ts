import { tell } from '../utils/tell';
import { openAnswer } from './backEnd';
import { queryOf, RequestVoucher } from './RequestVoucher';

const ANSWER_TIME = 10_000;

/** Records that the doctor takes part in a conference, and tells him so. Never fails. */
export const checkInOnline = async (
  params: Record<string, unknown>,
  token: string,
  isDev: boolean,
) => {
  const url = `/api/go/online-checkin?${queryOf(params)}`;
  const request = { url, method: 'post', token, isDev, timeout: ANSWER_TIME } as const;
  const isRecorded = await RequestVoucher(request)
    .then((reply) => {
      openAnswer(reply);
      return reply.status === 200;
    })
    .catch(() => false);
  if (isRecorded) tell('Thành công!', { more: 'Đã ghi nhận check-in' });
  else tell('Thất bại!', { more: 'Không thể check-in. Vui lòng thử lại!' });
};
