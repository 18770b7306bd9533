import { appendFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

/** The PDF view's own code calls these by name and writes a document's contents after their fields. */
const RULES = `
-keep class io.legere.pdfiumandroid.** { *; }
-keep class com.github.barteksc.pdfviewer.** { *; }
`;

/** What a release build for Android must neither rename nor leave out, where packages don't say so. */
const withReleaseRules: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (native) => {
      const { platformProjectRoot } = native.modRequest;
      await appendFile(join(platformProjectRoot, 'app/proguard-rules.pro'), RULES);
      return native;
    },
  ]);

export default withReleaseRules;
