import { createStore } from 'zustand/vanilla';
import type { GalleryPhoto } from './photosOf';

export type OpenGallery = { photos: GalleryPhoto[]; start: GalleryPhoto };

/** What is shown above the chat; `GalleryHost` shows it. */
export const gallery = createStore<{ open?: OpenGallery }>(() => ({}));

/** Shows pictures and films over the whole screen, beginning with one: see `photosOf(messages)`. */
export const openGallery = (photos: GalleryPhoto[], start: GalleryPhoto) =>
  gallery.setState({ open: { photos, start } });

export const closeGallery = () => gallery.setState({ open: undefined });
