import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';

type Answer = { status?: number; body?: unknown };
type Answers = Record<string, Answer | Answer[] | 'no network'>;

type SentRequest = { name: string; body: unknown; headers: Record<string, unknown> };

/**
 * For tests: answers the app's requests by the end of their path, with one answer or one after the
 * other, and keeps what was sent.
 */
export const fakeBackEnd = (answers: Answers) => {
  const sent: SentRequest[] = [];
  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const name =
      Object.keys(answers).find((path) => config.url?.endsWith(path)) ?? config.url ?? '';
    sent.push({
      name,
      body: config.data && JSON.parse(config.data),
      headers: { ...config.headers },
    });
    const planned = answers[name];
    const answer = Array.isArray(planned) ? planned.shift() : planned;
    if (!answer || answer === 'no network')
      throw new AxiosError('Network Error', 'ERR_NETWORK', config);

    const { status = 200, body = {} } = answer;
    const response = { status, statusText: '', data: body, headers: {}, config };
    if (status < 300) return response;
    const message = `Request failed with status code ${status}`;
    throw new AxiosError(message, 'ERR_BAD_REQUEST', config, null, response);
  };
  return { sent, names: () => sent.map(({ name }) => name) };
};

/** A back end that knows the doctor. */
export const welcoming: Answers = {
  'auth/login': { body: { data: { access_token: 'secret-token' } } },
  'doctor/clinics': {
    body: {
      data: {
        data: [
          { id: 31, org_id: 201 },
          { id: 32, org_id: 202 },
        ],
      },
    },
  },
  'v2/me': {
    // Some databases write numbers as texts.
    body: JSON.stringify({
      id: '1001',
      username: 'doctor',
      avatar: 'a.png',
      doctor: { id: '501', name: 'Minh Anh', phone: null, code: 'MA0501' },
      conference: [7, 8],
    }),
  },
  conference_circle: { body: { page: { total: 1 } } },
  userlogin: { body: { code: 200, data: { accessToken: 'second', refreshToken: 'again' } } },
};
