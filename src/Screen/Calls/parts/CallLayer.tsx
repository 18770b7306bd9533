import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../../i18n/useText';

type Props = {
  children: ReactNode;
  /** Leaves the app in use. */
  isSmall?: boolean;
  onShrink?: () => void;
};

/** The top of the app, above open dialogs too, which are modals like this one. */
export const CallLayer = ({ children, isSmall, onShrink }: Props) => {
  const t = useText();
  if (isSmall) return <View style={styles.layer}>{children}</View>;
  return (
    <Modal transparent statusBarTranslucent onRequestClose={() => onShrink?.()}>
      {onShrink ? (
        <Pressable
          role="button"
          aria-label={t('CallPanel.shrink')}
          onPress={onShrink}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {children}
    </Modal>
  );
};

const styles = StyleSheet.create({
  layer: { left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0, top: 0 },
});
