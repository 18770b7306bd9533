export const RTCPeerConnection = globalThis.RTCPeerConnection;

export const MediaStream = globalThis.MediaStream;
export type MediaStream = globalThis.MediaStream;

/** Missing on pages that came over plain HTTP from another machine. */
export const mediaDevices: MediaDevices | undefined = globalThis.navigator.mediaDevices;

export const hasTones = true;

/** A browser's track has no second camera to turn to. */
export const turnCamera = async (_track: MediaStreamTrack) => {};

/** Gives a camera or a microphone back. */
export const freeTrack = (track: MediaStreamTrack) => track.stop();
