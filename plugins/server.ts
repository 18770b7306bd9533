import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withInfoPlist,
} from 'expo/config-plugins';

/** What only the platform can say, with what fails otherwise. The sandbox brings its own. */
const NEEDED = {
  EXPO_PUBLIC_SERVER: 'everything that has no address of its own',
  EXPO_PUBLIC_SECOND_ROOT: 'vouchers, and the files of medical records',
  EXPO_PUBLIC_BACKUP_PRIVATE_KEY: 'the encrypted chat on a new phone',
  EXPO_PUBLIC_CHAT_KEY: 'the encrypted chat',
  EXPO_PUBLIC_DOWNLOAD_KEY: 'opening the files of circles and conferences',
  EXPO_PUBLIC_OBJECT_STORE_ROOT: 'adding files to circles',
  EXPO_PUBLIC_IDENTITY_ROOT: 'adding files to circles',
  EXPO_PUBLIC_IDENTITY_POOL: 'adding files to circles',
  EXPO_PUBLIC_FILE_ROOTS: 'small copies of chat photos, which load whole instead',
  EXPO_PUBLIC_HOSPITAL_CHAT_ROOT: 'the web chat of the partner hospitals',
  EXPO_PUBLIC_WEB_CHAT_ROOT: 'the pages of that chat',
  EXPO_PUBLIC_MEETING_ROOT: 'the links by which people without the app enter a meeting',
  EXPO_PUBLIC_SITE_ROOT: 'the page that takes imaging studies',
  EXPO_PUBLIC_REFERENCE_ROOT: 'the pictures of the clinical reference',
  EXPO_PUBLIC_TERMS_URL: 'the terms that doctors accept as they sign in',
  EXPO_PUBLIC_PRIVACY_URL: 'the privacy policy beside them',
  EXPO_PUBLIC_PAYMENT_ORIGIN: 'every online payment',
  EXPO_PUBLIC_HOTLINE: 'calls to the hotline, which reach a stranger',
};

/** Anybody can read the key out of the app: better, a gateway at that address adds it. */
const NEEDED_WITHOUT_GATEWAY = {
  EXPO_PUBLIC_HOSPITAL_CHAT_KEY:
    'the web chat of the partner hospitals, unless HOSPITAL_CHAT_GATEWAY=1 says that a gateway adds its key',
};

const NEEDED_ON_ANDROID = {
  GOOGLE_SERVICES_FILE: 'calls and notices while the app is closed',
};

const NEEDED_ON_IPHONES = {
  GOOGLE_SERVICE_INFO_FILE: 'all notices on iPhones, which only ring for calls then',
};

const servers = () => [process.env.EXPO_PUBLIC_SERVER, process.env.EXPO_PUBLIC_API_ROOT];

/** Only the sandbox speaks unencrypted. */
const isForPlatform = () => servers().some((server) => server?.startsWith('https:'));
const isForSandbox = () => servers().some((server) => server?.startsWith('http:'));

/** Debug builds get the sandbox's values by themselves, which are public. */
const isSandboxes = (name: string, value: string) =>
  readFileSync(join(__dirname, '../.env.development'), 'utf8').includes(`${name}=${value}`);

const check = (needed: Record<string, string>) => {
  if (!isForPlatform()) return;
  const lacking = Object.entries(needed).filter(([name]) => {
    const value = process.env[name];
    return !value || isSandboxes(name, value);
  });
  if (lacking.length === 0) return;
  const lines = lacking.map(([name, failing]) => `  ${name}, or this fails: ${failing}`);
  throw new Error(['A build for real servers needs these settings:', ...lines].join('\n'));
};

/** Stops a build that lacks a setting, and lets one for the sandbox reach it. */
const withServer: ConfigPlugin = (config) => {
  check({ ...NEEDED, ...(!process.env.HOSPITAL_CHAT_GATEWAY && NEEDED_WITHOUT_GATEWAY) });
  const withIphones = withInfoPlist(config, (native) => {
    check(NEEDED_ON_IPHONES);
    return native;
  });
  return withAndroidManifest(withIphones, (native) => {
    check(NEEDED_ON_ANDROID);
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
    if (isForSandbox()) app.$['android:usesCleartextTraffic'] = 'true';
    return native;
  });
};

export default withServer;
