import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Android opens an app's window anew when these change, and the doctor would be out of his meeting.
 * React Native can follow them, unlike the display's size, at which texts would stay as they are.
 */
const FOLLOWED = ['fontScale', 'locale', 'layoutDirection'];

const withLastingWindow: ConfigPlugin = (config) =>
  withAndroidManifest(config, (native) => {
    const window = AndroidConfig.Manifest.getMainActivityOrThrow(native.modResults).$;
    window['android:configChanges'] = [window['android:configChanges'], ...FOLLOWED].join('|');
    return native;
  });

export default withLastingWindow;
