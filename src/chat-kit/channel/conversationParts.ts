import { SoundPlayer, VideoPlayer } from '../base/deviceHandlers';
import { AttachmentPicker } from '../composer/AttachButton';
import { ImageGallery, MessageOverlay } from '../overlay/CoverHost';

/** What opens at a touch in a conversation, also without a network */
export const conversationParts = [
  MessageOverlay,
  ImageGallery,
  AttachmentPicker,
  SoundPlayer,
  VideoPlayer,
];
