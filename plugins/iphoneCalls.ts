import { readFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import {
  type ConfigPlugin,
  IOSConfig,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';

const source = (name: string) => readFileSync(join(__dirname, 'ios', name), 'utf8');

const HEADER = 'CallPushes.h';

const START = `
    CallPushes.start(factory: factory)
`;

/** Chats set the number on the app's icon, also that of a closed app. */
const WAKE_UP = `
  public override func application(
    _ application: UIApplication,
    didReceiveRemoteNotification userInfo: [AnyHashable: Any],
    fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
  ) {
    CallPushes.wakeUp()
    super.application(
      application, didReceiveRemoteNotification: userInfo, fetchCompletionHandler: completionHandler)
  }
`;

const CALL_BACK = `
  public override func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    return CallPushes.callBack(userActivity)
      || super.application(application, continue: userActivity, restorationHandler: restorationHandler)
  }
`;

/** Fails where the template has changed. */
const insertAfter = (code: string, place: string, addition: string) => {
  const end = code.indexOf(place) + place.length;
  if (end < place.length) throw new Error(`AppDelegate.swift has no "${place}"`);
  return code.slice(0, end) + addition + code.slice(end);
};

const withStart: ConfigPlugin = (config) =>
  withAppDelegate(config, (native) => {
    const { modResults } = native;
    const started = insertAfter(modResults.contents, 'reactNativeFactory = factory\n', START);
    const end = 'didFinishLaunchingWithOptions: launchOptions)\n  }\n';
    modResults.contents = insertAfter(started, end, WAKE_UP + CALL_BACK);
    return native;
  });

const withHeader: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    async (native) => {
      const { platformProjectRoot, projectName = '' } = native.modRequest;
      const folder = join(platformProjectRoot, projectName);
      await writeFile(join(folder, HEADER), source(HEADER));
      await writeFile(join(folder, `${projectName}-Bridging-Header.h`), `#import "${HEADER}"\n`);
      return native;
    },
  ]);

/** An iPhone rings by pushes of their own kind, which wake the app but must show a call at once. */
const withIphoneCalls: ConfigPlugin = (config) => {
  const withMode = withInfoPlist(config, (native) => {
    const modes = new Set(native.modResults.UIBackgroundModes).add('voip');
    native.modResults.UIBackgroundModes = [...modes];
    native.modResults.NSUserActivityTypes = ['INStartCallIntent', 'INStartAudioCallIntent'];
    return native;
  });
  const withSource = IOSConfig.XcodeProjectFile.withBuildSourceFile(withMode, {
    filePath: 'CallPushes.m',
    contents: source('CallPushes.m'),
    overwrite: true,
  });
  return withHeader(withStart(withSource));
};

export default withIphoneCalls;
