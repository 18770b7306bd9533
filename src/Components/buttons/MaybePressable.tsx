import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from './Touchable';

type Props = Omit<ComponentProps<typeof Touchable>, 'children'> & { children?: ReactNode };

/**
 * A button where a press leads somewhere. Elsewhere it is none, not even a disabled one: that would
 * hide the switches and buttons inside from a screen reader.
 */
export const MaybePressable = (props: Props) =>
  props.onPress ? <Touchable {...props} /> : <View style={props.style}>{props.children}</View>;
