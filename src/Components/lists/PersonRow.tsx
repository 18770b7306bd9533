import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '../../Image/Images';
import { MaybePressable } from '../buttons/MaybePressable';
import { Avatar } from '../pictures/Avatar';
import { textStyles } from '../texts/textStyles';

type Props = {
  avatar?: string | null;
  /** Stands in for a missing picture. */
  fallback?: ImageSourcePropType;
  /** At the corner of the picture */
  badge?: ReactNode;
  /** Above the name, for who stands out */
  role?: string;
  name?: string;
  /** What is longer is cut. */
  nameLines?: number;
  /** A line each; empty ones are left out. */
  details?: (string | null | undefined)[];
  onPress?: () => void;
  /** What can be done about him */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export const PERSON_HEIGHT = 68;

/** Somebody in a list. */
export const PersonRow = ({
  avatar,
  fallback = Images.DOCTORDEFAULT,
  badge,
  role,
  name,
  nameLines = 1,
  details = [],
  onPress,
  children,
  style,
}: Props) => (
  <View style={[styles.row, style]}>
    <MaybePressable onPress={onPress} style={styles.person}>
      <View>
        <Avatar path={avatar} fallback={fallback} size={44} />
        <View style={styles.badge}>{badge}</View>
      </View>
      <View style={styles.texts}>
        {role ? <Text style={textStyles.link}>{role}</Text> : null}
        {name ? (
          <Text numberOfLines={nameLines} style={textStyles.strong}>
            {name}
          </Text>
        ) : null}
        {details.filter(Boolean).map((text) => (
          <Text key={text} numberOfLines={1} style={textStyles.quiet}>
            {text}
          </Text>
        ))}
      </View>
    </MaybePressable>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  person: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: PERSON_HEIGHT,
    paddingVertical: 10,
  },
  badge: { position: 'absolute', right: -8, top: -6 },
  texts: { flex: 1, gap: 2 },
});
