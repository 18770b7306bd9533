import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Covered } from '../Components/frame/Covered.web';
import { Colors } from '../utils/colors';
import { FocusKeeper } from './FocusKeeper.web';

type Props = {
  state: { index: number; routes: readonly { key: string }[] };
  descriptors: Record<string, { render(): ReactNode }>;
};

/**
 * Replaces the navigator's own view in the browser. That one hides covered screens with `display:
 * none`, which makes every list lose its scroll position.
 */
export const StackLayout = ({ state, descriptors }: Props) => (
  <View style={styles.stack}>
    {state.routes.map(({ key }, index) => (
      <Covered key={key} isCovered={index !== state.index} style={styles.screen}>
        <FocusKeeper isCovered={index !== state.index}>{descriptors[key]?.render()}</FocusKeeper>
      </Covered>
    ))}
  </View>
);

const styles = StyleSheet.create({
  stack: { flex: 1 },
  screen: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white },
});
