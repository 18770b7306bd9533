import {
  Asset,
  AssetField,
  type AssetMetadata,
  addListener,
  type GranularPermission,
  getPermissionsAsync,
  MediaType,
  presentPermissionsPicker,
  Query,
  requestPermissionsAsync,
} from 'expo-media-library';
import type { LibraryAsset, NativeHandlers } from '../nativeHandlers';

type Library = Pick<
  NativeHandlers,
  | 'getLocalAssetUri'
  | 'getPhotos'
  | 'iOS14RefreshGallerySelection'
  | 'oniOS14GalleryLibrarySelectionChange'
>;

/** Without this Android asks for music, too. */
const SEEN: GranularPermission[] = ['photo', 'video'];

/** Where only some photos are allowed, each question would have the doctor choose them anew. */
const readAccess = async () => {
  const held = await getPermissionsAsync(false, SEEN);
  return held.granted ? held : requestPermissionsAsync(false, SEEN);
};

const toAsset = ({ id, filename, ...found }: AssetMetadata): LibraryAsset => ({
  id,
  // Enough to show it small. The original may have to come from the cloud first.
  uri: id,
  type: found.mediaType,
  name: filename ?? '',
  duration: found.duration ? found.duration / 1000 : undefined,
  height: found.height ?? 0,
  width: found.width ?? 0,
});

/** Photos and videos of the phone, the latest first */
export const photoLibrary: Library = {
  async getPhotos({ after = '0', first }) {
    const { granted, accessPrivileges } = await readAccess();
    if (!granted) throw new Error('The photos are not allowed');
    const start = Number(after);
    const found = await new Query()
      .within(AssetField.MEDIA_TYPE, [MediaType.IMAGE, MediaType.VIDEO])
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .offset(start)
      .limit(first)
      .exeForMetadata();
    return {
      assets: found.map(toAsset),
      endCursor: String(start + found.length),
      hasNextPage: found.length === first,
      iOSLimited: accessPrivileges === 'limited',
    };
  },

  async getLocalAssetUri(id) {
    try {
      return await new Asset(id).getUri();
    } catch {
      throw new Error('getLocalAssetUri Error');
    }
  },

  iOS14RefreshGallerySelection: () => presentPermissionsPicker(['photo', 'video']),

  oniOS14GalleryLibrarySelectionChange(listener) {
    const subscription = addListener(() => listener());
    return { unsubscribe: () => subscription.remove() };
  },
};
