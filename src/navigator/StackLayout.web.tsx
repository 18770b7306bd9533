/*
 * Draws every screen of a stack on top of the other and keeps the lower ones mounted. The route at
 * `state.index` is in front; all others are marked as covered, both for `Covered`, which wraps the
 * screen, and for `FocusKeeper`, which moves the keyboard's focus.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Covered } from '../Components/frame/Covered.web';
import { wholeWindow } from '../Components/frame/wholeWindow';
import type { ScreenEntry } from '../navigation/route';
import { Colors } from '../utils/colors';
import { FocusKeeper } from './FocusKeeper.web';
import { inAppRoutes } from './routes';

/**
 * Only the parts of the navigator's state and descriptors that are needed here. A descriptor is
 * found by the route's key, since one name may be open more than once.
 */
type Props = {
  state: { index: number; routes: readonly { key: string; name: string }[] };
  descriptors: Record<string, { render(): ReactNode }>;
};

/**
 * Widened to any name, because the stack also holds screens such as `TabBar` that have no entry.
 * Those get undefined and fill the stack's own area rather than the whole window.
 */
const entries: Record<string, ScreenEntry | undefined> = inAppRoutes;

/**
 * Replaces the navigator's own view in the browser. That one hides covered screens with `display:
 * none`, which makes every list lose its scroll position.
 */
export const StackLayout = ({ state, descriptors }: Props) => (
  <View style={styles.stack}>
    {state.routes.map(({ key, name }, index) => (
      <Covered
        key={key}
        isCovered={index !== state.index}
        style={[entries[name]?.isWide ? wholeWindow : StyleSheet.absoluteFill, styles.screen]}
      >
        <FocusKeeper isCovered={index !== state.index}>{descriptors[key]?.render()}</FocusKeeper>
      </Covered>
    ))}
  </View>
);

const styles = StyleSheet.create({
  stack: { flex: 1 },
  screen: { backgroundColor: Colors.white },
});
