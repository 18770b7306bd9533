import * as native from 'react-native-webrtc';

/** The phone's twin of the browser's own WebRTC, with the same names and behaviour. */
export const RTCPeerConnection =
  native.RTCPeerConnection as unknown as typeof globalThis.RTCPeerConnection;

export const mediaDevices = native.mediaDevices as unknown as MediaDevices;

/** Whether a call can carry the tones of a keypad. */
export const hasTones = false;
