/*
 * Draws a single radio button with its text. It holds no state: a press calls `onChoose`, and the
 * dot appears when the parent passes `isChosen` back as true.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getColor } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';

/**
 * Keeping just one choice of a group chosen is up to the parent. `onChoose` is also called for a
 * press on the choice that is already chosen.
 */
type Props = { text: string; isChosen: boolean; onChoose: () => void };

/** One of a few choices; the ring of the chosen one is filled. */
export const RadioChoice = ({ text, isChosen, onChoose }: Props) => (
  <Pressable role="radio" aria-checked={isChosen} onPress={onChoose} style={styles.choice}>
    <View style={styles.ring}>{isChosen ? <View style={styles.dot} /> : null}</View>
    <Text style={textStyles.text}>{text}</Text>
  </Pressable>
);

/**
 * Each radius is half the width, which makes circles.
 */
const styles = StyleSheet.create({
  choice: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  ring: {
    alignItems: 'center',
    borderColor: getColor('main-color'),
    borderRadius: 10,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  dot: { backgroundColor: getColor('main-color'), borderRadius: 6, height: 12, width: 12 },
});
