import type { ConfigPlugin } from 'expo/config-plugins';

/** Android's push service knows an app by a file of the platform's, which only a real build has. */
const withAndroidPushes: ConfigPlugin = (config) => ({
  ...config,
  android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE },
});

export default withAndroidPushes;
