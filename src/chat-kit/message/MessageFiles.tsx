/*
 * Turns a list of attachments into touchable pictures or, where there is no picture, into a line
 * with a folder and the title. A touch downloads the file and opens it. Without attachments
 * nothing is drawn.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import type { ChatAttachment } from '../../platform/chat/records';
import { downloadAndOpenFile } from '../../utils/files/downloadAndOpenFile';
import { getResizedImageUrl } from '../attachments/getResizedImageUrl';
import { Icon } from '../icons/Icon';
import { useTheme } from '../root/theme';

/**
 * Both the size asked of the picture's address and the size drawn; the fixed height keeps the list
 * from jumping when a picture arrives.
 */
const WIDTH = 230;
const HEIGHT = 180;

/**
 * The empty function fills a callback that isn't used here.
 */
const openFile = (url: string, name?: string) => downloadAndOpenFile(url, () => {}, name);

/** The pictures and files of a message; a touch opens them. */
export const MessageFiles = ({ attachments = [] }: { attachments?: ChatAttachment[] }) => {
  const t = useText();
  const { colors } = useTheme().theme;
  return attachments.map(({ image_url, thumb_url, asset_url, title }, index) => {
    // The full picture goes before its thumbnail.
    const picture = image_url ?? thumb_url;
    // What opens may differ from what is shown: with a thumb_url and an asset_url, the thumbnail
    // is drawn and the asset opened.
    const address = asset_url ?? picture;
    // An entry with no address at all could neither be shown nor opened.
    if (!address) return null;
    return (
      <Pressable
        // biome-ignore lint/suspicious/noArrayIndexKey: the attachments of a message keep their order
        key={index}
        role="button"
        aria-label={title || t('Channel.photo')}
        onPress={() => openFile(address, title)}
      >
        {picture ? (
          <Image
            source={getResizedImageUrl({ url: picture, height: HEIGHT, width: WIDTH })}
            recyclingKey={picture}
            style={styles.picture}
          />
        ) : (
          <View style={styles.file}>
            <Icon name="Folder" pathFill={colors.grey} />
            <Text numberOfLines={2} style={[styles.title, { color: colors.black }]}>
              {title}
            </Text>
          </View>
        )}
      </Pressable>
    );
  });
};

const styles = StyleSheet.create({
  picture: { borderRadius: 12, height: HEIGHT, marginVertical: 4, width: WIDTH },
  file: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  title: { flexShrink: 1, fontFamily: FontPicker.bold, fontSize: 14 },
});
