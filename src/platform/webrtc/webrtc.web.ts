export const RTCPeerConnection = globalThis.RTCPeerConnection;

/** Missing on pages that came over plain HTTP from another machine. */
export const mediaDevices: MediaDevices | undefined = globalThis.navigator.mediaDevices;

export const hasTones = true;
