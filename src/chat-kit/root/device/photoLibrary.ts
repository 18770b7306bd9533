/*
 * Reads the phone's media library page by page and turns what it finds into the kit's asset
 * records. `getPhotos` asks for permission, runs one query and passes each result through
 * `toAsset`. Nothing is kept between calls: the cursor that a page returns is the offset at which
 * the next query starts.
 */
import { File } from 'expo-file-system';
import {
  Asset,
  AssetField,
  type AssetMetadata,
  addListener,
  MediaType,
  presentPermissionsPicker,
  Query,
  requestPermissionsAsync,
} from 'expo-media-library';
import { isIOS } from '../../../utils/platform';
import type { LibraryAsset, NativeHandlers } from '../nativeHandlers';

type Library = Pick<
  NativeHandlers,
  | 'getLocalAssetUri'
  | 'getPhotos'
  | 'iOS14RefreshGallerySelection'
  | 'oniOS14GalleryLibrarySelectionChange'
>;

const toAsset = async (found: AssetMetadata): Promise<LibraryAsset> => {
  // The query gives only metadata, so each asset needs another call for its address, from which
  // the size is read.
  const uri = await new Asset(found.id).getUri();
  return {
    id: found.id,
    uri,
    type: found.mediaType,
    name: found.filename ?? '',
    size: new File(uri).size ?? undefined,
    duration: found.duration ?? undefined,
    height: found.height ?? 0,
    width: found.width ?? 0,
  };
};

/** Photos and videos of the phone, the latest first */
export const photoLibrary: Library = {
  async getPhotos({ after = '0', first }) {
    const { granted, accessPrivileges } = await requestPermissionsAsync();
    if (!granted) throw new Error('The photos are not allowed');
    const start = Number(after);
    const found = await new Query()
      .within(AssetField.MEDIA_TYPE, [MediaType.IMAGE, MediaType.VIDEO])
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .offset(start)
      .limit(first)
      .exeForMetadata();
    // With `after` '20' and `first` 10, ten results give the cursor '30' and promise another page.
    // When the library ends exactly there, that next page is empty.
    return {
      assets: await Promise.all(found.map(toAsset)),
      endCursor: String(start + found.length),
      hasNextPage: found.length === first,
      iOSLimited: isIOS() && accessPrivileges === 'limited',
    };
  },

  async getLocalAssetUri(id) {
    try {
      return await new Asset(id).getUri();
    } catch {
      throw new Error('getLocalAssetUri Error');
    }
  },

  async iOS14RefreshGallerySelection() {
    if (isIOS()) await presentPermissionsPicker();
  },

  oniOS14GalleryLibrarySelectionChange(listener) {
    // The listener is called without the library's event.
    const subscription = addListener(() => listener());
    return { unsubscribe: () => subscription.remove() };
  },
};
