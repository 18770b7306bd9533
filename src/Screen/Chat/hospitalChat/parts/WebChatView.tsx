import { useImperativeHandle, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebView } from 'react-native-webview';
import { LastingWebView } from '../../../../Components/frame/LastingWebView';
import { webChatOrigin } from '../../../../platform/hospitalChat/webChatAddress';
import { Colors, getColor } from '../../../../utils/colors';
import { parsedUrl } from '../../../../utils/parsedUrl';
import type { WebChatViewProps } from './webChatViewProps';

const isFromChat = (address: string) => parsedUrl(address)?.origin === webChatOrigin;

/** Whatever this list leaves out would open in the phone's browser without a question. */
const ALL = ['*'];

export const WebChatView = ({ ref, address, onMessage, onFailure }: WebChatViewProps) => {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }));

  /** A link in the page opens like those that the page asks for. Android names no frame. */
  const mayLoad = (url: string, isTopFrame = true) => {
    if (isFromChat(url)) return true;
    if (isTopFrame) onMessage(JSON.stringify({ key: 'OPEN_LINK', url }));
    return !isTopFrame && url === 'about:blank';
  };

  return (
    <LastingWebView
      ref={view}
      source={{ uri: address }}
      cacheEnabled={false}
      webviewDebuggingEnabled={false}
      originWhitelist={ALL}
      // Links that want a window of their own come here, too.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => mayLoad(url, isTopFrame)}
      startInLoadingState
      renderLoading={() => (
        <ActivityIndicator size="large" color={getColor('main-color')} style={styles.cover} />
      )}
      renderError={() => <View style={styles.cover} />}
      onError={onFailure}
      onHttpError={onFailure}
      onMessage={({ nativeEvent: { url, data } }) => {
        if (isFromChat(url)) onMessage(data);
      }}
    />
  );
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white },
});
