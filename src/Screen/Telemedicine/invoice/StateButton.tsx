/*
 * Wraps PrimaryButton so that the step due now stands out in colour and the others are grey.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { getColor } from '../../../utils/colors';

type Props = ComponentProps<typeof PrimaryButton> & {
  /** The step that is due now; the others are grey. */
  isDue: boolean;
};

/**
 * The caller's styles come last and win over the grey or due ones; PaymentProof relies on this for
 * its blue photo button.
 */
export const StateButton = ({ isDue, customStyle, textStyle, ...button }: Props) => (
  <PrimaryButton
    {...button}
    customStyle={[isDue ? styles.due : styles.grey, customStyle]}
    textStyle={[!isDue && styles.greyText, textStyle]}
  />
);

const styles = StyleSheet.create({
  due: { backgroundColor: getColor('sub-main-color') },
  grey: { backgroundColor: getColor('supper-blur-gray') },
  greyText: { color: getColor('gray-text') },
});
