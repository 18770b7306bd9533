import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withInfoPlist,
} from 'expo/config-plugins';

const { getMainApplicationOrThrow } = AndroidConfig.Manifest;

const PERMISSIONS = [
  // A headset; the first up to Android 11
  'BLUETOOTH',
  'BLUETOOTH_CONNECT',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
  'FOREGROUND_SERVICE_MICROPHONE',
  'WAKE_LOCK',
];

const withBackgroundMode: ConfigPlugin = (config) =>
  withInfoPlist(config, (native) => {
    const modes = native.modResults.UIBackgroundModes ?? [];
    native.modResults.UIBackgroundModes = [...new Set([...modes, 'audio'])];
    return native;
  });

/** Whoever closes the app from the list of apps is heard no longer. */
const withService: ConfigPlugin = (config) =>
  withAndroidManifest(config, (native) => {
    const application = getMainApplicationOrThrow(native.modResults);
    const service = {
      $: {
        'android:name': 'com.asterinet.react.bgactions.RNBackgroundActionsTask',
        'android:exported': 'false',
        'android:foregroundServiceType': 'mediaPlayback|microphone',
        'android:stopWithTask': 'true',
      },
    } as const;
    application.service = [...(application.service ?? []), service];
    return native;
  });

/** Calls and rooms go on when the phone is locked or another app is in front. */
const withLiveSound: ConfigPlugin = (config) =>
  withBackgroundMode(
    withService(
      AndroidConfig.Permissions.withPermissions(
        config,
        PERMISSIONS.map((name) => `android.permission.${name}`),
      ),
    ),
  );

export default withLiveSound;
