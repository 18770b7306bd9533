/*
 * Answers the app's pickers with real files, written into the phone's cache at the moment of
 * picking. `photo` and `paper` describe them and `picks` wraps either as a finished choice. The
 * media library's `Query` and `Asset` lead to the same photo, and the manipulator returns the
 * address it was given.
 */
import { writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { SharedObject } from './Emitter.ts';
import type { NativeHost } from './records.ts';

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGP8z8DAwMDAxMDAwMDAAAANHQEDasKb6QAAAABJRU5ErkJggg==',
  'base64',
);
const AIMING_TIME = 500;
const SIZE = { width: 2, height: 2 };

/** Changes nothing, and hands on what it was given. */
const drawing = (uri: string) => {
  // The size stays 2 by 2 even after a resize.
  const image = { ...SIZE, release() {}, saveAsync: async () => ({ uri, ...SIZE }) };
  // Each step returns the context itself, so steps can be chained in any order. The name is read
  // only when a step is called, after the assignment is done.
  const context = Object.fromEntries(
    ['resize', 'rotate', 'flip', 'crop', 'extent', 'reset'].map((name) => [name, () => context]),
  ) as Record<string, unknown>;
  return Object.assign(context, { renderAsync: async () => image, release() {} });
};

/**
 * `expo-image-picker`, `expo-document-picker`, `expo-media-library` and `expo-image-manipulator`:
 * the phone holds one picture and one paper.
 */
export const pickers = ({ phone }: NativeHost) => {
  // Writes over a file of the same name and gives its `file:` address.
  const place = (name: string, content: string | Buffer, folder = 'DocumentPicker') => {
    const path = phone.place('cache', folder, name);
    writeFileSync(path, content);
    return pathToFileURL(path).href;
  };
  const photo = () => ({
    ...SIZE,
    uri: place('photo.png', PICTURE),
    fileName: 'photo.png',
    mimeType: 'image/png',
    type: 'image',
    fileSize: PICTURE.length,
    assetId: '1',
  });
  // The size is that of the content: 8 bytes for the header, 1 for the line break and 5 for the
  // end mark make 14.
  const paper = () => ({
    uri: place('paper.pdf', '%PDF-1.4\n%%EOF'),
    name: 'Kết quả 1.pdf',
    mimeType: 'application/pdf',
    size: 14,
    lastModified: 0,
  });
  // Takes the maker and not its result, so the file is written anew for each pick.
  const picks = (make: () => object) => async () => ({ canceled: false, assets: [make()] });

  // On a phone short of memory the picture reaches the cache but the promise never settles, so the
  // app waits for an answer in vain.
  const takePhoto = async () => {
    if (!phone.isShortOfMemory) return picks(photo)();
    await wait(AIMING_TIME);
    place('taken.jpeg', PICTURE, 'ImagePicker');
    return new Promise(() => {});
  };

  class Query extends SharedObject {
    async exe() {
      return [{ id: '1' }];
    }
    async exeForMetadata() {
      return [{ id: '1', filename: 'photo.png', mediaType: 'image', ...SIZE, duration: null }];
    }
  }
  // Filters and order narrow nothing; each returns the query for chaining. A plain function is
  // needed here, as an arrow function would not get the query as `this`.
  for (const name of ['eq', 'within', 'gt', 'gte', 'lt', 'lte', 'limit', 'offset', 'orderBy'])
    Reflect.set(Query.prototype, name, function (this: Query) {
      return this;
    });

  class Asset extends SharedObject {
    id: string;
    constructor(id: string) {
      super();
      this.id = id;
    }
    async getUri() {
      return photo().uri;
    }
  }

  return {
    ExponentImagePicker: {
      launchImageLibraryAsync: picks(photo),
      launchCameraAsync: takePhoto,
      getPendingResultAsync: async () => null,
    },
    ExpoDocumentPicker: { getDocumentAsync: picks(paper) },
    ExpoImageManipulator: { manipulate: drawing },
    ExpoMediaLibraryNext: { Query, Asset },
  };
};
