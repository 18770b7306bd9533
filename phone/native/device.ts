import { FRAME } from '../Screen.ts';

/** Small modules of Expo and others, of one or two answers each */
export const device = () => ({
  ExponentConstants: {
    manifest: JSON.stringify({ name: 'app', slug: 'app', version: '1.0.0' }),
    executionEnvironment: 'bare',
  },
  ExpoCrypto: {
    getRandomValues: (array: Uint8Array<ArrayBuffer>) => crypto.getRandomValues(array),
    randomUUID: () => crypto.randomUUID(),
    getRandomBytes: (length: number) => crypto.getRandomValues(new Uint8Array(length)),
  },
  ExpoApplication: {
    applicationId: 'test.zeva.pro',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    getAndroidId: () => 'a-phone',
    getIosIdForVendorAsync: async () => 'a-phone',
  },
  // Its mocks ask for it, and then do without.
  ReanimatedModule: { installTurboModule: () => true },
  // There is no layout here: everything begins at the top.
  KeyboardController: { viewPositionInWindow: async () => FRAME },
  ExpoCamera: { scanFromURLAsync: async () => [] },
});
