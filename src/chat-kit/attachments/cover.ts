import { createStore } from 'zustand/vanilla';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { createKitContext, useProvided } from '../base/kitContext';
import type { GalleryPhoto } from './photosOf';

/** Pictures and films over the whole screen, beginning with one: see `photosOf(messages)`. */
export type OpenGallery = { channel: ChatChannel; photos: GalleryPhoto[]; start: GalleryPhoto };

export type OpenMessage = {
  message: ChatMessage;
  threadId?: string;
  /** What can be done with it, who has reacted to it, or nothing but all of its text */
  view: 'actions' | 'reactions' | 'text';
};

type Cover = { gallery?: OpenGallery; message?: OpenMessage };

export const createCover = () => createStore<Cover>(() => ({}));

export const CoverContext = createKitContext<ReturnType<typeof createCover>>();

/** What lies over the screen around it. `CoverHost` shows it, and it goes with the screen. */
export const useCover = () => useProvided(CoverContext, 'CoverContext', 'CoverHost');
