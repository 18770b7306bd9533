import type { ComponentProps } from 'react';
import { Colors } from '../../utils/colors';
import { PrimaryButton } from './PrimaryButton';

type Props = Pick<ComponentProps<typeof PrimaryButton>, 'onPress' | 'customStyle'> & {
  tx?: 'common.cancel' | 'SetupWorkingTimeSlot.cancel';
};

/** Closes an editor without a change. */
export const CancelButton = ({ tx = 'common.cancel', onPress, customStyle }: Props) => (
  <PrimaryButton
    tx={tx}
    onPress={onPress}
    customStyle={[{ backgroundColor: Colors.white }, customStyle]}
    textStyle={{ color: Colors.black }}
  />
);
