import type { EThree } from '../../platform/encryption/EThree';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { startEncryption } from '../encryption/startEncryption';
import { encryption } from './encryption';

jest.mock('../encryption/startEncryption');

test('a start that fails leaves the way free, and the next one brings a client, whose key needs a backup', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const client = { identity: '1001', keys: { privateKey: 'key' }, hasBackup: false };
  const start = jest.mocked(startEncryption).mockRejectedValueOnce(new Error('Network Error'));
  start.mockResolvedValue(client as unknown as EThree);
  const state = () => store.getState().EThreeReducer;

  await expect(encryption.start?.({} as Session)).rejects.toThrow('Network Error');
  expect(state()).toMatchObject({ ethree: undefined, loading: false });
  const started = encryption.start?.({} as Session);
  expect(state().loading).toBe(true);
  await expect(started).rejects.toThrow('no backup');
  expect(state()).toMatchObject({ ethree: client, loading: false });
  client.hasBackup = true;
  await encryption.start?.({} as Session);
  expect(start).toHaveBeenCalledTimes(2);
});
