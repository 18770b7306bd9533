import { loadOnce } from './loadOnce';

it('loads once for everybody, and again after a failure only', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('locked')).mockResolvedValue('key');
  const key = loadOnce(load);
  await expect(Promise.allSettled([key(), key()])).resolves.toMatchObject([
    { status: 'rejected' },
    { status: 'rejected' },
  ]);
  expect(await Promise.all([key(), key()])).toEqual(['key', 'key']);
  expect(load).toHaveBeenCalledTimes(2);
});
