/*
 * Shows a titled, scrolling panel in a `Modal` and slides it in from the right edge of the app. It
 * has no state for being open: the parent mounts it to open it and unmounts it on `onClose`, which
 * a tap on the backdrop and the modal's own close request both call. The backdrop fades in with
 * the modal, while the panel moves by its own animation, which starts on mounting.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '../../utils/colors';
import { useAppWidth } from '../../utils/useAppWidth';
import { textStyles } from '../texts/textStyles';
import { Backdrop } from './Backdrop';
import { Modal } from './Modal';

type Props = { title: string; onClose: () => void; children: ReactNode };

/** Comes in from the right, as high as the app; a tap beside it closes it. */
export const SidePanel = ({ title, onClose, children }: Props) => {
  const { top, bottom } = useSafeAreaInsets();
  const appWidth = useAppWidth();
  const width = 0.85 * appWidth;
  // The share of its width by which the panel is still out: 1 is hidden, 0 is in place.
  const away = useRef(new Animated.Value(1)).current;

  useEffect(() => {
    Animated.timing(away, { toValue: 0, duration: 200, useNativeDriver: true }).start();
  }, [away]);

  // In an app 400 wide the panel is 340 wide, and at 0.5 it is still shifted by 170.
  const translateX = away.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      label={title}
      visible
      onRequestClose={onClose}
    >
      <Backdrop color={Colors.shade_20} onPress={onClose} />
      <View style={[styles.app, { width: appWidth }]}>
        <Animated.View style={[styles.panel, { transform: [{ translateX }], width }]}>
          <ScrollView
            contentContainerStyle={[
              styles.content,
              { paddingBottom: bottom + 16, paddingTop: top + 16 },
            ]}
          >
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {children}
          </ScrollView>
        </Animated.View>
      </View>
    </Modal>
  );
};

/**
 * `box-none` lets a tap beside the panel through to the backdrop, which `app` would otherwise
 * cover.
 */
const styles = StyleSheet.create({
  // In a wide window, too, it comes from the edge of the app.
  app: { alignSelf: 'center', flex: 1, overflow: 'hidden', pointerEvents: 'box-none' },
  panel: { alignSelf: 'flex-end', backgroundColor: Colors.white, flex: 1 },
  content: { flexGrow: 1, gap: 16, paddingHorizontal: 16 },
  title: textStyles.title,
});
