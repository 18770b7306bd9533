import { lazy, Suspense } from 'react';
import { useStore } from 'zustand';
import { gallery } from './openGallery';

const ImageGallery = lazy(() => import('./ImageGallery'));

/** Shows what `openGallery` opens. */
export const GalleryHost = () => {
  const open = useStore(gallery, (state) => state.open);
  return open ? (
    <Suspense fallback={null}>
      <ImageGallery {...open} />
    </Suspense>
  ) : null;
};
