import * as native from 'react-native-webrtc';

/** The phone's twin of the browser's own WebRTC, with the same names and behaviour. */
export const RTCPeerConnection =
  native.RTCPeerConnection as unknown as typeof globalThis.RTCPeerConnection;

export const MediaStream = native.MediaStream as unknown as typeof globalThis.MediaStream;
export type MediaStream = globalThis.MediaStream;

export const mediaDevices = native.mediaDevices as unknown as MediaDevices;

/** Whether a call can carry the tones of a keypad. */
export const hasTones = false;

/** From the front camera to the one behind, and back. */
export const turnCamera = (track: MediaStreamTrack) =>
  track.applyConstraints({
    facingMode: track.getSettings().facingMode === 'environment' ? 'user' : 'environment',
  });

/** Gives a camera or a microphone back. On phones, one that is only stopped stays open. */
export const freeTrack = (track: MediaStreamTrack) => {
  track.stop();
  (track as unknown as native.MediaStreamTrack).release();
};
