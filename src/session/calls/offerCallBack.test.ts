/*
 * Puts the missed-call question with `ask` and `callBack` mocked, and checks that a failed call
 * back asks again with the reason added.
 */
import { ask } from '../../utils/ask';
import { callBack } from './callBack';
import { offerCallBack } from './offerCallBack';

jest.mock('../../utils/ask');
jest.mock('./callBack');

test('who rang in vain is still on the screen after a call back without a connection', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(callBack).mockRejectedValueOnce(new Error('Network Error'));
  jest.mocked(ask).mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  await offerCallBack('3001', 'Hoa', 'Cuộc gọi nhỡ lúc 12:31');
  // The second question comes from the rejection handler, which may still be pending here.
  await new Promise(setImmediate);
  const questions = jest.mocked(ask).mock.calls.map(([, question]) => question);
  expect(questions).toEqual([
    'Cuộc gọi nhỡ lúc 12:31',
    'Cuộc gọi nhỡ lúc 12:31\nKhông thể thực hiện cuộc gọi, vui lòng thử lại.',
  ]);
});
