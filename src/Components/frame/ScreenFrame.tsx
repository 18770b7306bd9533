import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Colors } from '../../utils/colors';
import { OldNotes, useNewNotes } from '../headers/oldNotes';

/**
 * The frame of every screen. It keeps the content clear of the status bar and the system's bottom
 * bar, so footers and lists needn't add insets. Above the tabs, the tab bar covers the bottom
 * inset. `style` colours only the content: the area behind the status bar stays white like the
 * headers.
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
        <OldNotes value={useNewNotes()}>{children}</OldNotes>
      </SafeAreaView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  frame: { backgroundColor: Colors.white, flex: 1 },
});
