import type { PictureSize } from '../../../platform/videoRooms/protocol';
import { LINES } from '../../../platform/videoRooms/scalePicture';

/** What the sizes of a picture are called in a room */
export const layerNames: Record<PictureSize, string> = {
  small: 'low',
  medium: 'medium',
  full: 'high',
};

type Received = { size?: PictureSize; resolution?: { width: number; height: number } };

/**
 * The name of a size with its resolution, if that can be calculated from the picture received now
 */
export const layerText = (size: PictureSize, { size: current, resolution }: Received) => {
  const name = layerNames[size];
  const { width = 0, height = 0 } = resolution ?? {};
  const lines = Math.min(width, height);
  if (!lines || (size === 'full' && current !== 'full')) return name;
  const scale = size === current ? 1 : LINES[size] / lines;
  return `${name} ${Math.round(width * scale)}x${Math.round(height * scale)}`;
};
