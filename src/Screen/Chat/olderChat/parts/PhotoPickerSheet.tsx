/*
 * Shows the phone's photos in a sheet, keeps track of those picked and hands them to
 * onSendFilesMessage. Photos leave by two ways: send prepares the ones picked in the grid, while
 * sendFrom passes on what the camera or the file chooser returns. Both close the sheet first,
 * which also clears the picks. Where the platform has no getPhotos, the grid stays empty and a
 * tile for choosing files takes its place.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { memo, type ReactNode, useState } from 'react';
import {
  FlatList,
  Image,
  type ImageSourcePropType,
  Linking,
  Pressable,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { photoLibrary } from '../../../../chat-kit/root/device/photoLibrary';
import { prepareFile } from '../../../../chat-kit/root/device/prepareFile';
import type { NativeHandlers } from '../../../../chat-kit/root/nativeHandlers';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { fileName } from '../../../../utils/files/fileName';
import { chooseImageFromCamera } from '../../../../utils/pictures/chooseImageFromCamera';
import { pickPhotos } from '../../../../utils/pictures/pickPhotos';
import { showAlert } from '../../../../utils/showAlert';
import { PHOTO_SIZE, PhotoTile } from './PhotoTile';

const PAGE = 20;

type SentPhoto = { uri: string };

type Props = {
  visible: boolean;
  onClose: () => void;
  onSendFilesMessage: (kind: 'photos', photos: SentPhoto[], isHD: boolean) => void;
  /** Several photos may be picked. */
  multiple?: boolean;
};

/**
 * May be undefined, depending on the platform. The query is then disabled and the sheet shows the
 * gallery tile instead.
 */
const getPhotos: NativeHandlers['getPhotos'] = photoLibrary.getPhotos;

/** The phone's photos, the latest first. A browser has none to show. */
const usePhotos = (isOpen: boolean) => {
  // Nothing is read from the phone until the sheet opens. With retry off, a refusal shows its
  // message at once instead of after several more attempts.
  const query = useInfiniteQuery({
    queryKey: ['photos-of-phone'],
    // A query function must not resolve to undefined, so a missing answer becomes null. The
    // readers of a page below allow for that.
    queryFn: async ({ pageParam }) => getPhotos?.({ after: pageParam, first: PAGE }) ?? null,
    initialPageParam: undefined as string | undefined,
    // The cursor of the last page is where the next one starts, and undefined tells the query that
    // there are no more. With 45 assets the pages hold 20, 20 and 5.
    getNextPageParam: (page) => (page?.hasNextPage ? page.endCursor : undefined),
    enabled: isOpen && !!getPhotos,
    retry: false,
  });
  const assets = query.data?.pages.flatMap((page) => page?.assets ?? []) ?? [];
  // Videos are dropped after loading, so a page can add fewer tiles than PAGE: 20 assets with 3
  // videos among them give 17.
  return { ...query, photos: assets.filter(({ type }) => !type.includes('video')) };
};

type ActionProps = { icon: ImageSourcePropType; children: ReactNode; onPress: () => void };

const ActionTile = ({ icon, children, onPress }: ActionProps) => (
  <Pressable role="button" onPress={onPress} style={[styles.tile, styles.action]}>
    <Image source={icon} style={styles.icon} />
    {children}
  </Pressable>
);

