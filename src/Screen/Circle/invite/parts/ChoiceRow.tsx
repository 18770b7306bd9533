/*
 * Draws a checkbox row without state of its own: the parent passes `isChosen` and reacts to
 * `onPress`. Screen readers get the same state through `aria-checked`, with the text as the label.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';

/**
 * `children` are drawn between the box and the text.
 */
type Props = { text: string; isChosen: boolean; onPress: () => void; children?: ReactNode };

/** A row to tick; a picture may stand before its text. */
export const ChoiceRow = ({ text, isChosen, onPress, children }: Props) => (
  <PressableRow role="checkbox" aria-checked={isChosen} aria-label={text} onPress={onPress}>
    <Image source={isChosen ? Images.SQUARE_CHECKED : Images.SQUARE_CHECK} style={styles.box} />
    {children}
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </PressableRow>
);

const styles = StyleSheet.create({
  box: { height: 24, width: 24 },
  text: { ...textStyles.strong, flex: 1 },
});
