/*
 * Lists the uploads of kind `file` from the composer's store, each with its progress and a button
 * to remove it. A row shows a player for sound that can be played here, and otherwise an icon with
 * name and detail. A refused file takes the second form whatever its type, because the reason is
 * written there. The player shares one `sound` store with the rest of the chat, so a row has to
 * stop its own sound when it goes.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useShallow } from 'zustand/shallow';
import { clock } from '../../utils/clock';
import { AudioAttachment } from '../attachments/AudioAttachment';
import { FileIcon } from '../attachments/FileIcon';
import { getFileSizeDisplayText } from '../attachments/getFileSizeDisplayText';
import { sound, stopSound } from '../attachments/sound';
import { chatTexts } from '../base/chatTexts';
import { isAudioPackageAvailable } from '../base/nativeHandlers';
import { colors } from '../base/theme';
import { shownAs } from '../composer/attachments';
import type { FileUpload } from '../composer/uploadRecords';
import { kitText } from '../texts/kitText';
import { useComposerState } from './MessageInputContext';
import { RemoveUploadButton } from './RemoveUploadButton';
import { UploadProgressIndicator } from './UploadProgressIndicator';
import { useNewestInSight } from './useNewestInSight';

/**
 * A name of 26 characters stays whole. One of 40 becomes its first 12, three dots and its last 10,
 * which makes 25.
 */
const LONGEST = 26;

/** Long names lose their middle: the ending tells what it is. */
const shortName = (name: string) =>
  name.length > LONGEST ? `${name.slice(0, 12)}...${name.slice(-10)}` : name;

/** The files of the message, one below the other */
export const FileUploadPreview = () => {
  // `filter` returns a new array at each call, which would never look unchanged to the store hook.
  // `useShallow` compares the elements and gives back the former array while they are the same.
  const files = useComposerState(
    useShallow(({ uploads }) => uploads.filter((upload) => upload.kind === 'file')),
  );
  const newest = useNewestInSight();
  if (files.length === 0) return null;
  return (
    <ScrollView
      {...newest}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.rows}
    >
      {files.map((upload) => (
        <Row key={upload.id} upload={upload} />
      ))}
    </ScrollView>
  );
};

const Row = ({ upload }: { upload: FileUpload }) => {
  // Both are needed: a type shown as audio, and a player on this device. Without the player a
  // sound is listed like any other file.
  const isSound = shownAs(upload.file.mimeType) === 'audio' && isAudioPackageAvailable();
  const Content = isSound && upload.state !== 'NOT_SUPPORTED' ? SoundToSend : FileToSend;
  return (
    <View>
      <UploadProgressIndicator
        upload={upload}
        style={[styles.file, { borderColor: colors.grey_whisper }]}
      >
        <Content {...upload} />
      </UploadProgressIndicator>
      <RemoveUploadButton upload={upload} />
    </View>
  );
};

const FileToSend = ({ file: { name, mimeType, size, duration }, state }: FileUpload) => {
  const isRefused = state === 'NOT_SUPPORTED';
  // A missing duration and a duration of 0 both lead to the size.
  const detail = duration ? clock(duration) : getFileSizeDisplayText(size);
  return (
    <>
      <FileIcon mimeType={mimeType} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={chatTexts.strong}>
          {shortName(name)}
        </Text>
        <Text
          role={isRefused ? 'alert' : undefined}
          style={[chatTexts.caption, { color: isRefused ? colors.accent_red : colors.grey }]}
        >
          {isRefused ? kitText('File type not supported') : detail}
        </Text>
      </View>
    </>
  );
};

/** The doctor hears what he is about to send. It falls silent when its preview goes. */
const SoundToSend = ({ file: { uri, name, duration } }: FileUpload) => {
  // The effect does nothing at first; its cleanup runs when the row goes or gets another file.
  useEffect(
    () => () => {
      // Another sound may have been started meanwhile, in the conversation or in another row. That
      // one plays on.
      if (sound.getState().uri === uri) stopSound();
    },
    [uri],
  );
  // The player expects an attachment as messages have them, so the file's own address takes the
  // place of `asset_url`.
  return <AudioAttachment attachment={{ asset_url: uri, title: name, duration }} />;
};

/**
 * If a row is as high as its box, two rows take 8 + 60 + 8 + 60 = 136. With the next gap that is
 * 144, so 22 of a third row still show within 166 and hint that the list scrolls.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: 166 },
  rows: { gap: 8, padding: 8 },
  file: {
    alignItems: 'center',
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    height: 60,
    paddingHorizontal: 8,
  },
  // Beside the button that takes it away
  texts: { flex: 1, marginRight: 28 },
});
