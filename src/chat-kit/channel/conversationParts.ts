import { AttachmentPicker } from '../composer/AttachButton';
import { ImageGallery, MessageOverlay } from '../overlay/CoverHost';
import { SoundPlayer, VideoPlayer } from '../root/deviceHandlers';

/** What opens at a touch in a conversation, also without a network */
export const conversationParts = [
  MessageOverlay,
  ImageGallery,
  AttachmentPicker,
  SoundPlayer,
  VideoPlayer,
];
