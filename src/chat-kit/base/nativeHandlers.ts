import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { networkStatus } from './device/networkStatus';

type TakenPhoto =
  | { cancelled: true; askToOpenSettings?: true }
  | { cancelled: false; source: 'camera'; uri: string; height?: number; width?: number };

export type LibraryAsset = {
  id?: string;
  /** Where it is seen; what is sent is made of it first. */
  uri: string;
  /** Holds "video" for a video. */
  type: string;
  name: string;
  /** Seconds */
  duration?: number;
  height: number;
  width: number;
};

export type PhotosPage = {
  assets: LibraryAsset[];
  endCursor?: string;
  hasNextPage: boolean;
  /** The doctor has shown the app some of his photos only. */
  iOSLimited: boolean;
};

export type PickedFile = {
  name: string;
  size?: number;
  mimeType?: string;
  uri: string;
  duration?: number;
  /** It has yet to be fetched from the phone's photos. */
  isInLibrary?: boolean;
};

export type PickedPicture = PickedFile & { height?: number; width?: number };

export type PlayerRef = { seek(seconds: number): void };

export type PlayerProps = {
  uri: string;
  paused?: boolean;
  style?: StyleProp<ViewStyle>;
  onBuffer?: (state: { isBuffering: boolean }) => void;
  onEnd?: () => void;
  onError?: () => void;
  /** The length is 0 while nobody knows it, as with films that a browser has recorded. */
  onLoad?: (media: { duration: number }) => void;
  /** Both in seconds */
  onProgress?: (state: { currentTime: number; seekableDuration: number }) => void;
  /** The doctor is back in the app, and the phone has silenced it meanwhile. */
  onSilenced?: () => void;
};
export type SoundProps = PlayerProps & { soundRef?: Ref<PlayerRef> };
export type VideoProps = PlayerProps & {
  videoRef?: Ref<PlayerRef>;
  repeat?: boolean;
  resizeMode?: 'contain' | 'cover';
};

type Picture = { uri: string; width: number; height: number; compressImageQuality?: number };

/** What the kit asks of the device. Null says that this device can't do it. */
export type NativeHandlers = {
  /** The address of a smaller copy, or the same address if there can't be one. */
  compressImage(picture: Picture): Promise<string>;
  deleteFile(file: { uri: string }): Promise<boolean>;
  /** A chosen file as it may leave the phone. */
  prepareFile(kind: 'image' | 'file', file: PickedPicture): Promise<PickedPicture>;
  getLocalAssetUri(id: string): Promise<string>;
  getPhotos: ((page: { after?: string; first: number }) => Promise<PhotosPage>) | null;
  iOS14RefreshGallerySelection(): Promise<void>;
  NetInfo: {
    addEventListener(listener: (isOnline: boolean) => void): () => void;
    fetch(): Promise<boolean>;
  };
  oniOS14GalleryLibrarySelectionChange(listener: () => void): { unsubscribe(): void };
  pickDocument:
    | ((wish: {
        maxNumberOfFiles: number;
      }) => Promise<{ cancelled: boolean; assets?: PickedFile[] }>)
    | null;
  /** Gives the address of the copy. */
  saveFile(file: { fileName: string; fromUrl: string }): Promise<string>;
  /** Also tells the doctor whether it has worked. */
  setClipboardString: ((text: string) => void) | null;
  shareImage: ((file: { type: string; url: string }) => Promise<void>) | null;
  Sound: { Player: ComponentType<SoundProps> } | null;
  takePhoto(wish: { compressImageQuality?: number }): Promise<TakenPhoto>;
  triggerHaptic(method: 'impactLight' | 'impactMedium'): void;
  Video: ComponentType<VideoProps> | null;
};

const missing = (name: keyof NativeHandlers) => () => {
  throw new Error(`The device handler ${name} has not been registered`);
};

/**
 * `deviceHandlers` fills in all but the network status. Read a handler when it is needed, not
 * before: it may be replaced.
 */
export const nativeHandlers: NativeHandlers = {
  compressImage: missing('compressImage'),
  deleteFile: missing('deleteFile'),
  prepareFile: async (_, file) => file,
  getLocalAssetUri: missing('getLocalAssetUri'),
  getPhotos: missing('getPhotos'),
  iOS14RefreshGallerySelection: missing('iOS14RefreshGallerySelection'),
  NetInfo: networkStatus,
  oniOS14GalleryLibrarySelectionChange: missing('oniOS14GalleryLibrarySelectionChange'),
  pickDocument: missing('pickDocument'),
  saveFile: missing('saveFile'),
  setClipboardString: missing('setClipboardString'),
  shareImage: missing('shareImage'),
  Sound: null,
  takePhoto: missing('takePhoto'),
  triggerHaptic: missing('triggerHaptic'),
  Video: null,
};

export const registerNativeHandlers = (handlers: Partial<NativeHandlers>) =>
  Object.assign(nativeHandlers, handlers);

export const isVideoPackageAvailable = () => !!nativeHandlers.Video;
export const isAudioPackageAvailable = () => !!nativeHandlers.Sound;
