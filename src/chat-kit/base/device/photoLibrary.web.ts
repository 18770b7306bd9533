/** A browser shows no photos. It lets the doctor choose files. */
export const photoLibrary = {
  getPhotos: null,
  getLocalAssetUri: async (id: string) => id,
  iOS14RefreshGallerySelection: async () => {},
  oniOS14GalleryLibrarySelectionChange: () => ({ unsubscribe() {} }),
};