/** Takes a photo or picks some of the phone's, for rooms that still take messages. */
export const PhotoPickerSheet = memo(
  ({ visible, onClose, onSendFilesMessage, multiple }: Props) => {
    const t = useText();
    const { photos, isError, hasNextPage, fetchNextPage } = usePhotos(visible);
    const [picked, setPicked] = useState<SentPhoto[]>([]);
    const [isHD, setHD] = useState(true);

    // The picks are state of this component, which can outlast a closed sheet. Without clearing
    // them they would still be marked at the next opening. The HD choice is kept.
    const close = () => {
      setPicked([]);
      onClose();
    };
    // If taking the photo out makes the list shorter, it was picked before and the tap unpicks it.
    // Otherwise it is added at the end, or replaces the earlier pick in single mode. With a and b
    // picked, a tap on a leaves b, and a tap on c gives a, b, c.
    const toggle = (photo: SentPhoto) => {
      const others = picked.filter(({ uri }) => uri !== photo.uri);
      if (others.length < picked.length) setPicked(others);
      else setPicked(multiple ? [...picked, photo] : [photo]);
    };
    const send = async () => {
      // Closing clears the state, but picked and isHD here are the values of the render in which
      // the button was pressed, so the photos are still at hand.
      close();
      // The files are prepared side by side, and Promise.all returns them in the order of picking.
      const files = picked.map(({ uri }) =>
        prepareFile('image', { uri, name: fileName(uri, 'jpg') }),
      );
      try {
        onSendFilesMessage('photos', await Promise.all(files), isHD);
      } catch {
        // One photo that can't be prepared rejects the whole Promise.all, so none of them is sent
        // and the alert is shown.
        showAlert('common.unknownErrorMessage');
      }
    };

    /** A photo that comes from elsewhere goes out at once. */
    const sendFrom = (source: () => Promise<SentPhoto[]>) => async () => {
      close();
      // A source that fails, or that rejects when the user backs out, counts as no photos: nothing
      // is sent and no alert appears.
      const taken = await source().catch(() => []);
      // These photos go out as HD whatever the switch says, because they skip the bar that holds
      // it.
      if (taken.length > 0) onSendFilesMessage('photos', taken, true);
    };
    // The camera gives a single path, wrapped in a list to match what pickPhotos returns.
    const takePhoto = sendFrom(async () => [{ uri: (await chooseImageFromCamera()).path }]);
    const chooseFiles = sendFrom(() => pickPhotos({ allowsMultipleSelection: multiple }));

    const actions = (
      <View style={styles.actions}>
        <ActionTile icon={Images.CAMERA} onPress={takePhoto}>
          <TranslatedText tx="TopicDetail.takePhoto" style={textStyles.text} />
        </ActionTile>
        {getPhotos ? null : (
          <ActionTile icon={Images.GALLERY} onPress={chooseFiles}>
            <TranslatedText tx="Channel.photo" style={textStyles.text} />
          </ActionTile>
        )}
      </View>
    );

    // On an error the whole list is replaced, along with the action tiles in its header, by a way
    // to the phone's settings. The bar for sending depends on the picks alone.
    return (
      <BottomSheet visible={visible} onClose={close} label={t('Channel.photo')} ownScroll>
        {isError ? (
          <View style={styles.refused}>
            <TranslatedText tx="TwilioChatRoom.noPermission" style={textStyles.text} />
            <TextButton
              tx="TwilioChatRoom.addPermission"
              onPress={() => void Linking.openSettings()}
            />
          </View>
        ) : (
          <FlatList
            data={photos}
            numColumns={3}
            keyExtractor={({ uri }) => uri}
            ListHeaderComponent={actions}
            renderItem={({ item, index }) => (
              <PhotoTile
                uri={item.uri}
                label={`${t('components.image')} ${index + 1}`}
                isPicked={picked.some(({ uri }) => uri === item.uri)}
                onPress={() => toggle(item)}
              />
            )}
            onEndReached={() => {
              // The end of the list can be reached again when everything is loaded, so a page is
              // requested only if there is one.
              if (hasNextPage) void fetchNextPage();
            }}
            onEndReachedThreshold={0.8}
            style={styles.list}
          />
        )}
        {picked.length > 0 ? (
          <View style={styles.bar}>
            <Pressable
              role="checkbox"
              aria-checked={isHD}
              onPress={() => setHD(!isHD)}
              style={styles.hd}
            >
              <Image
                source={isHD ? Images.radio_button_checked : Images.radio_button_unchecked}
                style={styles.icon}
              />
              <Text style={whiteTexts.strong}>HD</Text>
            </Pressable>
            <Pressable
              role="button"
              aria-label={`${t('Channel.sendAMessage')} (${picked.length})`}
              onPress={send}
            >
              <Image source={Images.CHAT_SEND} style={styles.send} />
              <Text style={styles.count}>{picked.length}</Text>
            </Pressable>
          </View>
        ) : null}
      </BottomSheet>
    );
  },
);

/**
 * The action tiles take PHOTO_SIZE from PhotoTile, so they keep in step with the photos if that
 * size changes.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, height: 400 },
  actions: { flexDirection: 'row' },
  tile: { height: PHOTO_SIZE, margin: 2.5, width: PHOTO_SIZE },
  action: {
    alignItems: 'center',
    backgroundColor: Colors.gray_100,
    gap: 8,
    justifyContent: 'center',
  },
  icon: { height: 24, width: 24 },
  refused: { alignItems: 'center', gap: 16, padding: 32 },
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.backdrop,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  hd: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  send: { height: 50, width: 50 },
  count: {
    ...textStyles.badge,
    backgroundColor: Colors.error,
    borderRadius: 10,
    minWidth: 20,
    overflow: 'hidden',
    position: 'absolute',
    right: -4,
    top: -4,
  },
});
