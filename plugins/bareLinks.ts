import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const METHODS = `
  private fun dropExtras(link: android.content.Intent?) {
    if (link?.data != null) link.replaceExtras(null as Bundle?)
  }

  override fun onNewIntent(intent: android.content.Intent) {
    dropExtras(intent)
    super.onNewIntent(intent)
  }
`;

const parts = [
  { tag: 'bare-links', newSrc: METHODS, anchor: /^class MainActivity/, offset: 1 },
  {
    tag: 'bare-first-link',
    newSrc: '    dropExtras(intent)',
    anchor: /super\.onCreate\(/,
    offset: 0,
  },
];

/**
 * Any web page can open the app by a link. On Android it may send more along, which would pass for a
 * tapped push: the page could show its text as a notice of the platform, or a chat under another name.
 */
const withBareLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (native) => {
    const { modResults: window } = native;
    for (const part of parts) {
      const merged = CodeGenerator.mergeContents({ ...part, src: window.contents, comment: '//' });
      window.contents = merged.contents;
    }
    return native;
  });

export default withBareLinks;
