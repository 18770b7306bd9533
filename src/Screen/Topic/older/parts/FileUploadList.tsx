/*
 * Lists a message's files, mixing those just picked on the device with those already stored on the
 * server. Each named entry becomes a row with a preview, its name and, for picked files, a delete
 * button if the parent passes `onRemove`. `isPicked` tells the two kinds apart, and the preview,
 * the key and the button all depend on it. The list itself belongs to the parent, which has to
 * take the file out when `onRemove` is called.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { TopicMedia } from '../../../../api/records/topics';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { textStyles } from '../../../../Components/texts/textStyles';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { avatarUrl } from '../../../../utils/avatarUrl';
import { Colors } from '../../../../utils/colors';
import type { PickedAttachment } from '../../../../utils/files/pickAttachments';
import { attachmentKey, fileLabel } from '../records';

type Entry = PickedAttachment | TopicMedia;
type Props = { dataFiles: Entry[]; onRemove?: (file: PickedAttachment) => void };

/**
 * The test is for the presence of the `category` key, not for its value. It holds as long as
 * stored media have no such key.
 */
const isPicked = (file: Entry): file is PickedAttachment => 'category' in file;

const pictureOf = (file: Entry) => {
  // Without an image type or a non-empty path there is no preview, and the row falls back to
  // `FileSheet`. A file of type `application/pdf`, for example, stops at the first condition.
  if (!file.type?.startsWith('image/') || !('path' in file) || !file.path) return undefined;
  return isPicked(file) ? file.uri : avatarUrl(file.path);
};

/** The files of a message, one below the other. Those on the server stay there. */
export const FileUploadList = ({ dataFiles, onRemove }: Props) => {
  const t = useText();
  return dataFiles
    .filter(({ name }) => name)
    .map((file) => {
      const picture = pictureOf(file);
      return (
        <View key={isPicked(file) ? attachmentKey(file) : file.id} style={styles.row}>
          {picture ? (
            <Image source={picture} style={styles.picture} />
          ) : (
            <FileSheet name={file.name} />
          )}
          <Text numberOfLines={2} style={[textStyles.text, styles.name]}>
            {file.name}
          </Text>
          {onRemove && isPicked(file) ? (
            <IconButton
              icon={Images.DELETE_CIRCLE}
              label={`${t('common.delete')}: ${file.name}`}
              onPress={() => onRemove(file)}
            />
          ) : null}
        </View>
      );
    });
};

/**
 * Stands in for the preview with the same 60 by 60 box, so the names line up in all rows.
 */
const FileSheet = ({ name = '' }: { name?: string }) => {
  const { text, color } = fileLabel(name);
  return (
    <View style={[styles.picture, styles.sheet]}>
      <Image
        source={Images.FILE_WHITE}
        resizeMode="contain"
        tintColor={color}
        style={styles.icon}
      />
      <Text style={whiteTexts.badge}>{text}</Text>
    </View>
  );
};

/**
 * The sheet's icon is positioned absolutely, which takes it out of the layout. The sheet centers
 * both it and the label, so the label lies on top of the icon.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    padding: 8,
  },
  picture: { borderRadius: 8, height: 60, width: 60 },
  sheet: { alignItems: 'center', backgroundColor: Colors.gray_100, justifyContent: 'center' },
  icon: { height: 44, position: 'absolute', width: 44 },
  name: { flex: 1 },
});
