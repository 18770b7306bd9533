import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Colors } from '../../utils/colors';

/** The white sheet that a screen lies on, below the phone's status bar. */
export const ScreenFrame = ({
  children,
  style,
}: {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) => (
  <SafeAreaView edges={['top']} style={[styles.frame, style]}>
    {children}
  </SafeAreaView>
);

const styles = StyleSheet.create({
  frame: { backgroundColor: Colors.white, flex: 1 },
});
