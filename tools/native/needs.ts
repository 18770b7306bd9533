import assert from 'node:assert/strict';
import { test } from 'node:test';
import { android, ios } from './projects.ts';

// What the phones' own projects must say for the app to work: a line, or a test, for each need.

test('the phone is asked for what the app uses, and nothing else', () => {
  assert.deepEqual(android.permissions, [
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'CAMERA',
    'DETECT_SCREEN_CAPTURE',
    'DOWNLOAD_WITHOUT_NOTIFICATION',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'POST_NOTIFICATIONS',
    'READ_CALENDAR',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VIDEO',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'RECEIVE_BOOT_COMPLETED',
    'RECORD_AUDIO',
    'VIBRATE',
    'WAKE_LOCK',
    'WRITE_CALENDAR',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  assert.deepEqual(ios.questions, [
    'NSCalendarsFullAccessUsageDescription',
    'NSCalendarsUsageDescription',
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

test('a release build for Android keeps what the PDF view calls by name', () => {
  assert.match(android.releaseRules, /-keep class io\.legere\.pdfiumandroid\./);
});
