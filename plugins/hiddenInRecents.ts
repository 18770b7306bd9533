import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const HIDE =
  '    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)';

/** Android 12 and older take the picture for the list when the app pauses. */
const HIDE_WHILE_PAUSED = `
  private fun hideFromOlderRecents(isHidden: Boolean) {
    val secure = android.view.WindowManager.LayoutParams.FLAG_SECURE
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.TIRAMISU) window.setFlags(if (isHidden) secure else 0, secure)
  }

  override fun onPause() {
    hideFromOlderRecents(true)
    super.onPause()
  }

  override fun onResume() {
    super.onResume()
    hideFromOlderRecents(false)
  }
`;

/** Android's list of recent apps shows no patients; pictures of the screen can still be taken. */
const withHiddenInRecents: ConfigPlugin = (config) =>
  withMainActivity(config, (native) => {
    const add = (tag: string, newSrc: string, anchor: RegExp, offset: number) => {
      const src = native.modResults.contents;
      const merged = CodeGenerator.mergeContents({
        tag,
        src,
        newSrc,
        anchor,
        offset,
        comment: '//',
      });
      native.modResults.contents = merged.contents;
    };
    add('hidden-in-recents', HIDE, /super\.onCreate\(/, 1);
    add('hidden-while-paused', HIDE_WHILE_PAUSED, /^class MainActivity/, 1);
    return native;
  });

export default withHiddenInRecents;
