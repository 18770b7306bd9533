import { SoundPlayer, VideoPlayer } from '../base/deviceHandlers';
import { AttachmentPicker } from '../messageInput/AttachButton';
import { ImageGallery, MessageOverlay } from './CoverHost';

/** What opens at a touch in a conversation, also without a network */
export const conversationParts = [
  MessageOverlay,
  ImageGallery,
  AttachmentPicker,
  SoundPlayer,
  VideoPlayer,
];
