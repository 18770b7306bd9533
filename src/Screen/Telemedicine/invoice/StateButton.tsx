import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { getColor } from '../../../utils/colors';

type Props = ComponentProps<typeof PrimaryButton> & {
  /** The step that is due now; others that are possible are grey. */
  isDue: boolean;
};

export const StateButton = ({ isDue, customStyle, textStyle, ...button }: Props) => {
  const isGrey = !isDue && !button.disabled;
  return (
    <PrimaryButton
      {...button}
      customStyle={[isGrey ? styles.grey : styles.due, customStyle]}
      textStyle={[isGrey && styles.greyText, textStyle]}
    />
  );
};

const styles = StyleSheet.create({
  due: { backgroundColor: getColor('sub-main-color') },
  grey: { backgroundColor: getColor('supper-blur-gray') },
  greyText: { color: getColor('gray-text') },
});
