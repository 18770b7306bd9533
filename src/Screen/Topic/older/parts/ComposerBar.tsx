/*
 * Draws a bar with a pressable that is styled as a text field but takes no typing itself. The text
 * in it is the parent's `note`, or a hint when there is none, and a tap is handed to the parent
 * through `onPress`. Nothing is stored here, so the bar changes when the parent passes another
 * `note`.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors, getColor } from '../../../../utils/colors';

/**
 * An empty `note` counts as none: the translated hint takes its place and turns gray. A longer one
 * is cut to a single line.
 */
type Props = { note: string; disabled: boolean; onPress: () => void };

/** Looks like the field that it opens, and shows what was begun there. */
export const ComposerBar = ({ note, disabled, onPress }: Props) => {
  const t = useText();
  return (
    <View style={styles.bar}>
      <Pressable
        role="button"
        aria-label={t('TopicDetail.enterComment')}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [styles.field, (pressed || disabled) && styles.pressed]}
      >
        <Text numberOfLines={1} style={[textStyles.text, styles.text, !note && styles.hint]}>
          {note || t('TopicDetail.enterComment')}
        </Text>
        <Image source={Images.SEND} resizeMode="contain" style={styles.icon} />
      </Pressable>
    </View>
  );
};

/**
 * The field's radius of 23 is half its height of 46, which makes the ends round; change both
 * together.
 */
const styles = StyleSheet.create({
  bar: {
    backgroundColor: Colors.white,
    borderTopColor: Colors.gray_310,
    borderTopWidth: 1,
    minHeight: 70,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  field: {
    alignItems: 'center',
    backgroundColor: Colors.gray_light,
    borderRadius: 23,
    flexDirection: 'row',
    gap: 8,
    height: 46,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  text: { flex: 1 },
  hint: { color: getColor('gray-text') },
  icon: { height: 22, width: 22 },
});
