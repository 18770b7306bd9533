import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { CircleMemberRole } from '../records';
import { memberTexts, type ShownMember } from './memberTexts';

type Props = {
  item: ShownMember;
  /** Others can't be opened. */
  isDoctor?: boolean;
  onPress?: () => void;
  /** Marks the admins. */
  showRole?: boolean;
  /** What can be done about him */
  children?: ReactNode;
};

/** Somebody in a circle or a conference room. */
export const CircleMemberItem = ({ item, isDoctor, onPress, showRole, children }: Props) => {
  const { name, job, workplace } = memberTexts(item);
  const canOpen = !!isDoctor && !!onPress;
  return (
    <View style={styles.row}>
      <Pressable
        role={canOpen ? 'button' : undefined}
        disabled={!canOpen}
        onPress={onPress}
        style={({ pressed }) => [styles.person, pressed && styles.pressed]}
      >
        <Avatar
          path={item.avatar ?? item.user_info?.avatar}
          fallback={isDoctor ? Images.DOCTORDEFAULT : Images.DEFAULT_USER}
          size={44}
        />
        <View style={styles.texts}>
          {showRole && item.role === CircleMemberRole.admin ? (
            <TranslatedText tx="circle.admin" numberOfLines={1} style={styles.role} />
          ) : null}
          {name ? (
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          ) : null}
          {[job, workplace].filter(Boolean).map((text) => (
            <Text key={text} numberOfLines={1} style={styles.text}>
              {text}
            </Text>
          ))}
        </View>
      </Pressable>
      {children}
    </View>
  );
};

export const MEMBER_HEIGHT = 68;

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  person: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: MEMBER_HEIGHT,
    paddingVertical: 6,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 1 },
  role: { color: Colors.blue_primary, fontFamily: FontPicker.bold, fontSize: normalize(12) },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  text: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(13) },
});
