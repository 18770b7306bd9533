import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Covered } from '../../Components/frame/Covered.web';
import { Colors } from '../../utils/colors';
import { FocusKeeper } from './FocusKeeper.web';

type Props = {
  state: { index: number; routes: readonly { key: string }[] };
  descriptors: Record<string, { render(): ReactNode }>;
};

/**
 * Draws a stack's screens in the browser. The navigator's own view takes the layout away from those
 * that are covered, and with it each list's place: whoever came back would start at its top again.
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
