import { globSync, readFileSync } from 'node:fs';
import { basename, dirname } from 'node:path';
import { AndroidConfig } from 'expo/config-plugins';
import plist from 'plist';

const { getMainActivityOrThrow, getMainApplicationOrThrow, readAndroidManifestAsync } =
  AndroidConfig.Manifest;

/** Where `tools/nativeProjects` has written them */
const root = process.env.NATIVE_PROJECTS ?? '.';

const fileAt = (pattern: string) => {
  const [path] = globSync(`${root}/${pattern}`);
  if (!path) throw new Error(`There is no ${pattern}`);
  return path;
};

const read = (pattern: string) => readFileSync(fileAt(pattern), 'utf8');

const infoFile = fileAt('ios/*/Info.plist');
const iosName = basename(dirname(infoFile));

type Values = Record<string, unknown>;

const info = plist.parse(read(`ios/${iosName}/Info.plist`)) as Values;

/** The iPhone's project */
export const ios = {
  info,
  /** The keys of the reasons for its permission questions */
  questions: Object.keys(info)
    .filter((key) => key.endsWith('UsageDescription'))
    .sort(),
  entitlements: plist.parse(read(`ios/${iosName}/${iosName}.entitlements`)) as Values,
  podfile: read('ios/Podfile'),
  project: read('ios/*.xcodeproj/project.pbxproj'),
  /** Any file beside Info.plist, such as "AppDelegate.swift" */
  file: (name: string) => read(`ios/${iosName}/${name}`),
};

const manifest = await readAndroidManifestAsync(fileAt('android/app/src/main/AndroidManifest.xml'));
const application = getMainApplicationOrThrow(manifest);

/** The packages' own manifests, which the build joins to the app's. */
const manifests = await Promise.all(
  globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml').map(
    readAndroidManifestAsync,
  ),
);

const asked = [manifest, ...manifests].flatMap((one) => one.manifest?.['uses-permission'] ?? []);
const removed = asked
  .filter(({ $ }) => $['tools:node'] === 'remove')
  .map(({ $ }) => $['android:name']);

const LAST = 'android:maxSdkVersion';
const attributes = (one: (typeof asked)[number]) => one.$ as Record<string, string | undefined>;

type Named = { $: { 'android:name'?: string } };

const attributesOf = <Part extends Named>(parts: Part[] | undefined, name: string) =>
  parts?.find(({ $ }) => $['android:name'] === name)?.$ as Record<string, string> | undefined;

/** Android's project */
export const android = {
  /** All that the built app asks for, without "android.permission." */
  permissions: [...new Set(asked.map(({ $ }) => $['android:name']))]
    .filter((name) => !removed.includes(name))
    .map((name) => name.replace('android.permission.', ''))
    .sort(),
  /** What the app asks of every phone, but a package's manifest ends at some version of Android */
  cutShort: (manifest.manifest['uses-permission'] ?? [])
    .map(attributes)
    .filter((own) => !own[LAST] && own['tools:remove'] !== LAST)
    .map((own) => own['android:name'])
    .filter((name) =>
      asked.map(attributes).some((one) => one['android:name'] === name && one[LAST]),
    ),
  application: application.$ as Record<string, string | undefined>,
  window: getMainActivityOrThrow(manifest).$ as Record<string, string | undefined>,
  /** The attributes of a service of the app's own manifest or of a package's */
  service: (name: string) =>
    attributesOf(
      [manifest, ...manifests].flatMap((one) => one.manifest.application?.[0]?.service ?? []),
      name,
    ),
  metaData: (name: string) => attributesOf(application['meta-data'], name)?.['android:value'],
  releaseRules: read('android/app/proguard-rules.pro'),
  gradle: read('android/app/build.gradle'),
  /** Any file below `android/` */
  file: (path: string) => read(`android/${path}`),
};
