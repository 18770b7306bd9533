import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { tellFailure } from '../../api/tellFailure';

type Props = Omit<ComponentProps<typeof Pressable>, 'style'> & { style?: StyleProp<ViewStyle> };

/** For buttons that say nothing of their own failures: the doctor would believe it done. */
const tellIfFailed = (outcome: unknown) =>
  Promise.resolve(outcome).catch((failure) => {
    console.error('Untold failure of a button:', (failure as Error | undefined)?.message);
    tellFailure(failure);
  });

/**
 * Fades under the finger, so that a doctor sees that he has hit it. What shows a tap by itself, a box
 * that is ticked for one, is a plain `Pressable`.
 */
export const Touchable = ({ style, onPress, ...press }: Props) => (
  <Pressable
    role="button"
    {...press}
    onPress={onPress && ((event) => void tellIfFailed(onPress(event)))}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
