import type { ComponentProps } from 'react';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Colors } from '../../../utils/colors';

type Props = ComponentProps<typeof PrimaryButton> & { color?: string };

/** The lesser of two choices, or one that takes something away. */
export const LightButton = ({ color = Colors.blue_5, customStyle, ...button }: Props) => (
  <PrimaryButton
    {...button}
    customStyle={[
      { backgroundColor: Colors.white, borderColor: color, borderWidth: 1 },
      customStyle,
    ]}
    textStyle={{ color }}
  />
);
