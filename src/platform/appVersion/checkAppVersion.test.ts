/*
 * Checks when an outdated app is stopped, with the store's reply, the alert and the installed
 * version 1.9.2 all mocked. Each check runs the whole path from the lookup to the callback and the
 * alert.
 */
import { Linking } from 'react-native';
import { alert } from '../../utils/alert';
import { checkAppVersion } from './checkAppVersion';

jest.mock('../../utils/alert');
jest.mock('expo-application', () => ({
  applicationId: 'com.zeva.doctor',
  nativeApplicationVersion: '1.9.2',
}));

const shown = jest.mocked(alert);
const onNeedUpdate = jest.fn();

const check = async (version?: string) => {
  const results = version ? [{ version, trackId: 7 }] : [];
  globalThis.fetch = jest.fn(async () => Response.json({ results }));
  checkAppVersion(onNeedUpdate);
  // checkAppVersion returns nothing to wait for, so a timer lets its chain of promises finish
  // first.
  await new Promise((resolve) => setTimeout(resolve));
};

test('a newer version has to be fetched, and is asked for one alert at a time', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await check('1.10');
  await check('1.10');
  expect(onNeedUpdate).toHaveBeenCalledTimes(2);
  expect(shown).toHaveBeenCalledTimes(1);
  const [, , buttons, options] = shown.mock.calls[0] ?? [];
  expect(options?.cancelable).toBe(false);

  // Pressing the button lets the next check show an alert again.
  buttons?.[0]?.onPress?.();
  expect(open).toHaveBeenCalledWith('https://apps.apple.com/vn/app/id7');
  await check('1.10');
  expect(shown).toHaveBeenCalledTimes(2);
});

// Parts are compared as numbers from the left: 1.8.10 is older than 1.9.2 because 8 is less than
// 9, whereas 1.10 above is newer. With undefined the store lists no app.
test.each([undefined, '1.9.2', '1.9', '1.8.10', '0.99'])(
  'the app goes on with %s',
  async (version) => {
    await check(version);
    expect(onNeedUpdate).not.toHaveBeenCalled();
    expect(shown).not.toHaveBeenCalled();
  },
);
