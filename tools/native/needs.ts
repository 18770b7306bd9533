import assert from 'node:assert/strict';
import { globSync, readFileSync } from 'node:fs';
import { test } from 'node:test';
import { noticeChannel } from '../../src/platform/push/noticeChannel.ts';
import { android, ios } from './projects.ts';

// What the phones' own projects must say for the app to work: a line, or a test, for each need.

test('the phone is asked for what the app uses, and nothing else', () => {
  assert.deepEqual(android.permissions, [
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'BLUETOOTH',
    'BLUETOOTH_CONNECT',
    'CALL_PHONE',
    'CAMERA',
    'DETECT_SCREEN_CAPTURE',
    'DOWNLOAD_WITHOUT_NOTIFICATION',
    'FOREGROUND_SERVICE',
    'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
    'FOREGROUND_SERVICE_MICROPHONE',
    'FOREGROUND_SERVICE_PHONE_CALL',
    'INTERNET',
    'MANAGE_OWN_CALLS',
    'MODIFY_AUDIO_SETTINGS',
    'POST_NOTIFICATIONS',
    'READ_CALENDAR',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VIDEO',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'READ_PHONE_NUMBERS',
    'READ_PHONE_STATE',
    'RECEIVE_BOOT_COMPLETED',
    'RECORD_AUDIO',
    'USE_FULL_SCREEN_INTENT',
    'VIBRATE',
    'WAKE_LOCK',
    'WRITE_CALENDAR',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  assert.deepEqual(android.cutShort, []);
  assert.deepEqual(ios.questions, [
    'NSCalendarsUsageDescription',
    'NSCalendarsWriteOnlyAccessUsageDescription',
    'NSCameraUsageDescription',
    'NSLocalNetworkUsageDescription',
    'NSMicrophoneUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ]);
});

test('an iPhone says why it asks, in three languages', () => {
  for (const language of ['vi', 'en', 'fr']) {
    const texts = ios.file(`Supporting/${language}.lproj/InfoPlist.strings`);
    for (const question of ios.questions) assert.match(texts, new RegExp(`"${question}" = "..+"`));
  }
});

test('all notices are in one list of Android’s settings', () => {
  const channel = 'com.google.firebase.messaging.default_notification_channel_id';
  assert.equal(android.metaData(channel), noticeChannel.id);
});

test('Android’s list of recent apps shows no patients, nor a film in full screen', () => {
  const application = android.file('app/src/main/java/com/zeva/doctor/MainApplication.kt');
  assert.match(
    application,
    /super\.onCreate\(\)\n.*\n.*registerActivityLifecycleCallbacks\(Hidden/,
  );
  assert.match(application, /onActivityCreated\(.*\n.*>= 33.*setRecentsScreenshotEnabled\(false\)/);
  assert.match(application, /onActivityPaused\(.*\n.*< 33.*addFlags\(SECURE\)/);
});

test('no other app can lie behind this one’s icon on an older Android', () => {
  assert.equal(android.window['android:taskAffinity'], '');
});

test('a web page that opens the app can’t pass for a push that the doctor has tapped', () => {
  const window = android.file('app/src/main/java/com/zeva/doctor/MainActivity.kt');
  assert.match(window, /\.data != null\) link\.replaceExtras\(null/);
  assert.match(
    window,
    /\n {4}dropExtras\(intent\)\n(.*\/\/ @generated end.*\n)? *super\.onCreate\(/,
  );
  assert.match(window, /onNewIntent\(.*\n *dropExtras\(intent\)\n *super\.onNewIntent\(/);
});

test('the licences of the packages go along with each copy of the app', () => {
  for (const text of [android.file('app/src/main/assets/licences.txt'), ios.file('licences.txt')])
    assert.match(text, /^react-native\n\nMIT License/m);
  assert.match(ios.project, /licences\.txt in Resources/);
});

test('no backup takes the stored chats along', () => {
  assert.equal(android.application['android:allowBackup'], 'false');
  const start =
    /didFinishLaunching[^}]*applicationSupport[^}]*true, forKey: \.isExcludedFromBackup/;
  assert.match(ios.file('AppDelegate.swift'), start);
});

test('a release build for the sandbox may speak unencrypted on Android', () => {
  assert.equal(android.application['android:usesCleartextTraffic'], 'true');
});

test('another text size or language on Android leaves the doctor in his meeting', () => {
  assert.match(
    android.window['android:configChanges'] ?? '',
    /\|fontScale\|locale\|layoutDirection$/,
  );
});

/** What this React Native and its Gradle plugin refuse */
const refused = [
  { files: 'android/build.gradle', line: /getDefaultProguardFile\(["']proguard-android\.txt/ },
  // Packages that still know older versions ask for it between `#if` and `#endif`.
  { files: '{ios,apple}/**/*.{m,mm}', line: /\bRCTCxxBridge \*(?![\s\S]*#endif)/ },
];

test('no package breaks the build', () => {
  for (const { files, line } of refused) {
    const broken = globSync(`node_modules/{*,@*/*}/${files}`).filter((file) =>
      line.test(readFileSync(file, 'utf8')),
    );
    assert.deepEqual(broken, []);
  }
});

test('Expo’s packages come compiled for Android, so those with a patch there are built anew', () => {
  const { expo } = JSON.parse(readFileSync('package.json', 'utf8'));
  const patched = globSync('patches/expo-*.patch')
    .filter((path) => readFileSync(path, 'utf8').includes('/android/'))
    .map((path) => path.split(/[/+]/)[1]);
  assert.deepEqual(expo.autolinking.android.buildFromSource, patched);
});

test('pushes reach an iPhone whose app is closed, and those of chats set its icon’s number', () => {
  assert.ok(ios.entitlements['aps-environment']);
  assert.ok((ios.info.UIBackgroundModes as string[]).includes('remote-notification'));
  assert.match(
    ios.file('AppDelegate.swift'),
    /didReceiveRemoteNotification[^}]*CallPushes\.wakeUp\(\)/,
  );
});

test('an iPhone registers with the push service that reaches all phones', () => {
  assert.ok(ios.file('GoogleService-Info.plist'));
  assert.match(ios.project, /GoogleService-Info\.plist in Resources/);
  for (const library of ['FirebaseCore', 'FirebaseMessaging']) {
    assert.match(ios.project, new RegExp(`files = \\([^)]*${library} in Frameworks`));
    assert.match(ios.project, new RegExp(`packageProductDependencies = \\([^)]*${library}`));
  }
  const app = ios.file('AppDelegate.swift');
  assert.match(app, /FirebaseApp\.configure\(\)[^}]*return super\.application/);
  assert.match(app, /didRegister\("\\\(apnsToken\) \\\(token\)"\)/);
  // Only the app knows that a doctor has signed out.
  const [, key = ''] = app.match(/bool\(forKey: "(\w+)"/) ?? [];
  const pushes = readFileSync('src/platform/push/phonePushes.ios.ts', 'utf8');
  assert.match(pushes, new RegExp(`${key}: true`));
  // It takes the place of what this package does, which no compiler checks here.
  const manager = 'node_modules/expo-notifications/ios/ExpoNotifications/Notifications';
  const code = readFileSync(`${manager}/NotificationCenterManager.swift`, 'utf8');
  assert.match(code, /public static let shared = /);
  assert.match(code, /public func didFailRegistration\(_ error: any Error\)/);
  assert.match(code, /public func didRegister\(_ deviceToken: String\)/);
});

test('a release build for Android keeps what the PDF view calls by name', () => {
  assert.match(android.releaseRules, /-keep class io\.legere\.pdfiumandroid\./);
});

test('calls and rooms go on when the phone is locked or another app is in front', () => {
  assert.ok((ios.info.UIBackgroundModes as string[]).includes('audio'));
  const service = android.service('com.asterinet.react.bgactions.RNBackgroundActionsTask');
  assert.equal(service?.['android:foregroundServiceType'], 'mediaPlayback|microphone');
});

test('calls ring on the phone’s own call screen and last while another app is in front', () => {
  const service = android.service('io.wazo.callkeep.VoiceConnectionService');
  assert.equal(service?.['android:foregroundServiceType'], 'phoneCall|microphone');
  assert.equal(service['android:permission'], 'android.permission.BIND_TELECOM_CONNECTION_SERVICE');
  assert.ok(android.file('app/src/main/res/raw/ringtone.mp3'));
  assert.ok((ios.info.UIBackgroundModes as string[]).includes('voip'));
  assert.match(ios.file('AppDelegate.swift'), /CallPushes\.start\(factory: factory\)/);
  const pushes = ios.file('CallPushes.m');
  assert.match(pushes, /reportNewIncomingCall/);
  // Only the app knows whether somebody is signed in, and it may be closed.
  const [, key = ''] = pushes.match(/boolForKey:@"(\w+)"/) ?? [];
  assert.match(readFileSync('src/platform/calls/voipPush.ios.ts', 'utf8'), new RegExp(`${key}: !`));
  // It starts the app's own code as React Native does, which no compiler checks here.
  const factory = 'node_modules/react-native/Libraries/AppDelegate/RCTRootViewFactory.h';
  const start =
    /initializeReactHostWithLaunchOptions:\S*[^;]*bundleConfiguration:[^;]*devMenuConfiguration:/;
  assert.match(readFileSync(factory, 'utf8'), start);
  assert.match(pushes, start);
});
