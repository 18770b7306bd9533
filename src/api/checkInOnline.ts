import axios from 'axios';
import { URL_API_TAMU02_DEV, URL_API_TAMU02_PROD } from '../utils/Constant';
import { showToast } from '../utils/showToast';

const ANSWER_TIME = 10_000;

const queryOf = (params: Record<string, unknown>) =>
  Object.entries(params)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
    .join('&');

/** Records that the doctor takes part in a conference, and tells him so. Never fails. */
export const checkInOnline = async (
  params: Record<string, unknown>,
  token: string,
  isDev: boolean,
) => {
  const root = isDev ? URL_API_TAMU02_DEV : URL_API_TAMU02_PROD;
  const headers = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    Authorization: `Bearer ${token}`,
  };
  const isRecorded = await axios
    .post(`${root}/api/go/online-checkin`, undefined, {
      params,
      paramsSerializer: { serialize: queryOf },
      headers,
      timeout: ANSWER_TIME,
    })
    .then(
      ({ status }) => status === 200,
      () => false,
    );
  if (isRecorded) showToast(true, 'success', 'Thành công!', 'Đã ghi nhận check-in');
  else showToast(true, 'error', 'Thất bại!', 'Không thể check-in. Vui lòng thử lại!');
};
