/*
 * Draws one pressable row of the account menu from a plain description, so that the screen can
 * keep its menu as lists of data. The screen hands the same unread flag to a whole group, and the
 * row combines it with its own leadsToNotices to decide on the dot.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { getColor } from '../../utils/colors';
import { menuRow } from './parts/menuRow';

/**
 * The icon and the content are typed as keys, so a misspelt one doesn't compile. The optional
 * flags are either true or left out. The id serves as the React key and must be unique within its
 * list.
 */
export type MenuItem = {
  id: number;
  icon: keyof typeof Images;
  content: TextKey;
  onPress: () => void;
  hasNoArrow?: true;
  leadsToNotices?: true;
};

type Props = {
  item: MenuItem;
  /** The place of the row in its group */
  index: number;
  /** There are new notices. Only the row that leads to them shows it. */
  unread?: boolean;
};

/**
 * The first row has no line above it: at index 0 the comparison gives false, which a style list
 * ignores. In a group of four, the rows at 1, 2 and 3 have one.
 */
export const AccountMenuItem = ({ item, index, unread }: Props) => {
  const t = useText();
  return (
    <Pressable
      role="button"
      onPress={item.onPress}
      style={({ pressed }) => [menuRow.row, index > 0 && menuRow.line, pressed && menuRow.pressed]}
    >
      <Image source={Images[item.icon]} style={menuRow.icon} />
      <TranslatedText tx={item.content} style={menuRow.text} />
      {unread && item.leadsToNotices ? (
        <View role="img" aria-label={t('NotificationScreen.unread')} style={styles.dot} />
      ) : null}
      {item.hasNoArrow ? null : <Image source={Images.ARROW_RIGHT} style={styles.arrow} />}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  dot: { backgroundColor: getColor('danger'), borderRadius: 4, height: 8, width: 8 },
  arrow: { height: 16, width: 16 },
});
