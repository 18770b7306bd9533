import { type RTCPeerConnection as PhoneConnection, RTCRtpReceiver } from 'react-native-webrtc';

/** H.264 is the one kind of picture that the phone's own decoder would get. */
export const decodeInSoftware = (connection: RTCPeerConnection) => {
  const { codecs } = RTCRtpReceiver.getCapabilities('video');
  const others = codecs.filter(({ mimeType }) => mimeType.toLowerCase() !== 'video/h264');
  for (const transceiver of (connection as unknown as PhoneConnection).getTransceivers())
    if (transceiver.receiver.track?.kind === 'video') transceiver.setCodecPreferences(others);
};
