/*
 * Draws chips in a row that wraps, and with onRemove gives each a button that hands its tag back.
 * The chips hold no state, so a removed one goes only once the caller passes fewer tags. The ids
 * serve as keys and must differ within one list.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CircleTag } from '../../../api/records/forum';
import { IconButton } from '../../../Components/buttons/IconButton';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = { tags: CircleTag[]; onRemove?: (tag: CircleTag) => void };

/** Labels, or names that the doctor has chosen */
export const TagChips = ({ tags, onRemove }: Props) => {
  const t = useText();
  // Nothing at all, rather than an empty View, as that would still take up a gap in a parent such
  // as PostCard.
  if (!tags.length) return null;
  return (
    <View style={styles.tags}>
      {tags.map((tag) => (
        <View key={tag.id} style={styles.tag}>
          <Text numberOfLines={1} style={styles.text}>
            {tag.title}
          </Text>
          {onRemove ? (
            <IconButton
              icon={Images.CLOSE_BLACK}
              label={`${t('common.delete')}: ${tag.title}`}
              size={16}
              onPress={() => onRemove(tag)}
            />
          ) : null}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 14,
    flexDirection: 'row',
    gap: 4,
    maxWidth: '100%',
    minHeight: 28,
    paddingHorizontal: 12,
  },
  text: { ...textStyles.quiet, color: Colors.blue_primary, flexShrink: 1 },
});
