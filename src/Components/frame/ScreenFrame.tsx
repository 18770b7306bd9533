import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Colors } from '../../utils/colors';

/**
 * The white sheet that a screen lies on, clear of the phone's own bars: what stands at its foot, and
 * the end of a list, need not think of them. The app's tab bar sees to the lower one itself. The upper
 * one stays white, as headers are, on whatever ground the screen has.
 */
export const ScreenFrame = ({
  children,
  style,
}: {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) => {
  const isAboveTabs = use(BottomTabBarHeightContext) !== undefined;
  return (
    <SafeAreaView edges={['top']} style={styles.frame}>
      <SafeAreaView edges={isAboveTabs ? [] : ['bottom']} style={[styles.frame, style]}>
        {children}
      </SafeAreaView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  frame: { backgroundColor: Colors.white, flex: 1 },
});
