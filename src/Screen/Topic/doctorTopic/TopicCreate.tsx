/*
 * Edits the text of a topic or comment and gathers files to add to it. The route parameters seed
 * the text and are also given to useSaveItem, while newly picked files live in local state apart
 * from the stored ones. Text and files feed both the unsaved-changes guard and the save. Saving
 * must finish before leaveSaved is called; a failed save shows an alert and keeps everything typed
 * and picked.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, TextInput } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { MediaTypeModal } from '../../../Components/dialogs/MediaTypeModal';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { windowHeight } from '../../../utils/window';
import { FileUploadList } from './parts/FileUploadList';
import { textStyles } from './parts/textStyles';
import { useSaveItem } from './queries';
import type { TopicCreateParams } from './records';

/** Changes the text of a doctor's own topic or comment, and adds files to it. */
export default function TopicCreate() {
  const t = useText();
  // The route may be opened without parameters. The empty object keeps the destructuring below
  // from throwing, and with no id the title becomes the one for creating.
  const { params = {} } = useRoute<RouteProp<{ TopicCreate?: TopicCreateParams }>>();
  // These are the files already stored. They are listed after the new ones but are not part of
  // what save sends.
  const { id, note, medias = [] } = params;
  const [content, setContent] = useState(note ?? '');
  // Holds new picks only. Removal compares object identity, so of two picks with the same name
  // just the chosen one goes, and a stored file passed to onRemove would match nothing here.
  const [files, setFiles] = useState<PickedAttachment[]>([]);
  // Opened from two places: the link icon in the header and the dashed upload button, which is
  // hidden when an existing item already has stored files.
  const [isChoosing, setChoosing] = useState(false);
  const { mutateAsync, isPending } = useSaveItem(params);
  // Counts as unsaved when the text differs from the note or a file was picked. Changing "More
  // salt" to "Less salt" sets it; typing the old text back clears it, provided files is empty. An
  // absent note is compared as an empty string, so an untouched form is never dirty.
  const leaveSaved = useUnsavedGuard(content !== (note ?? '') || files.length > 0);

  // The wrapper is there for quick double presses, which could otherwise start a second save
  // before isPending has redrawn the screen with its overlay.
  const save = useOneAtATime(async () => {
    // Empty text stops here with an alert, even when files have been picked.
    if (!content) return showAlert('TopicDetail.alertContent');
    try {
      // Awaited so that a rejection lands in the catch below and the line after it runs only on
      // success.
      await mutateAsync({ content, files });
      // The form is still dirty at this point, since the text differs from the note, so leaving
      // has to go through the guard's own function.
      leaveSaved();
    } catch {
      showAlert('common.unknownErrorMessage');
    }
  });

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t(id ? 'TopicCreate.titleEdit' : 'TopicCreate.titleCreate')}
        RightComponents={
          <>
            <IconButton
              icon={Images.LINK_CIRCLE}
              label={t('components.uploadFile')}
              size={36}
              onPress={() => setChoosing(true)}
            />
            <IconButton
              icon={Images.SENT_CIRCLE}
              label={t('TopicDetail.AddAnswerModal.postComment')}
              size={36}
              onPress={save}
            />
          </>
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <TextInput
          multiline
          value={content}
          onChangeText={setContent}
          aria-label={t('TopicDetail.content')}
          placeholder={t('TopicCreate.contentPlaceholder')}
          placeholderTextColor={Colors.gray_2}
          style={[textStyles.text, styles.note]}
        />
        <FileUploadList
          dataFiles={[...files, ...medias]}
          onRemove={(file) => setFiles((former) => former.filter((one) => one !== file))}
        />
        {id && medias.length > 0 ? null : (
          <Pressable
            role="button"
            onPress={() => setChoosing(true)}
            style={({ pressed }) => [styles.upload, pressed && styles.pressed]}
          >
            <Image source={Images.UPLOAD_DOC} resizeMode="contain" style={styles.uploadIcon} />
            <TranslatedText
              tx="TopicCreate.uploadDocument"
              style={[textStyles.text, styles.uploadLabel]}
            />
          </Pressable>
        )}
      </ScrollView>
      <MediaTypeModal visible={isChoosing} onClose={() => setChoosing(false)} setMedia={setFiles} />
      {isPending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/**
 * Shared by the dashed border and the label of the upload button, so both keep one colour.
 */
const BLUE = Colors.blue_5;

/**
 * The text box takes two fifths of the window: 320 of a height of 800.
 */
const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
  note: {
    backgroundColor: Colors.gray_light,
    borderRadius: 8,
    height: (windowHeight * 2) / 5,
    padding: 12,
    textAlignVertical: 'top',
  },
  upload: {
    alignItems: 'center',
    borderColor: BLUE,
    borderRadius: 8,
    borderStyle: 'dashed',
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'center',
    minHeight: 52,
    padding: 12,
  },
  pressed: { opacity: 0.6 },
  uploadIcon: { height: 24, width: 24 },
  uploadLabel: { color: BLUE, flexShrink: 1 },
});
