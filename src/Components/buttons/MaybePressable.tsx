import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { Touchable } from './Touchable';

type Props = ViewProps & Pick<ComponentProps<typeof Touchable>, 'onPress' | 'disabled'>;

/**
 * A button where a press leads somewhere. Elsewhere it is none, not even a disabled one: that would
 * hide the switches and buttons inside from a screen reader.
 */
export const MaybePressable = ({ onPress, disabled, ...view }: Props) =>
  onPress ? <Touchable {...view} disabled={disabled} onPress={onPress} /> : <View {...view} />;
