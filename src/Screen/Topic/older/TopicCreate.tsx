/*
 * Writes or edits a topic, or edits a comment, as a form of one text and a list of files. The
 * route's id decides between the two: with an id the text starts from note and is merged with what
 * is stored at the time of saving, without one it is sent as typed. Text and picked files are kept
 * under keys built from the same draft name. Both ways of adding a file open the same media
 * dialog, which puts its files into that kept list, and saving sends the list along with the text.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { DashedButton } from '../../../Components/buttons/DashedButton';
import { IconButton } from '../../../Components/buttons/IconButton';
import { MediaTypeModal } from '../../../Components/dialogs/MediaTypeModal';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { useForm } from '../../../Components/forms/useForm';
import { Loaded } from '../../../Components/lists/Loaded';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useDraft } from '../../../session/useDraft';
import { Colors } from '../../../utils/colors';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { useIsPreparing } from '../../../utils/files/preparing';
import { windowHeight } from '../../../utils/window';
import { usePatientName } from '../../Careplan/queries';
import { FileUploadList } from './parts/FileUploadList';
import { readText, useSaveItem, useStoredFiles } from './queries';
import type { TopicCreateParams } from './records';

/** Changes the text of a doctor's own topic or comment, and adds files to it. */
export default function TopicCreate() {
  const t = useText();
  const { params = {} } = useRoute<RouteProp<{ TopicCreate?: TopicCreateParams }>>();
  const { id, isComment, person_diseases_id, note, patient } = params;
  // Comment 3 gives "comment 3 edited", topic 3 gives "topic 3 edited", and a new topic on 7001
  // gives "topic on 7001". The kind is part of the name because a topic and a comment may have the
  // same id.
  const draft = id
    ? `${isComment ? 'comment' : 'topic'} ${id} edited`
    : `topic on ${person_diseases_id}`;
  const [files, setFiles] = useDraft<PickedAttachment[]>(`${draft}/files`, []);
  const [isChoosing, setChoosing] = useState(false);
  const stored = useStoredFiles(params);
  const saveItem = useSaveItem(params, draft);
  const isPreparing = useIsPreparing();
  const known = usePatientName({ planId: person_diseases_id });
  // The name handed over by the route wins; the one looked up by plan fills in when there is none.
  const patientName = patient ?? known;
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: { content: note ?? '' },
    draft,
    hasMore: files.length > 0,
    // Text is required even if files are picked: an empty content gives the key of the message.
    check: ({ content }) => (content ? undefined : 'TopicDetail.alertContent'),
    about: () => ({ matter: 'common.topic', name: patientName }),
    save: async (values, merge) => {
      // For an existing item the stored text is read at saving time, and what merge returns is
      // sent instead of the form's values. A new topic has nothing stored to merge with.
      const { content } = id ? await merge({ content: await readText(id, isComment) }) : values;
      return saveItem({ content, files });
    },
  });

  // Stored files are listed without a way to remove them, unlike the picked ones above them. Where
  // there are none, a dashed button takes their place and opens the same dialog as the icon in the
  // header.
  return (
    <FormScreen
      tx={id ? 'TopicCreate.titleEdit' : 'TopicCreate.titleCreate'}
      subTitle={patientName}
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
            disabled={isPreparing}
            onPress={submit}
            style={isPreparing && styles.faint}
          />
        </>
      }
      isSaving={isSaving}
      isLost={isLost}
    >
      <TextInput
        multiline
        value={values.content}
        onChangeText={(content) => change({ content })}
        aria-label={t('TopicDetail.content')}
        placeholder={t('TopicCreate.contentPlaceholder')}
        placeholderTextColor={Colors.gray_2}
        style={[textStyles.text, styles.note]}
      />
      <FileUploadList
        dataFiles={files}
        onRemove={(file) => setFiles((former) => former.filter((one) => one !== file))}
      />
      <Loaded isPart query={stored}>
        {(medias) =>
          medias.length ? (
            <FileUploadList dataFiles={medias} />
          ) : (
            <DashedButton
              icon={Images.UPLOAD_DOC}
              tx="TopicCreate.uploadDocument"
              onPress={() => setChoosing(true)}
            />
          )
        }
      </Loaded>
      <MediaTypeModal visible={isChoosing} onClose={() => setChoosing(false)} setMedia={setFiles} />
    </FormScreen>
  );
}

/**
 * Send is faded as well as disabled while files are being prepared.
 */
const styles = StyleSheet.create({
  faint: { opacity: 0.3 },
  note: {
    backgroundColor: Colors.gray_light,
    borderRadius: 8,
    height: (windowHeight * 2) / 5,
    padding: 12,
    textAlignVertical: 'top',
  },
});
