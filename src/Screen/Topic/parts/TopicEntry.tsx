/*
 * Draws a topic, a comment or an earlier text of one: the author with picture, role and time, then
 * the title and content. What the entry offers depends on the caller: the option button, the way
 * to the files and the badge appear only if their props are given. `TopicThread` uses it for the
 * topic and for each comment, and passes `onOpenFiles` only for comments.
 */
import { StyleSheet, Text, View } from 'react-native';
import { OptionsButton } from '../../../Components/buttons/OptionsButton';
import { TextButton } from '../../../Components/buttons/TextButton';
import { Avatar } from '../../../Components/pictures/Avatar';
import { LongText } from '../../../Components/texts/LongText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { useTimePassing } from '../../../utils/useTimePassing';
import { authorOf, isByDoctor, type ShownItem, timeText } from '../records';

type Props = {
  data: ShownItem;
  /** Without it there is no option button. */
  onPressShowOptionMenu?: () => void;
  /** Stands in place of the text where somebody has sent only a photo. */
  onOpenFiles?: () => void;
  /** Marks the text that is in force, above its earlier ones. */
  thisIsTheNewest?: boolean;
};

/** Its blanks are fixed: it goes to the next line as a whole. */
const BADGE = '\u00a0\u00a0Hiện\u00a0tại\u00a0\u00a0';

/** A topic or a comment. */
export const TopicEntry = ({
  data,
  onPressShowOptionMenu,
  onOpenFiles,
  thisIsTheNewest,
}: Props) => {
  const t = useText();
  // `timeText` is worked out only when the entry renders, so an entry left open needs a new render
  // as time goes by.
  useTimePassing('minute');
  // There may be no author, and a name may be empty: `||` instead of `??` gives "no name" for
  // both, and the avatar has its fallback picture.
  const author = authorOf(data);
  // Blanks alone are no text. A photo sent with the content ' ' and no title gives false, and the
  // button to the files appears if `onOpenFiles` is given.
  const hasText = !!(data.title || data.content?.trim());
  // The plain blanks before the badge are where the line may break; those inside `BADGE` can't
  // break.
  return (
    <View role="article" style={styles.block}>
      <View style={styles.head}>
        <Avatar path={author?.avatar} fallback={Images.AVATAR} size={48} />
        <View style={styles.who}>
          <Text numberOfLines={1} style={textStyles.heading}>
            {author?.name || t('common.noName')}
          </Text>
          <Text style={textStyles.quiet}>
            {isByDoctor(data) ? `${t('common.doctor')} • ` : null}
            {timeText(data)}
            {'     '}
            {thisIsTheNewest ? <Text style={styles.badge}>{BADGE}</Text> : null}
          </Text>
        </View>
        {onPressShowOptionMenu ? (
          <OptionsButton
            icon={Images.EXTENSION}
            about={author?.name}
            onPress={onPressShowOptionMenu}
            style={styles.options}
            iconStyle={styles.optionsIcon}
          />
        ) : null}
      </View>
      {data.title ? <Text style={textStyles.title}>{data.title}</Text> : null}
      {data.content ? <LongText text={data.content} style={textStyles.reading} /> : null}
      {!hasText && onOpenFiles ? (
        <TextButton tx="TopicDetail.PhotoAttach" onPress={onOpenFiles} style={styles.files} />
      ) : null}
    </View>
  );
};

/**
 * `who` takes the width between the avatar and the option button, so a long name is cut and
 * doesn't push the button out. `files` would stretch over the whole width without `alignSelf`.
 */
const styles = StyleSheet.create({
  block: {
    borderBottomColor: Colors.gray_100,
    borderBottomWidth: 1,
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  who: { flex: 1, gap: 4 },
  badge: {
    backgroundColor: Colors.green_50,
    color: Colors.green_430,
    fontFamily: FontPicker.Inter.medium,
  },
  files: { alignSelf: 'flex-start' },
  options: { minHeight: 44, minWidth: 44 },
  optionsIcon: { tintColor: Colors.gray_500 },
});
