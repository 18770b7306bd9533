/*
 * Draws the sheet in which a comment is typed, given attachments and sent. Text, files and
 * visibility all belong to the caller, so closing the sheet loses nothing by itself. The pickers
 * receive the caller's setter and hand over their files through it, while sending is a bare signal
 * without arguments. A failure text, if there is one, stands between the attachments and the
 * buttons.
 */
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { growing } from '../../../Components/texts/growing';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import {
  type PickedAttachment,
  pickDocumentAttachment,
  pickPhotoAttachments,
  type SetAttachments,
} from '../../../utils/files/pickAttachments';
import { useIsPreparing } from '../../../utils/files/preparing';
import { SendButton } from '../parts/SendButton';
import { AttachmentStrip } from './parts/AttachmentStrip';

type Props = {
  visible: boolean;
  onClose: () => void;
  content: string;
  /**
   * Gets the full new text with every change; the field shows only what comes back through
   * content.
   */
  setContent: (content: string) => void;
  files: PickedAttachment[];
  /**
   * Passed on to the pickers and to the strip of attachments, so both work on the same list.
   */
  setFiles: SetAttachments;
  /** Why the comment still stands here, once it was sent. */
  failure?: string;
  onSend: () => void;
};

/** Where a comment is written. */
export const AddAnswerModal = (props: Props) => {
  const { visible, onClose, content, setContent, files, setFiles, failure, onSend } = props;
  const t = useText();
  // Wraps an action so that the keyboard is dismissed first. It returns a new function rather than
  // running at once, which lets all three buttons use it directly in onPress.
  const withoutKeyboard = (run: () => void) => () => {
    Keyboard.dismiss();
    run();
  };

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      label={t('TopicDetail.enterComment')}
      style={styles.sheet}
    >
      <TextInput
        autoFocus
        multiline
        value={content}
        onChangeText={setContent}
        aria-label={t('TopicDetail.AddAnswerModal.contentPlaceholder')}
        placeholder={t('TopicDetail.AddAnswerModal.contentPlaceholder')}
        placeholderTextColor={getColor('text-muted')}
        style={styles.input}
      />
      <AttachmentStrip files={files} setFiles={setFiles} />
      {failure ? <FailureLine text={failure} /> : null}
      <View style={styles.buttons}>
        <IconButton
          icon={Images.ADD_IMAGE}
          label={t('components.image')}
          onPress={withoutKeyboard(() => void pickPhotoAttachments(setFiles))}
          style={styles.pick}
          iconStyle={styles.blue}
        />
        <IconButton
          icon={Images.FOLDER_OPEN}
          label={t('components.document')}
          onPress={withoutKeyboard(() => void pickDocumentAttachment(setFiles))}
          style={styles.pick}
        />
        <SendButton isSending={useIsPreparing()} onPress={withoutKeyboard(onSend)} />
      </View>
    </BottomSheet>
  );
};

/**
 * The spread styles come first in input, so the keys after them win. The field may grow from 60 to
 * 180 in height, and both pick buttons keep a touch area of 44 by 44.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, gap: 12, paddingHorizontal: 16 },
  input: {
    ...growing,
    ...textStyles.text,
    backgroundColor: Colors.gray_light,
    borderRadius: 8,
    maxHeight: 180,
    minHeight: 60,
    padding: 12,
    textAlignVertical: 'top',
  },
  buttons: { alignItems: 'center', flexDirection: 'row' },
  pick: { height: 44, width: 44 },
  blue: { tintColor: Colors.blue_primary },
});
