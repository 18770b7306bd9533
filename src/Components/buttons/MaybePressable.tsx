import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * A button where a press leads somewhere. Elsewhere it is none, not even a disabled one: that would
 * hide the switches and buttons inside from a screen reader.
 */
export const MaybePressable = ({ onPress, style, children }: Props) =>
  onPress ? (
    <Touchable onPress={onPress} style={style}>
      {children}
    </Touchable>
  ) : (
    <View style={style}>{children}</View>
  );
