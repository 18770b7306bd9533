import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { holdNotices } from '../../../Components/frame/noticePlace.web';
import { MAX_APP_WIDTH } from '../../../utils/window';

/** Above open dialogs too, which lie beside the app in the page. */
export const CallLayer = ({ children }: { children: ReactNode; onShrink?: () => void }) =>
  createPortal(
    <View style={styles.layer}>
      {children}
      <View ref={holdNotices} />
    </View>,
    document.body,
  );

const styles = StyleSheet.create({
  layer: {
    left: 0,
    marginHorizontal: 'auto',
    maxWidth: MAX_APP_WIDTH,
    pointerEvents: 'box-none',
    // @ts-expect-error the browser knows more positions than a phone
    position: 'fixed',
    right: 0,
    top: 0,
    zIndex: 10_000,
  },
});
