/*
 * Arranges a post, its comments and the forms below them, and coordinates replying with editing.
 * Comments of any depth reach this state through `DiscussionProvider`: they open threads, start
 * replies and choose the comment whose menu is shown. The form for new comments stays mounted but
 * hidden while a second form edits a comment. Anything that would replace that second form goes
 * through `afterEditing`, so that it can first ask about unsaved text. Once the post is gone, the
 * list gives way to a message while the forms remain.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { CircleTopic, CircleTopicComment } from '../../../api/records/forum';
import type { Id } from '../../../api/records/values';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useDraft } from '../../../session/useDraft';
import { useSession } from '../../../session/useSession';
import { Colors } from '../../../utils/colors';
import { useIsForDoctors } from '../../Circle/queries';
import { PostCard } from '../parts/PostCard';
import { usePictureViewer } from '../parts/usePictureViewer';
import { useForumComments, useForumReplies } from '../queries';
import { isAnonymous, isAuthor } from '../records';
import { CommentForm, type CommentFormHandle } from './CommentForm';
import { DiscussionProvider } from './discussion';
import { Comment } from './parts/Comment';
import { CommentMenu } from './parts/CommentMenu';

type Props = {
  post: CircleTopic;
  /** It has been deleted meanwhile: what the doctor was writing stays. */
  isGone: boolean;
  isRevealed: boolean;
  /** Whoever came to comment can type at once. */
  isFocused: boolean;
  onRefresh: () => unknown;
};

/**
 * Without comments the list shows just the post, with no message that it is empty.
 */
const nothing = <View />;

/** The post, its comments and the place to write one. */
export const PostThread = ({ post, isGone, isRevealed, isFocused, onRefresh }: Props) => {
  const t = useText();
  const userId = useSession()?.userID;
  const { show: showPictures, viewer } = usePictureViewer();
  // Ids are only added, so a thread once opened stays open until this screen is left.
  const [openThreads, setOpenThreads] = useState<Id[]>([]);
  /** The field gets the focus each time this number grows. */
  const [calls, setCalls] = useState(Number(isFocused));
  const [chosen, setChosen] = useState<CircleTopicComment>();
  // Kept under a key with the post's id, next to the draft of the text, rather than in plain
  // state.
  const [replyTo, setReplyTo] = useDraft<CircleTopicComment | undefined>(
    `forum post ${post.id}/reply`,
    undefined,
  );
  const [edited, setEdited] = useState<CircleTopicComment>();
  const editForm = useRef<CommentFormHandle>(null);

  // The ref is filled only while a comment is being edited; otherwise `next` runs directly.
  // Reading it at the time of the call lets this function stay the same for good, so it doesn't
  // renew the discussion below.
  const afterEditing = useCallback((next: () => void) => {
    if (editForm.current) editForm.current.leave(next);
    else next();
  }, []);

  const areExperts = useIsForDoctors(post.circle_id);
  // A new value renders each comment that uses the context again, even though `Comment` is
  // memoized. That is how an opened thread appears, and why the value is kept until one of its
  // dependencies changes.
  const discussion = useMemo(
    () => ({
      areExperts,
      isOpen: (id: Id) => openThreads.includes(id),
      open: (id: Id) => setOpenThreads((former) => [...former, id]),
      // When an edit was open, its form ends first. The main form then becomes visible in the same
      // update in which `calls` grows, so its field is there when the effect wants to focus it.
      reply: (comment: CircleTopicComment) =>
        afterEditing(() => {
          setReplyTo(comment);
          setCalls((former) => former + 1);
        }),
      showOptions: (comment: CircleTopicComment) => {
        Keyboard.dismiss();
        setChosen(comment);
      },
      showPictures,
    }),
    [areExperts, openThreads, afterEditing, setReplyTo, showPictures],
  );

  const comments = useForumComments(post, !isGone);
  // The edited comment may itself be a reply, which the list of top comments doesn't contain, so
  // the replies of its parent are needed too. With no edit, or for a comment without a parent, the
  // id is 0.
  const replies = useForumReplies(post.id, edited?.parent_id ?? 0);
  /** With a change whose answer was lost */
  const editedNow =
    [comments.rows, replies.data]
      .flatMap((rows) => rows ?? [])
      .find(({ id }) => id === edited?.id) ?? edited;
  // The post hides its author's name but the comments don't, so the author is warned before
  // writing below it.
  const isUnnamed = isAnonymous(post) && isAuthor(post.user, userId);
  return (
    <KeyboardSpace style={styles.screen}>
      {isGone ? (
        <View style={styles.screen}>
          <EmptyList label={t('Forum.gone')} />
        </View>
      ) : (
        <DiscussionProvider value={discussion}>
          <PagedList
            pages={comments}
            header={
              <View style={styles.post}>
                <PostCard
                  post={post}
                  isRevealed={isRevealed}
                  onShowPictures={showPictures}
                  onComment={() => setCalls(calls + 1)}
                />
              </View>
            }
            renderRow={(comment) => <Comment key={comment.id} comment={comment} />}
            emptyComponent={nothing}
            onRefresh={onRefresh}
            contentStyle={styles.comments}
          />
        </DiscussionProvider>
      )}
      <View style={styles.foot}>
        <CommentForm
          post={post}
          replyTo={replyTo}
          calls={calls}
          isHidden={!!edited}
          note={isUnnamed ? t('Forum.commentIsNamed') : undefined}
          isGone={isGone}
          // Keeps the reply to another comment that the doctor may have begun meanwhile.
          onEnd={() => setReplyTo((now) => (now === replyTo ? undefined : now))}
        />
        {edited ? (
          <CommentForm
            key={edited.id}
            ref={editForm}
            post={post}
            edited={editedNow}
            calls={1}
            isGone={isGone}
            onEnd={() => setEdited((now) => (now === edited ? undefined : now))}
          />
        ) : null}
      </View>
      {viewer}
      {chosen ? (
        <CommentMenu
          post={post}
          comment={chosen}
          onEdit={() => {
            // Choosing the comment that is already being edited changes nothing, so its typed text
            // stays. For another one, the open form has to end first; `chosen` is held by the
            // closure, so closing the menu in the meantime doesn't matter.
            if (chosen.id !== edited?.id) afterEditing(() => setEdited(chosen));
          }}
          onClose={() => setChosen(undefined)}
        />
      ) : null}
    </KeyboardSpace>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  post: { borderBottomColor: Colors.gray_100, borderBottomWidth: 8 },
  comments: { paddingBottom: 24 },
  foot: { borderTopColor: Colors.gray_300, borderTopWidth: 1 },
});
