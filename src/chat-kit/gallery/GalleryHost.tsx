/*
 * Draws the gallery whenever the shared store holds an `open` entry, whose fields become its
 * props. If its code can't be loaded, the error view closes through the same store.
 */
import { useStore } from 'zustand';
import { FailedOpening } from '../../Components/frame/FailedOpening';
import { lazyPart } from '../../Components/frame/lazyPart';
import { closeGallery, gallery } from './openGallery';

export const ImageGallery = lazyPart(
  () => import('./ImageGallery'),
  ({ error }) => <FailedOpening error={error} onClose={closeGallery} />,
);

/** Shows what `openGallery` opens. */
export const GalleryHost = () => {
  const open = useStore(gallery, (state) => state.open);
  return open ? <ImageGallery {...open} /> : null;
};
