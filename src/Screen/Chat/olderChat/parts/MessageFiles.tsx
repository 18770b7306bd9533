/*
 * Shows the attachments of one chat message as a grid of photos followed by a row for each other
 * file. The list comes from filesQuery, and the same query is asked again through the cache at the
 * moment of a tap. What was tapped is therefore remembered by its place in the list, since a link
 * may differ by the time the answer arrives. Photos are handed to the parent through onOpenPhotos,
 * while documents and other files are opened from here.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  ImageBackground,
  Pressable,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { useScreenQuery } from '../../../../api/useScreenQuery';
import { ImageGrid } from '../../../../Components/pictures/ImageGrid';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { TwilioChatMessage } from '../../../../platform/olderChat/records';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { getFileExtention, isDocument } from '../../../../utils/files/fileTypes';
import { normalize } from '../../../../utils/normalize';
import { width_screen } from '../../../../utils/window';
import { openFile } from '../../../Viewers/shared/openFile';
import { filesQuery } from '../queries';

export type OpenPhotos = (photos: string[], start: number) => void;

type Props = { message: TwilioChatMessage; onOpenPhotos: OpenPhotos; onLongPress: () => void };

/** The files of a message. Their links soon expire, so a tap may have to request new ones. */
export const MessageFiles = ({ message, onOpenPhotos, onLongPress }: Props) => {
  // The hooks stand above the early return below, because React needs them called in the same
  // order on every render.
  const cache = useQueryClient();
  const screen = useOwnScreen();
  const [isOpening, setOpening] = useState(false);
  const {
    data: files,
    isFetching,
    refetch,
  } = useScreenQuery({ ...filesQuery(message), enabled: true });

  // Without data there are two cases: a request is running, or it ended without a result and the
  // row offers another try. Once files are there, a later failed request leaves them on show. Code
  // below this point can count on files being set, which is what latest falls back on.
  if (!files)
    return isFetching ? (
      <View style={styles.row}>
        <ActivityIndicator size="small" />
        <Text style={styles.name}>Đang tải dữ liệu</Text>
      </View>
    ) : (
      <Pressable
        role="button"
        onPress={() => void refetch()}
        onLongPress={onLongPress}
        style={styles.row}
      >
        <Image source={Images.CLOSE_RED} style={styles.cross} />
        <Text numberOfLines={1} style={styles.name}>
          Lỗi tải file, bấm để thử lại
        </Text>
      </Pressable>
    );

  /** What fails here shows in the bubble, with its retry. */
  const latest = () => cache.fetchQuery(filesQuery(message)).catch(() => files);

  // The place is looked up in the list on show before the wait, as the renewed list may carry
  // other links. A tap on the second of three photos gives start 1, which is then applied to the
  // new list, so both must have the same order.
  const openPhoto = async (uri: string) => {
    const start = files.photos.findIndex((photo) => photo.uri === uri);
    const { photos } = await latest();
    // The doctor may have gone to another screen during the request, and the photos should not
    // open over that one.
    if (screen.isInFront())
      onOpenPhotos(
        photos.map((photo) => photo.uri),
        start,
      );
  };
  const openOther = async (index: number) => {
    // If the renewed list is shorter than the one tapped, the empty object leaves url undefined
    // and the tap ends without effect.
    const { filename: title, uri: url } = (await latest()).others[index] ?? {};
    if (!url) return;
    // As a page, it would end among the phone's downloads, for whoever signs in next.
    if (isDocument(title)) openFile(screen, { title, url, fileName: title }, setOpening);
    else screen.navigate('WebViewer', { canOpenWeb: true, title, url });
  };

  return (
    <>
      {isOpening ? <ActivityIndicator size="small" /> : null}
      {files.photos.length > 0 ? (
        <ImageGrid
          source={files.photos}
          width={0.7 * width_screen}
          onPressImage={(_, uri) => void openPhoto(uri)}
          onLongPress={onLongPress}
        />
      ) : null}
      {files.others.map(({ filename, uri }, index) => {
        // A file without a name gets an empty type. Three letters such as PDF are drawn at 6.5
        // before normalize, any other length at 5.5, so that DOCX still fits the picture.
        const type = getFileExtention(filename ?? '').toUpperCase();
        return (
          <Pressable
            key={uri}
            role="button"
            aria-label={filename}
            onPress={() => void openOther(index)}
            onLongPress={onLongPress}
            style={[styles.row, styles.file]}
          >
            <ImageBackground source={Images.CHAT_DOCUMENT} style={styles.picture}>
              <Text style={{ ...typeStyle, fontSize: normalize(type.length === 3 ? 6.5 : 5.5) }}>
                {type}
              </Text>
            </ImageBackground>
            <Text numberOfLines={1} style={styles.name}>
              {filename}
            </Text>
          </Pressable>
        );
      })}
    </>
  );
};

const typeStyle = { color: Colors.white, fontFamily: FontPicker.bold } as const;

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  cross: { height: 20, width: 20 },
  file: {
    borderColor: Colors.gray_350,
    borderRadius: 8,
    borderWidth: 1,
    marginTop: 4,
    paddingHorizontal: 8,
  },
  picture: {
    alignItems: 'center',
    height: normalize(32),
    justifyContent: 'center',
    width: normalize(32),
  },
  name: { ...textStyles.text, flexShrink: 1 },
});
