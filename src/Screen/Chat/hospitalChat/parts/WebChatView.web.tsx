import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useText } from '../../../../i18n/useText';
import { webChatOrigin } from '../../../../platform/hospitalChat/webChatAddress';
import { getColor } from '../../../../utils/colors';
import type { WebChatViewProps } from './webChatViewProps';

const ALLOWED = 'allow-downloads allow-forms allow-popups allow-scripts';

/** Pages from the app's own address must not reach the app, and so have no origin. */
const isOwn = webChatOrigin === location.origin;
const rights = isOwn ? ALLOWED : `${ALLOWED} allow-same-origin`;
const origin = isOwn ? 'null' : webChatOrigin;

export const WebChatView = ({ ref, address, onMessage, onFailure }: WebChatViewProps) => {
  const t = useText();
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setLoaded] = useState(false);
  /** How many pages lie behind the one that is shown; the browser doesn't tell. */
  const depth = useRef(-1);
  const step = useRef(1);

  const take = useEffectEvent((event: MessageEvent) => {
    // The frame may have moved on to somebody else's page.
    if (event.source === frame.current?.contentWindow && event.origin === origin)
      onMessage(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => take(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  // A frame doesn't tell that its page has failed.
  const check = useEffectEvent(async () => {
    const page = await fetch(address, { mode: 'no-cors' }).catch(() => undefined);
    if (!page?.ok && page?.type !== 'opaque') onFailure();
  });
  useEffect(() => void check(), []);

  useImperativeHandle(ref, () => ({
    goBack() {
      if (depth.current < 1) return;
      step.current = -1;
      history.back();
    },
  }));

  return (
    <View style={styles.page}>
      <iframe
        ref={frame}
        src={address}
        title={t('CustomTabbar.chat')}
        sandbox={rights}
        onLoad={() => {
          depth.current += step.current;
          step.current = 1;
          setLoaded(true);
        }}
        style={{ border: 0, flex: 1 }}
      />
      {isLoaded ? null : (
        <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 }, spinner: { ...StyleSheet.absoluteFill } });
