/*
 * Keeps which photos are open and at which one to start. The caller has to render viewer itself;
 * show fills the state, and closing empties it, which takes the viewer away.
 */
import { useState } from 'react';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';

export type ShowPictures = (addresses: string[], index: number) => void;

/** The photos of a post or comment over the whole screen. */
export const usePictureViewer = () => {
  const [open, setOpen] = useState<{ addresses: string[]; index: number }>();
  const show: ShowPictures = (addresses, index) => setOpen({ addresses, index });
  const viewer = open ? (
    <PictureViewer
      pictures={open.addresses}
      start={open.index}
      onClose={() => setOpen(undefined)}
    />
  ) : null;
  return { show, viewer };
};
