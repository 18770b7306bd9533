import { createStore } from 'zustand/vanilla';
import type { PlayerRef } from '../base/nativeHandlers';

/** In seconds */
export type Track = { position: number; duration: number };

type Sound = {
  /** The address of what plays, or was last heard */
  uri?: string;
  isPaused: boolean;
  /** By address, how far each has been heard */
  tracks: Record<string, Track>;
};

/** The sounds of all messages. One plays at a time, wherever its row has gone meanwhile. */
export const sound = createStore<Sound>(() => ({ isPaused: true, tracks: {} }));

/** Set by `PlayedSound`, which plays it. */
export const player: { current: PlayerRef | null } = { current: null };

const EMPTY: Track = { position: 0, duration: 0 };

export const changeTrack = (uri: string, changes: Partial<Track>) =>
  sound.setState(({ tracks }) => ({
    tracks: { ...tracks, [uri]: { ...EMPTY, ...tracks[uri], ...changes } },
  }));

export const seekSound = (uri: string, position: number) => {
  changeTrack(uri, { position });
  if (sound.getState().uri === uri) player.current?.seek(position);
};

/** What has been heard to its end begins anew. */
export const playSound = (uri: string) => {
  const { position, duration } = sound.getState().tracks[uri] ?? EMPTY;
  if (duration && position >= duration) seekSound(uri, 0);
  sound.setState({ uri, isPaused: false });
};

/** Lets go of its player: the next one begins anew. */
export const stopSound = () => sound.setState({ uri: undefined, isPaused: true });

export const pauseSound = () => sound.setState({ isPaused: true });
