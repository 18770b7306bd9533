import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * The package that hears of screenshots needs this permission on Android 13 only. The build joins both
 * requests, so that no later phone could show the doctor's photos.
 */
const withPhotoAccess: ConfigPlugin = (config) =>
  withAndroidManifest(config, (native) => {
    for (const { $ } of native.modResults.manifest['uses-permission'] ?? [])
      if ($['android:name'] === 'android.permission.READ_MEDIA_IMAGES')
        Object.assign($, { 'tools:remove': 'android:maxSdkVersion' });
    return native;
  });

export default withPhotoAccess;
