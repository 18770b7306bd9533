import { type ReactNode, useEffect, useRef } from 'react';
import {
  Animated,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '../../utils/colors';
import { MAX_APP_WIDTH } from '../../utils/window';
import { KeyboardSpace } from '../frame/KeyboardSpace';
import { textStyles } from '../texts/textStyles';
import { Backdrop } from './Backdrop';
import { LoosePanel } from './LoosePanel';
import { Modal } from './Modal';

type PanelProps = {
  /** Its content scrolls by itself when the window is low. */
  ownScroll?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

type Props = PanelProps & {
  visible: boolean;
  onClose: () => void;
  /** What a screen reader says of the sheet. */
  label: string;
  /** It stands above the content, too, and stays while that scrolls. */
  hasTitle?: boolean;
  /** It has nothing to lose: a pull or a tap on the sheet itself closes it, too. */
  isLoose?: boolean;
};

/** A sheet as high as its content, at the lower edge of the dimmed app; a tap above it closes it. */
export const BottomSheet = ({ visible, onClose, label, hasTitle, isLoose, ...panel }: Props) => {
  const sheet = visible ? <Panel title={hasTitle ? label : undefined} {...panel} /> : null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      label={label}
      visible={visible}
      onRequestClose={onClose}
    >
      <KeyboardSpace style={styles.screen}>
        <Backdrop onPress={onClose} />
        {sheet && isLoose ? <LoosePanel onClose={onClose}>{sheet}</LoosePanel> : sheet}
      </KeyboardSpace>
    </Modal>
  );
};

const Panel = ({ title, ownScroll, style, children }: PanelProps & { title?: string }) => {
  const { bottom } = useSafeAreaInsets();
  const below = useRef(new Animated.Value(1)).current;

  useEffect(() => {
    Animated.timing(below, { toValue: 0, duration: 200, useNativeDriver: true }).start();
  }, [below]);

  const translateY = below.interpolate({ inputRange: [0, 1], outputRange: [0, 240] });
  const inner = [styles.content, { paddingBottom: bottom + 16, paddingTop: title ? 0 : 16 }, style];
  return (
    <Animated.View style={[styles.sheet, { transform: [{ translateY }] }, ownScroll && inner]}>
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {ownScroll ? (
        children
      ) : (
        <ScrollView
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={inner}
        >
          {children}
        </ScrollView>
      )}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    alignSelf: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    maxHeight: '90%',
    // So it also keeps clear of the notch of a phone that lies on its side.
    maxWidth: MAX_APP_WIDTH,
    overflow: 'hidden',
    width: '100%',
  },
  title: { ...textStyles.title, backgroundColor: Colors.white, padding: 16, paddingBottom: 12 },
  content: { backgroundColor: Colors.white },
});
