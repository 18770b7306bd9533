import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { Appearing } from '../../../Components/frame/Appearing';
import { useText } from '../../../i18n/useText';

type Props = {
  children: ReactNode;
  onShrink?: () => void;
};

/**
 * The top of the app, above open dialogs too, which are modals like this one. A tap that was meant for
 * what lies below must not open the microphone to whoever calls.
 */
export const CallLayer = ({ children, onShrink }: Props) => {
  const t = useText();
  return (
    <Modal transparent statusBarTranslucent onRequestClose={() => onShrink?.()}>
      <Appearing isSeen style={styles.whole}>
        {onShrink ? (
          <Pressable
            role="button"
            aria-label={t('CallPanel.shrink')}
            onPress={onShrink}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {children}
      </Appearing>
    </Modal>
  );
};

const styles = StyleSheet.create({ whole: { flex: 1 } });
