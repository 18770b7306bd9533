/*
 * Offers in a bottom sheet what a doctor may do with one post, and carries out saving and deleting
 * itself. Which entries appear depends on whether the post is his own, and for revealing on
 * mayReveal with his rights in the circle. Each entry closes the sheet first and then acts. Saving
 * and deleting run through change from useCircleChange, whereas revealing is left to the caller,
 * who holds that state.
 */
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import type { CircleTopic } from '../../../api/records/forum';
import { MenuEntry } from '../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSession } from '../../../session/useSession';
import { Colors } from '../../../utils/colors';
import { tell } from '../../../utils/tell';
import { useCircleRights } from '../../Circle/queries';
import { useCircleChange } from '../../Circle/shared/useCircleChange';
import { askToDelete } from '../askToDelete';
import { changeItem } from '../changeItem';
import { deletePost, keysOfLists, reloadPost } from '../queries';
import { isAuthor, mayReveal } from '../records';

type Props = {
  post: CircleTopic;
  isRevealed: boolean;
  onReveal: () => void;
  onClose: () => void;
  onDeleted?: () => void;
};

/** What the doctor can do with a post. */
export const PostMenu = ({ post, isRevealed, onReveal, onClose, onDeleted }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const cache = useQueryClient();
  const rights = useCircleRights(post.circle_id);
  const userId = useSession()?.userID;
  const isOwn = isAuthor(post.user, userId);
  const { id, circle_id, is_bookmarked } = post;

  const { change } = useCircleChange({ matter: 'CircleDetail.qa', name: post.title ?? '' }, () =>
    reloadPost(post),
  );

  // The bookmark read at rendering picks both the request and the message, so that the two can't
  // disagree. The message waits for the request: if that fails, nothing is told as saved.
  const save = () =>
    change(async () => {
      if (is_bookmarked) await backEnd().removeBookmarkCircleTopic(id);
      else await backEnd().createBookmarkCircleTopic({ circle_topic_id: id });
      tell(t(is_bookmarked ? 'Forum.postUnsaved' : 'Forum.postSaved'));
    });

  // The order matters: the post leaves the cached lists only after deletePost has succeeded, and
  // onDeleted comes last. If deletePost throws, the lists, the message and onDeleted are all left
  // alone.
  const remove = () =>
    change(async () => {
      await deletePost(id);
      // setQueriesData finds queries by the beginning of their key, so one key covers each cached
      // list under it, without asking the server again.
      for (const queryKey of keysOfLists(circle_id))
        cache.setQueriesData(
          { queryKey },
          changeItem<CircleTopic>(id, () => null),
        );
      tell(t('Forum.postDeleted'));
      onDeleted?.();
    });

  const announce = () => tell(t('common.comingSoon'));

  // Wraps an entry's action so that the sheet is told to close before a question or another screen
  // comes up. BottomSheet is always visible here, so closing means that the caller stops rendering
  // this menu in onClose.
  const closing = (run: () => unknown) => () => {
    onClose();
    run();
  };

  return (
    <BottomSheet visible onClose={onClose} label={t('Forum.options')} style={styles.sheet}>
      <View style={styles.group}>
        <MenuEntry
          icon={is_bookmarked ? Images.QA_BOOKMARK_ACTIVE : Images.QA_BOOKMARK}
          tx={is_bookmarked ? 'Forum.unsavePost' : 'Forum.savePost'}
          onPress={closing(save)}
        />
        {isOwn ? null : (
          <MenuEntry icon={Images.QA_NOTIFICATION} tx="Forum.follow" onPress={closing(announce)} />
        )}
      </View>
      {mayReveal(post, userId, rights) ? (
        <View style={styles.group}>
          <MenuEntry
            icon={isRevealed ? Images.QA_EYE_BLIND : Images.QA_EYE}
            tx={isRevealed ? 'Forum.hide' : 'Forum.reveal'}
            onPress={closing(onReveal)}
          />
        </View>
      ) : null}
      <View style={styles.group}>
        <MenuEntry icon={Images.QA_LINK} tx="Forum.copyLink" onPress={closing(announce)} />
      </View>
      {isOwn ? (
        <View style={styles.group}>
          <MenuEntry
            icon={Images.QA_EDIT}
            tx="Forum.editPost"
            onPress={closing(() => navigate('CreateEditCircleTopic', { circle_id, topic_id: id }))}
          />
          <MenuEntry
            icon={Images.QA_TRASH}
            tx="Forum.deletePost"
            color={Colors.error}
            onPress={closing(() => askToDelete('Forum.askDeletePost', remove))}
          />
        </View>
      ) : null}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.gray_100, gap: 12, paddingHorizontal: 16 },
  group: { backgroundColor: Colors.white, borderRadius: 12 },
});
