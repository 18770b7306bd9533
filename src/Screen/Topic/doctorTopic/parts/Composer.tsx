import type { GivenId } from '../../../../api/records/values';
import { useCommentDraft } from '../useCommentDraft';
import { AddAnswerModal } from './AddAnswerModal';
import { ComposerBar } from './ComposerBar';

/** Holds what is typed, so that the thread isn't drawn anew with every letter. */
export const Composer = ({ topicId }: { topicId: GivenId | undefined }) => {
  const { note, isPosting, open, sheet } = useCommentDraft(topicId);
  return (
    <>
      <ComposerBar note={note} disabled={isPosting} onPress={open} />
      <AddAnswerModal {...sheet} />
    </>
  );
};
