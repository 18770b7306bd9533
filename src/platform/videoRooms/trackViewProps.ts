import type { MediaShelf } from './MediaShelf';
import type { PictureSize } from './protocol';

export type TrackViewProps = {
  media: MediaShelf;
  trackId: string;
  isMirrored?: boolean;
  /** Cuts what doesn't fit, where the whole picture would leave a margin. */
  isFilled?: boolean;
  /** A smaller picture costs everybody less. */
  size?: PictureSize;
  /** Called when no new pictures come although the track runs, and when they come again */
  onStandstill?: (isStill: boolean) => void;
};
