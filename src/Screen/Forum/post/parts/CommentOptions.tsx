/*
 * Offers two things for one comment in a bottom sheet: editing, which is handed back to the
 * caller, and deleting, which first asks and only then sends the request. Either entry closes the
 * sheet before it does anything else. The deletion goes through `change`, and the refresh of the
 * comments is handed to `useChange` beside it.
 */
import { backEnd } from '../../../../api/backEnd';
import type { CircleTopicComment } from '../../../../api/records/forum';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { useChange } from '../../../Circle/shared/useChange';
import { askToDelete } from '../../askToDelete';
import { useCommentRefresh } from '../useSendComment';

type Props = { comment: CircleTopicComment; onEdit: () => void; onClose: () => void };

/** What the doctor can do with his own comment. */
export const CommentOptions = ({ comment, onEdit, onClose }: Props) => {
  const t = useText();
  const refresh = useCommentRefresh(comment.circle_topic_id);
  const { change } = useChange({ matter: 'Forum.deleteComment' }, () => refresh(comment));
  const remove = () => change(() => backEnd().deleteCircleTopicComment(comment.id));
  // Gives back a handler instead of running at once, so it can wrap `onEdit` and the question
  // alike. `onClose` comes first, so the editor or the question is opened after the sheet has been
  // told to go.
  const closing = (run: () => unknown) => () => {
    onClose();
    run();
  };
  return (
    <BottomSheet visible onClose={onClose} label={t('Forum.options')}>
      <MenuEntry icon={Images.QA_EDIT} tx="Forum.editComment" onPress={closing(onEdit)} />
      <MenuEntry
        icon={Images.QA_TRASH}
        tx="Forum.deleteComment"
        color={Colors.error}
        onPress={closing(() => askToDelete('Forum.askDeleteComment', remove))}
      />
    </BottomSheet>
  );
};
