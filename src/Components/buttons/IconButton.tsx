import type { ComponentProps } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../../utils/colors';
import { badgeText } from '../../utils/counts';
import { textStyles } from '../texts/textStyles';
import { Touchable } from './Touchable';

type Props = {
  ref?: ComponentProps<typeof Touchable>['ref'];
  icon: ImageSourcePropType;
  /** What a screen reader says of it. */
  label: string;
  onPress?: () => void;
  /** A badge at the corner, hidden for 0. Say the number in `label` as well. */
  count?: number;
  size?: number;
  disabled?: boolean;
  /** Whether it shows what is open now, where several lie side by side in a `tablist` */
  isCurrent?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
};

/** A picture to press, with a touch area that a thumb finds. */
export const IconButton = ({
  ref,
  icon,
  label,
  onPress,
  count,
  size = 24,
  disabled,
  isCurrent,
  style,
  iconStyle,
}: Props) => (
  <Touchable
    ref={ref}
    role={isCurrent === undefined ? 'button' : 'tab'}
    aria-selected={isCurrent}
    aria-label={label}
    disabled={disabled}
    hitSlop={8}
    onPress={() => onPress?.()}
    style={[styles.button, style]}
  >
    <View style={styles.reach} />
    <Image source={icon} resizeMode="contain" style={[{ height: size, width: size }, iconStyle]} />
    {count ? (
      <View aria-hidden style={styles.badge}>
        <Text style={textStyles.badge}>{badgeText(count)}</Text>
      </View>
    ) : null}
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', borderRadius: 22, justifyContent: 'center', padding: 4 },
  /** Enlarges the touch area in browsers, which don't support `hitSlop`. */
  reach: { height: 44, position: 'absolute', width: 44 },
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.error,
    borderRadius: 9,
    height: 18,
    justifyContent: 'center',
    minWidth: 18,
    paddingHorizontal: 4,
    pointerEvents: 'none',
    position: 'absolute',
    right: -4,
    top: -4,
  },
});
