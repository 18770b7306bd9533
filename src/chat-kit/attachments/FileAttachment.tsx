/*
 * Draws a file as a row with icon, name and size. A touch gives its address and name to openFile
 * from the chat context, which reports back whether the file is on its way. Until that ends, the
 * row is faded, shows a spinner and takes no touches.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../Components/buttons/Touchable';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useChatContext } from '../base/ChatContext';
import { chatTexts } from '../base/chatTexts';
import { Spinner } from '../icons/Spinner';
import { FileIcon } from './FileIcon';
import { getFileSizeDisplayText } from './getFileSizeDisplayText';
import type { AttachmentProps } from './MessageFiles';

/** A file by its name; a touch opens it. */
export const FileAttachment = ({ attachment, onLongPress }: AttachmentProps) => {
  const { openFile } = useChatContext();
  const screen = useOwnScreen();
  // The address of the file, as rows of a list go on to other files.
  const [opening, setOpening] = useState<string>();
  const { asset_url: url, title, fallback, mime_type, file_size } = attachment;
  const name = title ?? fallback;
  // Once the row shows another file, the addresses differ and the spinner goes. The check of url
  // matters too: without an address both sides would be undefined, thus equal, and the row would
  // stay disabled.
  const isOpening = !!url && opening === url;

  const open = () => {
    // The callback keeps the url of this touch, not that of a later render, so it marks the file
    // that was really asked for.
    if (url)
      openFile(screen, { url, title: name }, (isOnItsWay) =>
        setOpening(isOnItsWay ? url : undefined),
      );
  };
  return (
    <Touchable disabled={isOpening} onPress={open} onLongPress={onLongPress} style={styles.file}>
      <View style={isOpening && styles.faded}>
        <FileIcon mimeType={mime_type} />
      </View>
      {isOpening ? (
        <View style={styles.spinner}>
          <Spinner size={20} />
        </View>
      ) : null}
      <View style={styles.details}>
        <Text numberOfLines={2} style={chatTexts.strong}>
          {name}
        </Text>
        <Text style={chatTexts.caption}>{getFileSizeDisplayText(file_size)}</Text>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  file: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 52, paddingVertical: 4 },
  faded: { opacity: 0.3 },
  spinner: { alignItems: 'center', left: 0, position: 'absolute', width: 34 },
  details: { flexShrink: 1, gap: 2 },
});
