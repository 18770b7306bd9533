/*
 * Keeps the library's photos in state and fetches them through nativeHandlers in pages of 60. A
 * load without a cursor replaces the list, one with a cursor appends to it. The first runs on
 * mount, and another follows when the phone reports a changed selection or chooseShown ends.
 * loadMore goes on from the stored endCursor.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { type LibraryAsset, nativeHandlers } from '../base/nativeHandlers';

const PAGE = 60;

type Library = {
  assets: LibraryAsset[];
  endCursor?: string;
  hasNextPage: boolean;
  iOSLimited: boolean;
};

/** The photos and films of the phone, page by page */
export const usePhotoLibrary = () => {
  const [library, setLibrary] = useState<Library>({
    assets: [],
    hasNextPage: true,
    iOSLimited: false,
  });
  const [hasFailed, setFailed] = useState(false);
  const running = useRef<object>(undefined);

  const load = useCallback(async (after?: string) => {
    const run = {};
    // The newest load owns this ref. An older one that answers late finds another object here and
    // drops its page or its failure.
    running.current = run;
    setFailed(false);
    try {
      const page = await nativeHandlers.getPhotos?.({ after, first: PAGE });
      if (!page || running.current !== run) return;
      setLibrary(({ assets }) => ({
        ...page,
        assets: after ? [...assets, ...page.assets] : page.assets,
      }));
    } catch {
      if (running.current === run) setFailed(true);
    }
    if (running.current === run) running.current = undefined;
  }, []);

  useEffect(() => {
    void load();
    const selection = nativeHandlers.oniOS14GalleryLibrarySelectionChange(() => void load());
    return () => selection.unsubscribe();
  }, [load]);

  const loadMore = () => {
    if (library.hasNextPage && !running.current) void load(library.endCursor);
  };
  /** Lets the doctor choose which photos the app may see, where he hasn't allowed all. */
  const chooseShown = async () => {
    await nativeHandlers.iOS14RefreshGallerySelection().catch(() => {});
    await load();
  };
  return { ...library, hasFailed, loadMore, chooseShown };
};
