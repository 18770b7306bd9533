/*
 * Shows a post above its paged comments, with a place to write at the foot of the screen. Its
 * state says which threads are open, which comment is being answered or edited and whose options
 * are shown; the comments read and change it through `DiscussionProvider`. An edit takes
 * precedence over a reply: while `edited` is set, the form for new comments is hidden. Starting a
 * reply therefore ends the edit, after a question to the doctor.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CircleTopic, CircleTopicComment } from '../../../api/records/forum';
import type { Id } from '../../../api/records/values';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useSession } from '../../../session/useSession';
import { askToDiscard } from '../../../utils/askToDiscard';
import { Colors } from '../../../utils/colors';
import { PostCard } from '../parts/PostCard';
import { usePictureViewer } from '../parts/usePictureViewer';
import { useComments } from '../queries';
import { isAnonymous } from '../records';
import { CommentForm } from './CommentForm';
import { DiscussionProvider } from './discussion';
import { Comment } from './parts/Comment';
import { CommentOptions } from './parts/CommentOptions';

type Props = {
  post: CircleTopic;
  isRevealed: boolean;
  /** Whoever came to comment can type at once. */
  isFocused: boolean;
  onRefresh: () => unknown;
};

/**
 * Created once outside the component, so the list gets the same element on each render.
 */
const nothing = <View />;

/** The post, its comments and the place to write one. */
export const Thread = ({ post, isRevealed, isFocused, onRefresh }: Props) => {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const userId = useSession()?.userID;
  const { show: showPictures, viewer } = usePictureViewer();
  // Kept here rather than in the rows, which may be unmounted when they scroll away. Nothing
  // removes an id, so an opened thread stays open.
  const [openThreads, setOpenThreads] = useState<Id[]>([]);
  /** Counts how often the doctor has asked for the field. */
  const [calls, setCalls] = useState(Number(isFocused));
  const [chosen, setChosen] = useState<CircleTopicComment>();
  const [replyTo, setReplyTo] = useState<CircleTopicComment>();
  // The form of the edited comment has its id as key, so choosing another comment mounts a new
  // form instead of carrying over the old text.
  const [edited, setEdited] = useState<CircleTopicComment>();

  // `edited` is a dependency because `reply` reads it; with an old value it would skip the
  // question or ask it needlessly. `setChosen` needs no mention, since React never changes a state
  // setter.
  const discussion = useMemo(() => {
    // All three changes land in one render: the edit ends, the form for new comments shows the
    // chosen target, and the higher count calls for its field.
    const startReply = (comment: CircleTopicComment) => {
      setEdited(undefined);
      setReplyTo(comment);
      // The updater form counts from the newest value, so `calls` needn't be among the
      // dependencies.
      setCalls((former) => former + 1);
    };
    return {
      isOpen: (id: Id) => openThreads.includes(id),
      open: (id: Id) => setOpenThreads((former) => [...former, id]),
      // While a comment is being edited, the reply is handed to the question as its callback and
      // starts from there; otherwise it starts at once.
      reply: (comment: CircleTopicComment) => {
        if (edited) askToDiscard(() => startReply(comment));
        else startReply(comment);
      },
      showOptions: setChosen,
      showPictures,
    };
  }, [openThreads, edited, showPictures]);

  // Only the author of an anonymous post gets the note that comments carry a name.
  const isUnnamed = isAnonymous(post) && post.user?.id === userId;
  return (
    <KeyboardSpace style={styles.screen}>
      <DiscussionProvider value={discussion}>
        <PagedList
          pages={useComments(post.id)}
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
      <View style={[styles.foot, { paddingBottom: bottom }]}>
        <CommentForm
          postId={post.id}
          replyTo={replyTo}
          calls={calls}
          isHidden={!!edited}
          note={isUnnamed ? t('Forum.commentIsNamed') : undefined}
          onEnd={() => setReplyTo(undefined)}
        />
        {edited ? (
          <CommentForm
            key={edited.id}
            postId={post.id}
            edited={edited}
            calls={1}
            onEnd={() => setEdited(undefined)}
          />
        ) : null}
      </View>
      {viewer}
      {chosen ? (
        <CommentOptions
          comment={chosen}
          onEdit={() => setEdited(chosen)}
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
