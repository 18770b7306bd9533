import { animations } from './animations.ts';
import { blobUtil } from './blobUtil.ts';
import { calendar } from './calendar.ts';
import { callScreen } from './callScreen.ts';
import { device } from './device.ts';
import { dialogs } from './dialogs.ts';
import { files } from './files.ts';
import { network } from './network.ts';
import { notices } from './notices.ts';
import { pickers } from './pickers.ts';
import { players } from './players.ts';
import type { NativeHost, NativeModules } from './records.ts';
import { sqlite } from './sqlite.ts';
import { storage } from './storage.ts';
import { system } from './system.ts';
import { talks } from './talks.ts';
import { wakingPushes } from './wakingPushes.ts';
import { webrtc } from './webrtc.ts';

const sides: ((host: NativeHost) => NativeModules)[] = [
  ...[system, animations, device, dialogs, network, storage, files, sqlite, blobUtil],
  ...[notices, calendar, pickers, players, talks, webrtc, callScreen, wakingPushes],
];

/**
 * The native half of the packages that the app uses: a file for each, which gives its modules by the
 * name in the package's `TurboModuleRegistry.get('…')`, `NativeModules.…` or
 * `requireNativeModule('…')`. What the app calls and nobody describes fails the journey; a call that
 * only tells the phone something and needs no answer is named in `silentCalls.ts`.
 */
export const nativeModules = (host: NativeHost): NativeModules =>
  Object.assign({}, ...sides.map((side) => side(host)));

/** Modules that a doctor's phone lacks, and whose packages know it */
export const absentModules = new Set([
  ...['EXDevLauncher', 'DevMenu', 'RedBox', 'ExpoGo', 'ExpoUpdates', 'ExpoObserve'],
  ...['ExpoAppMetrics', 'NativeUnimoduleProxy', 'NativeModulesProxy', 'SegmentFetcher'],
  'RNDisplayOverOtherApp',
]);
