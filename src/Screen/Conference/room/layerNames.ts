import type { PictureSize } from '../../../platform/videoRooms/protocol';

/** What the sizes of a picture are called in a room */
export const layerNames: Record<PictureSize, string> = {
  small: 'low',
  medium: 'medium',
  full: 'high',
};
