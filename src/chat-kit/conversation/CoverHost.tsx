/*
 * Gives the conversation below it a store of its own for what is opened above it, and draws the
 * gallery or the message menu from that store after the children.
 */
import { type ReactNode, useState } from 'react';
import { useStore } from 'zustand';
import { FailedOpening } from '../../Components/frame/FailedOpening';
import { lazyPart } from '../../Components/frame/lazyPart';
import { CoverContext, createCover } from '../attachments/cover';

export const ImageGallery = lazyPart(() => import('../gallery/ImageGallery'), FailedOpening);
export const MessageOverlay = lazyPart(
  () => import('../messageMenu/MessageOverlay'),
  FailedOpening,
);

/** Stands in each screen that opens photos or messages above itself. */
export const CoverHost = ({ children }: { children: ReactNode }) => {
  // Made once for each host. The `true` replaces the whole state: merged, as zustand does
  // otherwise, an empty object would leave `gallery` and `message` open.
  const [{ cover, close }] = useState(() => {
    const created = createCover();
    return { cover: created, close: () => created.setState({}, true) };
  });
  const { gallery, message } = useStore(cover);
  return (
    <CoverContext value={cover}>
      {children}
      {gallery ? <ImageGallery {...gallery} onClose={close} /> : null}
      {message ? <MessageOverlay {...message} onClose={close} /> : null}
    </CoverContext>
  );
};
