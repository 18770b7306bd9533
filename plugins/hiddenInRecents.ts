import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** Android's list of recent apps shows no patients; pictures of the screen can still be taken. */
const withHiddenInRecents: ConfigPlugin = (config) =>
  withMainActivity(config, (native) => {
    const { contents } = CodeGenerator.mergeContents({
      tag: 'hidden-in-recents',
      src: native.modResults.contents,
      anchor: /super\.onCreate\(/,
      offset: 1,
      newSrc:
        '    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)',
      comment: '//',
    });
    native.modResults.contents = contents;
    return native;
  });

export default withHiddenInRecents;
