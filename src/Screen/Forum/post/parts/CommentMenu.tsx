/*
 * Offers to edit or delete a comment. Editing is left to the parent through `onEdit`, while
 * deleting asks first, then calls the server and updates the cached comments.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { CircleTopic, CircleTopicComment } from '../../../../api/records/forum';
import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { useCircleChange } from '../../../Circle/shared/useCircleChange';
import { askToDelete } from '../../askToDelete';
import { changeItem } from '../../changeItem';
import { deleteComment, keyOfComment } from '../../queries';
import { reloadComments } from '../useSendComment';

type Props = {
  post: CircleTopic;
  comment: CircleTopicComment;
  onEdit: () => void;
  onClose: () => void;
};

/** What the doctor can do with his own comment. */
export const CommentMenu = ({ post, comment, onEdit, onClose }: Props) => {
  const cache = useQueryClient();
  const { change } = useCircleChange({ matter: 'Forum.deleteComment' }, () =>
    reloadComments(post, comment),
  );
  const remove = () =>
    change(async () => {
      // Awaited before the cache is touched: if the request fails, the error leaves this function
      // here and the comment stays in the lists.
      await deleteComment(comment.id);
      // Reaches each cached query whose key begins with the comment's key, so several loaded lists
      // can be updated without a new request.
      cache.setQueriesData(
        { queryKey: keyOfComment(comment) },
        changeItem<CircleTopicComment>(comment.id, () => null),
      );
    });
  return (
    <MenuSheet
      onClose={onClose}
      entries={[
        { icon: Images.QA_EDIT, tx: 'Forum.editComment', onPress: onEdit },
        {
          icon: Images.QA_TRASH,
          tx: 'Forum.deleteComment',
          color: Colors.error,
          // `remove` is passed on and not called here, so the tap by itself deletes nothing.
          onPress: () => askToDelete('Forum.askDeleteComment', remove),
        },
      ]}
    />
  );
};
