import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { useText } from '../../../i18n/useText';

type Props = {
  children: ReactNode;
  onShrink?: () => void;
};

/** The top of the app, above open dialogs too, which are modals like this one. */
export const CallLayer = ({ children, onShrink }: Props) => {
  const t = useText();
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
