import type { ComponentProps } from 'react';
import { Colors } from '../../utils/colors';
import { PrimaryButton } from './PrimaryButton';

type Props = ComponentProps<typeof PrimaryButton> & { color?: string };

/** The lesser of two choices, or one that takes something away. */
export const OutlinedButton = ({ color = Colors.blue_5, customStyle, ...button }: Props) => (
  <PrimaryButton
    {...button}
    customStyle={[
      { backgroundColor: Colors.white, borderColor: color, borderWidth: 1 },
      customStyle,
    ]}
    textStyle={{ color }}
  />
);
