import type { MediaShelf } from './MediaShelf';

export type TrackViewProps = { media: MediaShelf; trackId: string; isMirrored?: boolean };
