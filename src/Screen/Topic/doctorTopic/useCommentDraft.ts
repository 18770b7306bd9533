/*
 * Keeps the text, the attachments and the open state of a comment, and posts them together. The
 * sheet closes as soon as posting starts and opens again if it fails. Text and files are cleared
 * only after the server has accepted them, so a failed attempt can be repeated as it stands.
 */
import { useState } from 'react';
import type { GivenId } from '../../../api/records/values';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { usePostComment } from './queries';

/** The doctor's comment until the server has it: whatever goes wrong, it stays in the composer. */
export const useCommentDraft = (topicId: GivenId | undefined) => {
  const [isOpen, setOpen] = useState(false);
  const [note, setNote] = useState('');
  const [files, setFiles] = useState<PickedAttachment[]>([]);
  const { mutateAsync, isPending, isError } = usePostComment(topicId);
  useUnsavedGuard(note !== '' || files.length > 0);

  // Topic and text are checked before the sheet closes, so a refused attempt leaves it open. Files
  // alone are not enough: without a note nothing is posted.
  const post = useOneAtATime(async () => {
    if (!topicId) return showAlert('TopicDetail.alertTopic');
    if (!note) return showAlert('TopicDetail.alertContent');
    setOpen(false);
    try {
      await mutateAsync({ content: note, files });
      setNote('');
      // A photo that was still being prepared waits for the next comment.
      setFiles((former) => former.filter((file) => !files.includes(file)));
    } catch {
      setOpen(true);
    }
  });

  return {
    open: () => setOpen(true),
    note,
    isPosting: isPending,
    sheet: {
      visible: isOpen,
      onClose: () => setOpen(false),
      Note: note,
      setNote,
      Media: files,
      setMedia: setFiles,
      hasFailed: isError,
      onPostComment: post,
    },
  };
};
