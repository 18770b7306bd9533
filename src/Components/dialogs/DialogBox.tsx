import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../utils/colors';
import { KeyboardSpace } from '../frame/KeyboardSpace';
import { Backdrop } from './Backdrop';
import { Modal } from './Modal';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** What a screen reader says of it. */
  label: string;
  /** Where it is more than a dialog, or one group of choices */
  role?: 'alertdialog' | 'radiogroup';
  /** It comes by itself, so a tap beside it may have been meant for something else. */
  comesUnasked?: boolean;
  /** Its content scrolls by itself when the window is low. */
  ownScroll?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A white box over a dimmed app; a tap beside it closes it. */
export const DialogBox = ({ visible, onClose, label, role, ownScroll, ...more }: Props) => {
  const { comesUnasked, style, children } = more;
  const isGroup = role === 'radiogroup';
  return (
    <Modal
      transparent
      statusBarTranslucent
      label={label}
      role={isGroup ? undefined : role}
      visible={visible}
      onRequestClose={onClose}
    >
      <KeyboardSpace style={styles.screen}>
        <Backdrop disabled={comesUnasked} onPress={onClose} />
        {visible ? (
          <View role={isGroup ? role : undefined} style={styles.frame}>
            {ownScroll ? (
              <View style={[styles.box, styles.shrinking, style]}>{children}</View>
            ) : (
              <ScrollView
                alwaysBounceVertical={false}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={[styles.box, style]}
              >
                {children}
              </ScrollView>
            )}
          </View>
        ) : null}
      </KeyboardSpace>
    </Modal>
  );
};

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  frame: { borderRadius: 14, maxHeight: '92%', maxWidth: 400, overflow: 'hidden', width: '88%' },
  box: { backgroundColor: Colors.white, padding: 20 },
  shrinking: { flexShrink: 1 },
});
