import { type ComponentProps, type Ref, useState } from 'react';
import { WebView } from 'react-native-webview';

type Props = ComponentProps<typeof WebView> & { ref?: Ref<WebView<object>> };

/**
 * Loads the page anew when the phone has ended it, as it does to save memory while another app is in
 * front. It would stay white.
 */
export const LastingWebView = (props: Props) => {
  const [life, setLife] = useState(1);
  // Not counted from the latest one: an iPhone tells the end of a page once more when it is removed.
  const beginAnew = () => setLife(life + 1);
  return (
    <WebView
      key={life}
      {...props}
      onContentProcessDidTerminate={beginAnew}
      onRenderProcessGone={beginAnew}
    />
  );
};
