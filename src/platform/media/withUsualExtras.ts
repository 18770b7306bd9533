/** What browsers send along with pictures and sounds, such as the time */
const EXTRAS = [
  'http://www.ietf.org/id/draft-holmer-rmcat-transport-wide-cc-extensions-01',
  'http://www.webrtc.org/experiments/rtp-hdrext/abs-send-time',
  'http://www.webrtc.org/experiments/rtp-hdrext/color-space',
  'http://www.webrtc.org/experiments/rtp-hdrext/playout-delay',
  'http://www.webrtc.org/experiments/rtp-hdrext/video-content-type',
  'http://www.webrtc.org/experiments/rtp-hdrext/video-timing',
  'urn:3gpp:video-orientation',
  'urn:ietf:params:rtp-hdrext:sdes:mid',
  'urn:ietf:params:rtp-hdrext:sdes:repaired-rtp-stream-id',
  'urn:ietf:params:rtp-hdrext:sdes:rtp-stream-id',
  'urn:ietf:params:rtp-hdrext:ssrc-audio-level',
  'urn:ietf:params:rtp-hdrext:toffset',
];

const IS_EXTRA = /^a=extmap(?!-)/;

/**
 * What another phone says of its pictures and sounds, without other extras, any twice, or one for all at
 * once. Browsers neither write nor use these, but by a few dozen the page would stand still for minutes.
 */
export const withUsualExtras = (sdp: string) =>
  sdp
    .split('\nm=')
    .map((part, index) => {
      const left = new Set(index > 0 ? EXTRAS : []);
      const isUsual = (line: string) => left.delete(line.trim().split(' ')[1] ?? '');
      const lines = part.split('\n').filter((line) => !IS_EXTRA.test(line) || isUsual(line));
      return lines.join('\n');
    })
    .join('\nm=');
