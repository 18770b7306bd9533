import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { KeyboardSpace } from '../frame/KeyboardSpace';
import { DialogEnd } from './DialogEnd';
import { Modal } from './Modal';

type Props = {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
  /** What a screen reader says of the sheet. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** A sheet as high as its content, at the lower edge of the dimmed app; a tap above it closes it. */
export const BottomSheet = ({ visible, onClose, children, label, style }: Props) => {
  const t = useText();
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={onClose}
    >
      <KeyboardSpace style={styles.screen}>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          onPress={onClose}
          style={styles.backdrop}
        />
        {visible ? (
          <Panel label={label} style={style}>
            {children}
          </Panel>
        ) : null}
        <DialogEnd />
      </KeyboardSpace>
    </Modal>
  );
};

const Panel = ({ children, label, style }: Pick<Props, 'children' | 'label' | 'style'>) => {
  const { bottom } = useSafeAreaInsets();
  const below = useRef(new Animated.Value(1)).current;

  useEffect(() => {
    Animated.timing(below, { toValue: 0, duration: 200, useNativeDriver: true }).start();
  }, [below]);

  const translateY = below.interpolate({ inputRange: [0, 1], outputRange: [0, 240] });
  return (
    <Animated.View
      role="dialog"
      aria-label={label}
      style={[styles.sheet, { paddingBottom: bottom + 16, transform: [{ translateY }] }, style]}
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.backdrop },
  sheet: {
    backgroundColor: Colors.white,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    maxHeight: '90%',
    overflow: 'hidden',
    paddingTop: 16,
  },
});
