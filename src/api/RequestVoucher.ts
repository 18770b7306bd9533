import axios from 'axios';
import { URL_API_TAMU02_DEV, URL_API_TAMU02_PROD } from '../utils/Constant';
import { REQUEST_TIMEOUT } from './BaseRequest';
import { tidyFields } from './tidyFields';

type VoucherRequest = {
  /** Path and query */
  url: string;
  method: 'get' | 'put' | 'post';
  data?: object;
  /** The signed-in doctor's */
  token: string;
  isDev: boolean;
  timeout?: number;
};

/** Asks the second back end in the name of the session. A refusal there doesn't sign the doctor out. */
export const RequestVoucher = <Body>({
  url,
  token,
  isDev,
  timeout = REQUEST_TIMEOUT,
  ...request
}: VoucherRequest) =>
  axios.request<Body>({
    ...request,
    ...tidyFields,
    url: (isDev ? URL_API_TAMU02_DEV : URL_API_TAMU02_PROD) + url,
    timeout,
    headers: {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      Authorization: `Bearer ${token}`,
    },
  });

/** With blanks and accents as the second back end reads them */
export const queryOf = (params: Record<string, unknown>) =>
  Object.entries(params)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
    .join('&');
