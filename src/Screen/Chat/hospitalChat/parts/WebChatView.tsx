import { useImperativeHandle, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebView } from 'react-native-webview';
import { LastingWebView } from '../../../../Components/frame/LastingWebView';
import { webChatOrigin } from '../../../../platform/hospitalChat/webChatAddress';
import { Colors, getColor } from '../../../../utils/colors';
import { parsedUrl } from '../../../../utils/parsedUrl';
import type { WebChatViewProps } from './webChatViewProps';

const isFromChat = (address: string) => parsedUrl(address)?.origin === webChatOrigin;

export const WebChatView = ({ ref, address, onMessage, onFailure }: WebChatViewProps) => {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }));

  return (
    <LastingWebView
      ref={view}
      source={{ uri: address }}
      cacheEnabled={false}
      webviewDebuggingEnabled={false}
      originWhitelist={[webChatOrigin]}
      // The list also lets in hosts whose names only begin like that. Android names no frame.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => !isTopFrame || isFromChat(url)}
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
