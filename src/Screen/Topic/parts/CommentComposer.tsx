/*
 * Holds the comment that is being written and shares it between a one-line bar and the writing
 * sheet. A press on the bar opens the sheet, typing goes through `change` into the form, and
 * `submit` hands the text to `usePostComment`. Once it is saved, the form is emptied and the sheet
 * closes.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { GivenId } from '../../../api/records/values';
import { Touchable } from '../../../Components/buttons/Touchable';
import { useForm } from '../../../Components/forms/useForm';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors, getColor } from '../../../utils/colors';
import { usePostComment } from '../queries';
import { AddCommentModal } from './AddCommentModal';

type Props = { topicId: GivenId; patientName?: string };

/** The bar below a thread, and the sheet that it opens. What was begun there shows in the bar. */
export const CommentComposer = ({ topicId, patientName }: Props) => {
  // Only whether the sheet is open. The text lives in the form, so closing the sheet loses nothing
  // and the next press goes on with it.
  const [isWriting, setWriting] = useState(false);
  const post = usePostComment(topicId);
  // The topic's id is part of the draft's name, which keeps the drafts of two topics apart: topic
  // 7 has `comment 7`. `usePostComment` builds the same name for its own sending.
  const { values, change, reset, submit, isSaving, isLost } = useForm({
    initial: { content: '' },
    draft: `comment ${topicId}`,
    about: () => ({ matter: 'common.topic', name: patientName }),
    save: ({ content }) => post(content),
    // Without `reset` the bar would go on showing the sent text as if it were still to be sent.
    onSaved: () => {
      reset();
      setWriting(false);
    },
  });

  return (
    <>
      <Touchable onPress={() => setWriting(true)} style={styles.bar}>
        <TranslatedText
          tx={values.content ? undefined : 'TopicDetail.enterComment'}
          text={values.content}
          numberOfLines={1}
          style={[styles.hint, !!values.content && styles.begun]}
        />
      </Touchable>
      <AddCommentModal
        visible={isWriting}
        onClose={() => setWriting(false)}
        content={values.content}
        setContent={(content) => change({ content })}
        onSend={submit}
        isSending={isSaving}
        isLost={isLost}
      />
    </>
  );
};

/**
 * `begun` follows `hint` in the bar's style list, so its colour replaces the grey as soon as there
 * is text.
 */
const styles = StyleSheet.create({
  bar: {
    borderColor: Colors.gray_350,
    borderRadius: 12,
    borderWidth: 1,
    height: 56,
    justifyContent: 'center',
    marginHorizontal: 16,
    marginVertical: 12,
    paddingHorizontal: 16,
  },
  hint: { ...textStyles.reading, color: Colors.gray_500 },
  begun: { color: getColor('black-text') },
});
