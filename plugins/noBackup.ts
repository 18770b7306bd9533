import { CodeGenerator, type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

const KEEP_OUT = `
    let folder = FileManager.default.urls(for: .applicationSupportDirectory, in: .userDomainMask)[0]
    try? FileManager.default.createDirectory(at: folder, withIntermediateDirectories: true)
    try? (folder as NSURL).setResourceValue(true, forKey: .isExcludedFromBackupKey)
`;

/**
 * A computer at which an iPhone is charged may back it up, readable for all who use it. The stored
 * chats name patients, and where their photos lie. Android's `allowBackup` is in app.json.
 */
const withNoBackup: ConfigPlugin = (config) =>
  withAppDelegate(config, (native) => {
    const { contents } = CodeGenerator.mergeContents({
      tag: 'no-backup',
      src: native.modResults.contents,
      newSrc: KEEP_OUT,
      anchor: /reactNativeFactory = factory/,
      offset: 1,
      comment: '//',
    });
    native.modResults.contents = contents;
    return native;
  });

export default withNoBackup;
