import { withTimeout } from '../../utils/withTimeout';

/** In milliseconds: the doctor waits for it. */
const ANSWER_TIME = 3000;

/** What the app's host would show now; nothing on a dead line */
export const readStartPage = () => {
  const read = async () => {
    const answer = await fetch('/', { cache: 'no-store' });
    return answer.ok ? answer.text() : '';
  };
  return withTimeout(ANSWER_TIME, read()).catch(() => '');
};
