/*
 * Draws one comment and, below it, the replies to it, to any depth that is allowed. `Comment`
 * renders `Replies`, which shows either a button with the number of replies or `OpenReplies`, and
 * that renders a `Comment` for each reply one level deeper. Which threads are open is held by the
 * screen and reached through `useDiscussion`, which throws if there is no provider above. Voting
 * and the state of a deletion come from hooks for the single comment.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CircleTopicComment } from '../../../../api/records/forum';
import { OptionsButton } from '../../../../Components/buttons/OptionsButton';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Loaded } from '../../../../Components/lists/Loaded';
import { LongText } from '../../../../Components/texts/LongText';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useSession } from '../../../../session/useSession';
import { Colors } from '../../../../utils/colors';
import { AuthorLine } from '../../parts/AuthorLine';
import { CountButton, VoteButton } from '../../parts/CountButton';
import { DeletingText, faded } from '../../parts/DeletingText';
import { useForumReplies, useIsCommentBeingDeleted } from '../../queries';
import { countOf, filesOf, isAuthor } from '../../records';
import { useCommentVote } from '../../voting';
import { useDiscussion } from '../discussion';
import { CommentPhoto } from './CommentPhoto';

type Props = {
  comment: CircleTopicComment;
  /** How many comments it answers, itself included */
  level?: number;
};

/** Comments below this level can't be answered. */
const DEEPEST = 14;
/** Below this level, replies are indented less, because a phone is narrow. */
const MANY = 5;

/**
 * Memoized on the comment and its level, so loading a further page needn't draw the unchanged rows
 * again. Changes of the discussion still get through, as context isn't held back by `memo`.
 */
export const Comment = memo(({ comment, level = 1 }: Props) => {
  const t = useText();
  const { areExperts, reply, showOptions, showPictures } = useDiscussion();
  const vote = useCommentVote(comment);
  const isBeingDeleted = useIsCommentBeingDeleted(comment.id);
  // Decides whether there is an options button, and so whether the doctor can edit or delete the
  // comment.
  const isOwn = isAuthor(comment.created_by_infor, useSession()?.userID);
  // Just the first file is shown, which is why the viewer gets a list of one and starts at 0.
  const [photo] = filesOf(comment.circle_topic_comment_media);
  // A comment at level 14 can still be answered, and its replies appear at level 15. Those have
  // neither a reply button nor a thread of their own, which ends the recursion.
  const mayReply = level <= DEEPEST;
  return (
    <View
      role="listitem"
      style={[level === 1 ? styles.root : styles.reply, isBeingDeleted && faded]}
    >
      <AuthorLine
        author={comment.created_by_infor}
        isExpert={areExperts}
        createdAt={comment.created_at}
        size={level === 1 ? 36 : 28}
      >
        {isBeingDeleted ? <DeletingText /> : null}
      </AuthorLine>
      {comment.content ? (
        <LongText selectable text={comment.content} style={textStyles.text} />
      ) : null}
      {photo ? <CommentPhoto uri={photo} onPress={() => showPictures([photo], 0)} /> : null}
      {isBeingDeleted ? null : (
        <View style={styles.bar}>
          <VoteButton isShort item={comment} onPress={vote} />
          {mayReply ? (
            <CountButton
              icon="QA_COMMENT_CIRCLE"
              text={t('Forum.reply')}
              onPress={() => reply(comment)}
            />
          ) : null}
          <View style={styles.space} />
          {isOwn ? (
            <OptionsButton
              icon={Images.DOTS_QA_CIRCLE}
              // They are all the doctor's own.
              about={comment.content?.slice(0, 60)}
              onPress={() => showOptions(comment)}
            />
          ) : null}
        </View>
      )}
      {mayReply && countOf(comment.reply_count) > 0 ? (
        <Replies comment={comment} level={level + 1} />
      ) : null}
    </View>
  );
});

type RepliesProps = { comment: CircleTopicComment; level: number };

/**
 * The hook that loads the replies is in `OpenReplies`, so a closed thread needs no request: its
 * number comes from the comment's own count.
 */
const Replies = ({ comment, level }: RepliesProps) => {
  const { isOpen, open } = useDiscussion();
  if (isOpen(comment.id)) return <OpenReplies comment={comment} level={level} />;
  return <MoreReplies number={countOf(comment.reply_count)} onPress={() => open(comment.id)} />;
};

type MoreProps = { number: number; onPress: () => void };

/**
 * Used both for a closed thread and for the rest of a long one; a single reply has its own
 * wording.
 */
const MoreReplies = ({ number, onPress }: MoreProps) => (
  <Touchable onPress={onPress} style={styles.more}>
    <TranslatedText
      tx={number === 1 ? 'Forum.moreReply' : 'Forum.moreReplies'}
      option={{ number }}
      style={[textStyles.link, styles.underlined]}
    />
  </Touchable>
);

/** How many more replies are shown at a time */
const PORTION = 30;

/**
 * With 70 replies, 30 are drawn and the button offers 40; one press draws 60 and offers 10, and
 * the next draws all and removes the button. The portion limits what is drawn from replies already
 * loaded. It is local state, so a thread that is mounted anew starts at 30 again, though it is
 * still open.
 */
const OpenReplies = ({ comment, level }: RepliesProps) => {
  const [shown, setShown] = useState(PORTION);
  return (
    <View role="list" style={[styles.replies, level > MANY && styles.narrow]}>
      <Loaded isPart query={useForumReplies(comment.circle_topic_id, comment.id)}>
        {(replies) => (
          <>
            {replies.slice(0, shown).map((reply) => (
              <Comment key={reply.id} comment={reply} level={level} />
            ))}
            {replies.length > shown ? (
              <MoreReplies
                number={replies.length - shown}
                onPress={() => setShown(shown + PORTION)}
              />
            ) : null}
          </>
        )}
      </Loaded>
    </View>
  );
};

/**
 * `narrow` follows `replies` in the list's styles, so its padding wins. Each list up to level 5
 * takes 15 points with its border and each deeper one 5: at level 15 that is 4 × 15 + 10 × 5 = 110
 * points, where full indents would take 210.
 */
const styles = StyleSheet.create({
  root: { gap: 8, paddingHorizontal: 16, paddingTop: 16 },
  reply: { gap: 6, paddingTop: 12 },
  bar: { alignItems: 'center', flexDirection: 'row', gap: 20 },
  space: { flex: 1 },
  more: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  underlined: { textDecorationLine: 'underline' },
  replies: { borderLeftColor: Colors.gray_300, borderLeftWidth: 1, paddingLeft: 14 },
  narrow: { paddingLeft: 4 },
});
