/*
 * Joins the bar under a thread with the sheet in which a comment is written, and posts the result.
 * The text lives in the form and the files in a draft beside it, both under a key made from the
 * topic. Submitting runs the check, then the save; success empties both, a failure leaves them and
 * hands its reason to the sheet.
 */
import { useState } from 'react';
import { refusalText } from '../../../api/limitReached';
import { reasonOf } from '../../../api/reasonOf';
import type { GivenId } from '../../../api/records/values';
import { useForm } from '../../../Components/forms/useForm';
import { useText } from '../../../i18n/useText';
import { useDraft } from '../../../session/useDraft';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { AddAnswerModal } from './AddAnswerModal';
import { ComposerBar } from './parts/ComposerBar';
import { usePostDoctorTopicComment } from './queries';

type Props = { topicId: GivenId | undefined; patientName?: string };

/**
 * The doctor's comment until the server has it: the sheet gives way to the thread while it is under
 * way, and comes back with everything when it fails.
 */
export const AnswerComposer = ({ topicId, patientName }: Props) => {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  // One key per topic keeps comments apart: topic 8 uses "older comment 8" for the text and "older
  // comment 8/files" for the attachments.
  const draft = `older comment ${topicId}`;
  const [files, setFiles] = useDraft<PickedAttachment[]>(`${draft}/files`, []);
  const { mutateAsync, error } = usePostDoctorTopicComment(topicId);
  const { values, change, reset, submit, isSaving, isLost } = useForm({
    initial: { content: '' },
    draft,
    // The form itself holds only the text, so it has to be told that files are waiting as well.
    about: () => ({ matter: 'common.topic', name: patientName }),
    hasMore: files.length > 0,
    // The topic is checked before the text, so a missing topic is what gets reported when both are
    // absent. Files don't make up for an empty text.
    check: ({ content }) => {
      if (!topicId) return 'TopicDetail.alertTopic';
      return content ? undefined : 'TopicDetail.alertContent';
    },
    save: ({ content }) => mutateAsync({ content, files }),
    // The files aren't among the form's values, so reset doesn't reach them and they are emptied
    // separately. Otherwise they would hang on the next comment.
    onSaved: () => {
      setOpen(false);
      reset();
      setFiles([]);
    },
    // The sheet says so.
    onRefused: () => {},
  });

  // A lost answer comes first, since the comment may have been saved after all. Otherwise the
  // server's own reason is preferred to a general text for the error.
  const failure = isLost ? t('common.maybeUnsaved') : reasonOf(error) || t(refusalText(error));

  return (
    <>
      <ComposerBar note={values.content} disabled={isSaving} onPress={() => setOpen(true)} />
      <AddAnswerModal
        visible={isOpen && !isSaving}
        onClose={() => setOpen(false)}
        content={values.content}
        setContent={(content) => change({ content })}
        files={files}
        setFiles={setFiles}
        failure={error ? failure : undefined}
        onSend={submit}
      />
    </>
  );
};
