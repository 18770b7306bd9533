/*
 * Shows a grid of three columns that begins with action tiles and goes on with the phone's photos.
 * usePhotos loads these page by page, each from the cursor of the page before, and the list asks
 * for more as its end comes near. Which photos are picked is up to the parent: it answers isPicked
 * for a uri and hears of each touch through onToggle. When the library is absent, refused or open
 * only in part, a second tile leads to the choice that the phone or browser offers.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { FlatList, Image, Linking, Pressable, StyleSheet, View } from 'react-native';
import { READ_ONCE } from '../../../api/useScreenQuery';
import { TextButton } from '../../../Components/buttons/TextButton';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { photoLibrary } from '../../../chat-kit/base/device/photoLibrary';
import type { LibraryAsset, NativeHandlers } from '../../../chat-kit/base/nativeHandlers';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { PHOTO_SIZE, PickablePhoto } from './PickablePhoto';

const PAGE = 20;

/**
 * Undefined where the device has no library to read. The query is then disabled, and the grid
 * holds nothing but the action tiles.
 */
const getPhotos: NativeHandlers['getPhotos'] = photoLibrary.getPhotos;

/** The phone's photos, the latest first. A browser has none to show. */
const usePhotos = () => {
  const query = useInfiniteQuery({
    ...READ_ONCE,
    queryKey: ['photos-of-phone'],
    // React Query takes undefined for a failed query, so without getPhotos the result is null.
    queryFn: async ({ pageParam }) => getPhotos?.({ after: pageParam, first: PAGE }) ?? null,
    initialPageParam: undefined as string | undefined,
    // Undefined tells React Query that this was the last page, which turns hasNextPage false.
    getNextPageParam: (page) => (page?.hasNextPage ? page.endCursor : undefined),
    enabled: !!getPhotos,
    retry: false,
  });
  // Holds videos too, as they are dropped only after loading. A page of 20 assets with 3 videos
  // adds 17 photos, so a page can bring fewer photos than PAGE.
  const assets = query.data?.pages.flatMap((page) => page?.assets ?? []) ?? [];
  // areAllShown is already true while the first page is loading, so the tile for choosing others
  // comes only once the page turns out to be limited or fails.
  return {
    ...query,
    photos: assets.filter(({ type }) => !type.includes('video')),
    areAllShown: !!getPhotos && !query.isError && !query.data?.pages[0]?.iOSLimited,
  };
};

/** Besides the photos: to take one, and to choose some that can't be shown here */
type Action = 'take' | 'choose';

type ActionProps = { icon: keyof typeof Images; tx: TextKey; onPress: () => void };

const ActionTile = ({ icon, tx, onPress }: ActionProps) => (
  <Pressable role="button" onPress={onPress} style={styles.tile}>
    <Image source={Images[icon]} style={styles.icon} />
    <TranslatedText tx={tx} style={textStyles.text} />
  </Pressable>
);

type Props = {
  isPicked: (uri: string) => boolean;
  onToggle: (photo: LibraryAsset) => void;
  onTakePhoto: () => void;
  /** For photos that can't be shown here: the phone, or the browser, asks for them itself. */
  onChooseOthers: () => void;
};

/** The camera, and the phone's photos to pick from */
export const PhonePhotos = ({ isPicked, onToggle, onTakePhoto, onChooseOthers }: Props) => {
  const t = useText();
  const { photos, areAllShown, isError, hasNextPage, fetchNextPage } = usePhotos();
  const actions: Action[] = areAllShown ? ['take'] : ['take', 'choose'];
  return (
    <FlatList
      data={[...actions, ...photos]}
      numColumns={3}
      keyExtractor={(cell) => (typeof cell === 'string' ? cell : cell.uri)}
      renderItem={({ item: cell, index }) => {
        // Actions are strings and photos are objects. Once both strings are ruled out, the cell
        // can only be a photo.
        if (cell === 'take')
          return <ActionTile icon="ADD_IMAGE" tx="TopicDetail.takePhoto" onPress={onTakePhoto} />;
        if (cell === 'choose')
          return <ActionTile icon="GALLERY" tx="components.image" onPress={onChooseOthers} />;
        // The index counts the action tiles as well. With two of them the first photo has index 2,
        // and 2 + 1 - 2 gives it the number 1.
        return (
          <PickablePhoto
            uri={cell.uri}
            label={`${t('components.image')} ${index + 1 - actions.length}`}
            isPicked={isPicked(cell.uri)}
            onPress={() => onToggle(cell)}
          />
        );
      }}
      ListFooterComponent={isError ? <NotAllowed /> : undefined}
      onEndReached={() => {
        // The end is also reached when the last page is already there, and then there is no cursor
        // to go on from.
        if (hasNextPage) void fetchNextPage();
      }}
      onEndReachedThreshold={0.8}
      style={[styles.list, !!getPhotos && !isError && styles.long]}
    />
  );
};

const NotAllowed = () => (
  <View style={styles.refused}>
    <TranslatedText tx="TwilioChatRoom.noPermission" style={textStyles.text} />
    <TextButton tx="TwilioChatRoom.addPermission" onPress={() => void Linking.openSettings()} />
  </View>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  long: { height: 400 },
  tile: {
    alignItems: 'center',
    backgroundColor: Colors.gray_100,
    gap: 8,
    height: PHOTO_SIZE,
    justifyContent: 'center',
    margin: 2.5,
    width: PHOTO_SIZE,
  },
  icon: { height: 24, width: 24 },
  refused: { alignItems: 'center', gap: 16, padding: 32 },
});
