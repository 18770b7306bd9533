import { CodeGenerator, type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

/**
 * Android 12 and older take the picture for the list when a window pauses. A film in full screen has a
 * window of its own.
 */
const WINDOWS = `
private object HiddenInRecents : Application.ActivityLifecycleCallbacks {
  private const val SECURE = android.view.WindowManager.LayoutParams.FLAG_SECURE

  override fun onActivityCreated(activity: android.app.Activity, state: android.os.Bundle?) {
    if (android.os.Build.VERSION.SDK_INT >= 33) activity.setRecentsScreenshotEnabled(false)
  }

  override fun onActivityPaused(activity: android.app.Activity) {
    if (android.os.Build.VERSION.SDK_INT < 33) activity.window.addFlags(SECURE)
  }

  override fun onActivityResumed(activity: android.app.Activity) {
    if (android.os.Build.VERSION.SDK_INT < 33) activity.window.clearFlags(SECURE)
  }

  override fun onActivityStarted(activity: android.app.Activity) {}
  override fun onActivityStopped(activity: android.app.Activity) {}
  override fun onActivitySaveInstanceState(activity: android.app.Activity, state: android.os.Bundle) {}
  override fun onActivityDestroyed(activity: android.app.Activity) {}
}
`;

const FOLLOW = '    registerActivityLifecycleCallbacks(HiddenInRecents)';

/** Android's list of recent apps shows no patients; pictures of the screen can still be taken. */
const withHiddenInRecents: ConfigPlugin = (config) =>
  withMainApplication(config, (native) => {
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
    add('hidden-windows', WINDOWS, /^class MainApplication/, 0);
    add('hidden-in-recents', FOLLOW, /super\.onCreate\(/, 1);
    return native;
  });

export default withHiddenInRecents;
