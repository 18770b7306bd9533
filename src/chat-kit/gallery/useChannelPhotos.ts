import { useCallback, useEffect, useRef, useState } from 'react';
import { useClient } from '../root/ChatContext';
import type { OpenGallery } from './openGallery';
import { type GalleryPhoto, photosOf } from './photosOf';

/** Messages asked for at a time */
const PAGE = 100;
const TYPES = ['image', 'video', 'giphy', 'imgur'];

const timeOf = ({ created_at }: GalleryPhoto) => new Date(created_at).getTime();

/** Both lists as one, the oldest photo first */
const joinPhotos = (one: GalleryPhoto[], other: GalleryPhoto[]) => {
  const known = new Set(one.map(({ id }) => id));
  const all = [...one, ...other.filter(({ id }) => !known.has(id))];
  return all.sort((a, b) => timeOf(a) - timeOf(b) || a.id.localeCompare(b.id));
};

/**
 * The photos that the gallery was opened with, and around them all others of the channel. The
 * service lists the newest first: until its list has come down to the given ones, it waits, as the
 * photos between would be missing.
 */
export const useChannelPhotos = ({ photos: given, start }: OpenGallery) => {
  const client = useClient();
  const [photos, setPhotos] = useState(() => joinPhotos(given, []));
  const search = useRef({
    offset: 0,
    found: [] as GalleryPhoto[],
    isBusy: false,
    isOver: !start.cid,
  });

  const loadOlder = useCallback(async () => {
    const state = search.current;
    if (state.isBusy || state.isOver) return;
    state.isBusy = true;
    const newest = Math.max(...given.map(timeOf));
    const hasGap = () => !state.isOver && !state.found.some((photo) => timeOf(photo) <= newest);
    try {
      do {
        const { results } = await client.search(
          { cid: { $in: [start.cid ?? ''] } },
          { 'attachments.type': { $in: TYPES } },
          { limit: PAGE, offset: state.offset },
        );
        state.offset += results.length;
        state.isOver = results.length < PAGE;
        state.found.push(...photosOf(results.map(({ message }) => message)));
      } while (hasGap());
      setPhotos((shown) => joinPhotos(shown, state.found));
    } catch {
      // The given ones remain; turning to the oldest tries it again.
    }
    state.isBusy = false;
  }, [client, given, start]);

  useEffect(() => void loadOlder(), [loadOlder]);
  return { photos, loadOlder };
};
