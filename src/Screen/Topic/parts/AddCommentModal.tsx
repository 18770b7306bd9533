/*
 * Shows a sheet with a text field, a line for a broken connection and the send button. It keeps no
 * state: each change of the text goes out through `setContent` and comes back as `content`, and
 * the caller decides when the sheet opens and closes.
 */
import { StyleSheet, TextInput } from 'react-native';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { growing } from '../../../Components/texts/growing';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { SendButton } from './SendButton';

type Props = {
  visible: boolean;
  onClose: () => void;
  content: string;
  setContent: (content: string) => void;
  /**
   * Gets no text: the caller sends the `content` that it holds itself.
   */
  onSend: () => void;
  /**
   * Locks the field and the button, so the text on the screen stays the one being sent.
   */
  isSending: boolean;
  /** The connection broke while the comment was being sent. */
  isLost: boolean;
};

/** Where a comment is written. */
export const AddCommentModal = ({
  visible,
  onClose,
  content,
  setContent,
  onSend,
  isSending,
  isLost,
}: Props) => {
  const t = useText();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      label={t('TopicDetail.AddAnswerModal.postComment')}
      style={styles.sheet}
    >
      <TextInput
        autoFocus
        multiline
        aria-label={t('TopicDetail.AddAnswerModal.contentPlaceholder')}
        placeholder="Nhập nội dung"
        placeholderTextColor={getColor('blur-gray')}
        value={content}
        onChangeText={setContent}
        editable={!isSending}
        style={styles.input}
      />
      {isLost ? <FailureLine tx="common.maybeUnsaved" /> : null}
      <SendButton disabled={!content} isSending={isSending} onPress={onSend} />
    </BottomSheet>
  );
};

/**
 * The field is at least 75 high, even when empty, and stops growing at 150, which leaves room for
 * the button.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, paddingHorizontal: 16 },
  input: {
    ...growing,
    ...textStyles.field,
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    maxHeight: 150,
    minHeight: 75,
    padding: 12,
    textAlignVertical: 'top',
  },
});
