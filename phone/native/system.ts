/*
 * Answers React Native's questions about the device, mostly with fixed values. What can change is
 * read from `phone` at the time of the call: whether the app is in front, its link, the platform
 * and the refused permissions. Addresses that the app opens end up in `phone.sent`, and questions
 * about views go to `screen`.
 */
import { FRAME, measures, type View } from '../Screen.ts';
import type { Done, NativeHost } from './records.ts';

/**
 * In physical pixels: at scale 3 this is 390 by 844 in the app's own units, and 480 dpi is 3 times
 * Android's base of 160.
 */
const WINDOW = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };

/** What React Native itself asks of a phone */
export const system = ({ phone, emit, later, screen }: NativeHost) => {
  const state = () => (phone.isInFront ? 'active' : 'background');
  // Nothing opens: the address is only noted, for example as `opened tel:1`.
  const openURL = async (url: string) => void phone.sent.push(`opened ${url}`);
  // Makes a method that gives its callback a fixed answer at once.
  const says = (value: boolean) => (done: Done) => done(value);
  // One object serves both `IntentAndroid` and `LinkingManager`, so a link behaves alike on either
  // platform.
  const links = {
    openURL,
    getInitialURL: async () => phone.link ?? null,
    canOpenURL: async () => true,
    openSettings: async () => {},
  };
  return {
    Appearance: { getColorScheme: () => 'light' },
    AppState: {
      getConstants: () => ({ initialAppState: state() }),
      // Both the answer and the state in it are made when `later` runs, so a change in between is
      // seen.
      getCurrentAppState: (done: Done) => later(() => done({ app_state: state() })),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: {
          windowPhysicalPixels: WINDOW,
          screenPhysicalPixels: WINDOW,
          window: { ...FRAME, scale: 3, fontScale: 1 },
          screen: { ...FRAME, scale: 3, fontScale: 1 },
        },
        isEdgeToEdge: true,
      }),
    },
    I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'vi_VN' }) },
    PlatformConstants: {
      // Each platform gets only its own fields.
      getConstants: () => ({
        reactNativeVersion: { major: 0, minor: 88, patch: 1 },
        ...(phone.platform === 'android'
          ? { Version: 35, Release: '15', uiMode: 'normal' }
          : { osVersion: '26.0', systemName: 'iOS', interfaceIdiom: 'phone' }),
      }),
    },
    SettingsManager: { getConstants: () => ({ settings: {} }), setValues() {} },
    SourceCode: {
      getConstants: () => ({ scriptURL: `file:///index.${phone.platform}.bundle` }),
    },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: 24 }),
      getHeight: (done: Done) => done({ height: 24 }),
    },
    ExpoWebBrowser: {
      async openBrowserAsync(url: string) {
        await openURL(url);
        return { type: 'opened' };
      },
    },
    IntentAndroid: links,
    LinkingManager: links,
    ExpoLinking: { getLinkingURL: () => phone.link ?? null },
    PermissionsAndroid: {
      checkPermission: async () => true,
      shouldShowRequestPermissionRationale: async () => false,
      // A permission that is not refused is granted without a note in `phone.asked`. A refused one
      // is noted, sends the app to the background and back, and is then answered for good.
      async requestPermission(name: string) {
        if (!phone.refused.has(name)) return 'granted';
        phone.asked.push(name);
        // The question itself takes the app from the front.
        for (const app_state of ['background', 'active']) emit('appStateDidChange', { app_state });
        return 'never_ask_again';
      },
      requestMultiplePermissions: async (names: string[]) =>
        Object.fromEntries(names.map((name) => [name, 'granted'])),
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: says(false),
      isTouchExplorationEnabled: says(false),
      isAccessibilityServiceEnabled: says(false),
      announceForAccessibility() {},
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: says(false),
      getCurrentVoiceOverState: says(false),
      announceForAccessibilityWithOptions() {},
    },
    NativeIdleCallbacksCxx: {
      // The time left is 50 at every call and does not run down, so work that checks it is not cut
      // short.
      requestIdleCallback: (run: Done) =>
        later(() => run({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback() {},
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: {
      ...measures,
      // A view without a parent on the screen gives undefined here, and counts as not connected
      // below.
      getParentNode: (view: View) => screen.parentOf(view)?.handle,
      isConnected: (view: View) => !!screen.parentOf(view),
    },
    NativePerformanceCxx: { now: () => phone.now() },
  };
};
