import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Up to Android 10, another app can name this one as its window's home. The doctor would then open
 * that window by this app's icon, and type his password into it.
 */
const withOwnTask: ConfigPlugin = (config) =>
  withAndroidManifest(config, (native) => {
    AndroidConfig.Manifest.getMainActivityOrThrow(native.modResults).$['android:taskAffinity'] = '';
    return native;
  });

export default withOwnTask;
