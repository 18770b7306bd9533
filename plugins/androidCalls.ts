import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const services = (label: string) => [
  {
    $: {
      'android:name': 'io.wazo.callkeep.VoiceConnectionService',
      'android:label': label,
      'android:permission': 'android.permission.BIND_TELECOM_CONNECTION_SERVICE',
      'android:foregroundServiceType': 'phoneCall|microphone',
      'android:exported': 'true' as const,
    },
    'intent-filter': [{ action: [{ $: { 'android:name': 'android.telecom.ConnectionService' } }] }],
  },
  {
    $: {
      'android:name': 'io.wazo.callkeep.RNCallKeepBackgroundMessagingService',
      'android:exported': 'false' as const,
    },
  },
];

/** Calls on the phone's own call screen, which last while another app is in front. */
const withAndroidCalls: ConfigPlugin = (config) =>
  withAndroidManifest(
    AndroidConfig.Permissions.withPermissions(config, [
      'android.permission.FOREGROUND_SERVICE',
      'android.permission.FOREGROUND_SERVICE_PHONE_CALL',
      'android.permission.FOREGROUND_SERVICE_MICROPHONE',
      // A notice that rings lights up a dark phone.
      'android.permission.USE_FULL_SCREEN_INTENT',
    ]),
    (native) => {
      const app = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
      app.service = [...(app.service ?? []), ...services(config.name)];
      // Else the store would offer the app to no tablet: the package asks for the right to call.
      const telephony = {
        $: { 'android:name': 'android.hardware.telephony', 'android:required': 'false' as const },
      };
      const { manifest } = native.modResults;
      manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), telephony];
      return native;
    },
  );

export default withAndroidCalls;
