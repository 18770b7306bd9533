/*
 * Draws a whole post: author, text, film, photos, labels and the buttons for voting and
 * commenting. The same card serves a list and the post's own screen, and onOpen tells them apart:
 * with it, the post gets margins, its long text is cut and a press on the text opens it. While the
 * post is being deleted, the card is faded, the author's line says so, and opening, options,
 * voting and commenting are taken away. Pictures, comments and options are left to the caller's
 * callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import { OptionsButton } from '../../../Components/buttons/OptionsButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { ImageGrid } from '../../../Components/pictures/ImageGrid';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { windowWidth } from '../../../utils/window';
import { useIsPostBeingDeleted } from '../queries';
import { authorOf, countOf, splitMedia, tagsOf } from '../records';
import { usePostVote } from '../voting';
import { AuthorLine } from './AuthorLine';
import { CountButton, VoteButton } from './CountButton';
import { DeletingText, faded } from './DeletingText';
import { FilmPreview } from './FilmPreview';
import { PostText } from './PostText';
import { TagChips } from './TagChips';
import type { ShowPictures } from './usePictureViewer';

type Props = {
  post: CircleTopic;
  isRevealed: boolean;
  onShowPictures: ShowPictures;
  onComment: () => void;
  /** Only in a list, where the post is one of many and can be opened */
  onOpen?: () => void;
  /**
   * Without it, the post has no options button.
   */
  onShowOptions?: () => void;
};

export const PostCard = (props: Props) => {
  const { post, isRevealed, onShowPictures, onComment, onOpen, onShowOptions } = props;
  const t = useText();
  const vote = usePostVote(post);
  // Undefined for an author who is to stay anonymous. AuthorLine and the label of the options
  // button both go by it, so that the name isn't read out where it isn't shown.
  const author = authorOf(post, isRevealed);
  const isBeingDeleted = useIsPostBeingDeleted(post.id);
  // The room left inside the post: 16 of padding on each side make 32, and with the card's margins
  // of 16 on each side it is 64. In a window 390 wide, that leaves 358 or 326. It has to change
  // along with the padding and margins in styles.
  const width = windowWidth - (onOpen ? 64 : 32);
  const { film, photos } = splitMedia(post.circle_topic_media);
  // Only exactly 1 takes the singular below, so 0 reads as a plural here, unlike on the vote
  // button.
  const comments = countOf(post.comment_count);
  const tags = tagsOf(post);
  return (
    <View role="article" style={[styles.post, onOpen && styles.card, isBeingDeleted && faded]}>
      <AuthorLine isExpert author={author} createdAt={post.created_at}>
        {isBeingDeleted ? <DeletingText /> : null}
        {onShowOptions && !isBeingDeleted ? (
          <OptionsButton
            icon={Images.DOTS_QA_CIRCLE}
            about={author ? author.name : t('Forum.anonymous')}
            onPress={onShowOptions}
          />
        ) : null}
      </AuthorLine>
      {post.title || post.description ? (
        <Touchable
          role={onOpen && 'button'}
          disabled={!onOpen || isBeingDeleted}
          onPress={onOpen}
          style={styles.body}
        >
          {post.title ? <Text style={textStyles.heading}>{post.title}</Text> : null}
          {post.description ? (
            <PostText text={post.description} width={width} isCut={!!onOpen} />
          ) : null}
        </Touchable>
      ) : null}
      {film ? <FilmPreview uri={film} /> : null}
      <ImageGrid
        source={photos.map((uri) => ({ uri }))}
        width={width}
        height={photos.length > 1 ? 320 : 240}
        onPressImage={(_, uri) => onShowPictures(photos, photos.indexOf(uri))}
        styles={styles.photos}
      />
      <TagChips tags={tags} />
      {isBeingDeleted ? null : (
        <View style={styles.bar}>
          <View style={styles.half}>
            <VoteButton item={post} onPress={vote} />
          </View>
          <View style={styles.half}>
            <CountButton
              icon="QA_COMMENT_CIRCLE"
              text={t(comments === 1 ? 'Forum.comment' : 'Forum.comments', { number: comments })}
              onPress={onComment}
            />
          </View>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  post: { backgroundColor: Colors.white, gap: 12, padding: 16, paddingBottom: 4 },
  card: {
    borderRadius: 16,
    boxShadow: '0 2px 8px rgba(16, 24, 40, 0.08)',
    marginBottom: 12,
    marginHorizontal: 16,
  },
  body: { gap: 6 },
  photos: { borderRadius: 12, overflow: 'hidden' },
  bar: { borderTopColor: Colors.gray_300, borderTopWidth: 1, flexDirection: 'row' },
  half: { alignItems: 'center', flex: 1 },
});
