import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import {
  type ConfigPlugin,
  withAppDelegate,
  withInfoPlist,
  withXcodeProject,
} from 'expo/config-plugins';
import plist from 'plist';

const file = process.env.GOOGLE_SERVICE_INFO_FILE;

const START = `
    FirebaseApp.configure()
`;

/**
 * The app gets both tokens in one text, which `phonePushes` takes apart. It also says there that a doctor
 * has signed out: whatever is still sent to his token must not reach the next one.
 */
const REGISTERED = `
  public override func application(
    _ application: UIApplication,
    didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data
  ) {
    let messaging = Messaging.messaging()
    messaging.apnsToken = deviceToken
    let fail = { (error: Error?) in
      NotificationCenterManager.shared.didFailRegistration(error ?? CocoaError(.featureUnsupported))
    }
    let tellToken = {
      messaging.token { token, error in
        guard let token else { return fail(error) }
        let apnsToken = deviceToken.map { String(format: "%02x", $0) }.joined()
        NotificationCenterManager.shared.didRegister("\\(apnsToken) \\(token)")
      }
    }
    guard UserDefaults.standard.bool(forKey: "isPushTokenOver") else { return tellToken() }
    messaging.deleteToken { error in
      if let error { return fail(error) }
      UserDefaults.standard.removeObject(forKey: "isPushTokenOver")
      tellToken()
    }
  }
`;

/** Fails where the template has changed. */
const insertAfter = (code: string, place: string, addition: string) => {
  const end = code.indexOf(place) + place.length;
  if (end < place.length) throw new Error(`AppDelegate.swift has no "${place}"`);
  return code.slice(0, end) + addition + code.slice(end);
};

const withCode: ConfigPlugin = (config) =>
  withAppDelegate(config, (native) => {
    const imports = [
      'internal import ExpoNotifications',
      'import FirebaseCore',
      'import FirebaseMessaging',
    ];
    const additions = {
      'internal import Expo\n': `${imports.join('\n')}\n`,
      'reactNativeFactory = factory\n': START,
      'didFinishLaunchingWithOptions: launchOptions)\n  }\n': REGISTERED,
    };
    for (const [place, addition] of Object.entries(additions))
      native.modResults.contents = insertAfter(native.modResults.contents, place, addition);
    return native;
  });

/** A pod would change how all the others are linked. */
const withPackage: ConfigPlugin = (config) =>
  withXcodeProject(config, (native) => {
    const project = native.modResults;
    const { objects } = project.hash.project;
    const add = (comment: string, value: { isa: string; [field: string]: unknown }) => {
      const id = project.generateUuid();
      objects[value.isa] = { ...objects[value.isa], [id]: value, [`${id}_comment`]: comment };
      return { value: id, comment };
    };
    const source = add('firebase-ios-sdk', {
      isa: 'XCRemoteSwiftPackageReference',
      repositoryURL: '"https://github.com/firebase/firebase-ios-sdk.git"',
      requirement: { kind: 'exactVersion', version: '13.1.1' },
    });
    project.getFirstProject().firstProject.packageReferences = [source];
    const { firstTarget, uuid } = project.getFirstTarget();
    firstTarget.packageProductDependencies = ['FirebaseCore', 'FirebaseMessaging'].map(
      (productName) => {
        const product = add(productName, {
          isa: 'XCSwiftPackageProductDependency',
          package: source.value,
          productName,
        });
        const linked = { isa: 'PBXBuildFile', productRef: product.value };
        project
          .pbxFrameworksBuildPhaseObj(uuid)
          .files.push(add(`${productName} in Frameworks`, linked));
        return product;
      },
    );
    return native;
  });

const withSettings: ConfigPlugin<string> = (config, path) =>
  withInfoPlist({ ...config, ios: { ...config.ios, googleServicesFile: path } }, (native) => {
    const text = readFileSync(resolve(native.modRequest.projectRoot, path), 'utf8');
    const { BUNDLE_ID } = plist.parse(text) as { BUNDLE_ID?: string };
    if (BUNDLE_ID !== config.ios?.bundleIdentifier)
      throw new Error(`GOOGLE_SERVICE_INFO_FILE is of another app: ${BUNDLE_ID}`);
    native.modResults.FirebaseAppDelegateProxyEnabled = false;
    native.modResults.FirebaseMessagingAutoInitEnabled = false;
    return native;
  });

/** iPhones, too, register with the push service by which the platform reaches all phones. */
const withIphonePushes: ConfigPlugin = (config) =>
  file ? withPackage(withCode(withSettings(config, file))) : config;

export default withIphonePushes;
