/** Only Androids have decoders that are better left alone. */
export const decodeInSoftware = (_connection: RTCPeerConnection) => {};
