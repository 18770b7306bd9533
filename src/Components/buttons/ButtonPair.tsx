import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { OutlinedButton } from './OutlinedButton';
import { PrimaryButton } from './PrimaryButton';

type Props = {
  lesser: ComponentProps<typeof OutlinedButton>;
  main: ComponentProps<typeof PrimaryButton>;
  style?: StyleProp<ViewStyle>;
};

/** The two things that can be done here, at the foot of a dialog, a form or a card. */
export const ButtonPair = ({ lesser, main, style }: Props) => (
  <View style={[styles.row, style]}>
    <OutlinedButton {...lesser} customStyle={[styles.button, lesser.customStyle]} />
    <PrimaryButton {...main} customStyle={[styles.button, main.customStyle]} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
