/*
 * Checks with a mocked axios that the key service repeats a refused request with a fresh token,
 * and gives up when that one is refused too.
 */
import axios from 'axios';
import { remoteKeyService } from './remoteKeyService';

const refused = { response: { status: 401, data: { name: 'TokenError' } } };

it('asks for another token when one is refused, once', async () => {
  const getToken = jest.fn(async (former?: string) => (former ? 'new' : 'old'));
  const request = jest.spyOn(axios, 'request').mockRejectedValueOnce(refused);
  request.mockResolvedValueOnce({ data: { backup: 'keys' } });
  const service = remoteKeyService('https://keys.test/', getToken);
  expect(await service.loadBackup()).toBe('keys');
  expect(request.mock.calls.map(([sent]) => sent.headers?.Authorization)).toEqual([
    'Bearer old',
    'Bearer new',
  ]);

  request.mockRejectedValue(refused);
  await expect(service.loadBackup()).rejects.toMatchObject({ name: 'TokenError' });
  // Two requests from the first call and two from the second: one more retry would make it five.
  expect(request).toHaveBeenCalledTimes(4);
});
