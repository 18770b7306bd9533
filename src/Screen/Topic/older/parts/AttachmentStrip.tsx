/*
 * Draws the picked files as a row that scrolls sideways, documents as tiles that open on a tap and
 * the rest as thumbnails. The list belongs to the caller; removing a file goes through setFiles.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Thumbnail } from '../../../../Components/pictures/Thumbnail';
import { Images } from '../../../../Image/Images';
import { translate } from '../../../../i18n/i18n';
import { useText } from '../../../../i18n/useText';
import { getExtensionFromLocalFile } from '../../../../utils/files/fileTypes';
import type { PickedAttachment, SetAttachments } from '../../../../utils/files/pickAttachments';
import { logFailure } from '../../../../utils/logFailure';
import { tell } from '../../../../utils/tell';
import { openPickedFile } from '../openPickedFile';
import { attachmentKey } from '../records';
import { FileTile } from './FileTile';

/**
 * Catches the failure itself, logs it and tells the doctor the reason, so the tile can start it
 * without waiting for the result.
 */
const open = (file: { uri: string; name: string }) =>
  openPickedFile(file).catch((failure: Error) => {
    logFailure('No viewer for the file', failure);
    tell(translate('TopicDetail.AddAnswerModal.alertOpen'), { more: failure.message });
  });

type Props = { files: PickedAttachment[]; setFiles: SetAttachments };

/** What the doctor is about to send; each can be taken out again. */
export const AttachmentStrip = ({ files, setFiles }: Props) => {
  const t = useText();
  // Has to stay below the hook, which must run on every render.
  if (files.length === 0) return null;
  // A file is removed by identity from the newest list, so two quick taps both take effect. Taps
  // reach the buttons while the keyboard is open.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.strip}
    >
      {files.map((file) => (
        <View key={attachmentKey(file)}>
          {file.category === 'document' ? (
            <FileTile
              name={file.name}
              kind={getExtensionFromLocalFile(file.type)}
              onPress={() => void open(file)}
            />
          ) : (
            <Thumbnail source={file.uri} alt={file.name} style={styles.picture} />
          )}
          <IconButton
            icon={Images.DELETE_CIRCLE}
            label={`${t('common.delete')}: ${file.name}`}
            onPress={() => setFiles((former) => former.filter((one) => one !== file))}
            style={styles.badge}
          />
        </View>
      ))}
    </ScrollView>
  );
};

/**
 * flexGrow 0 keeps the strip from taking up free height. The badge sticks out by 12, and the
 * strip's padding of 12 at the top and right leaves room for it.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  strip: { gap: 12, paddingRight: 12, paddingTop: 12 },
  picture: { borderRadius: 8, height: 70, width: 70 },
  badge: { position: 'absolute', right: -12, top: -12 },
});
