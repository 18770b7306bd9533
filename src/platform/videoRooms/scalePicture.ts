import type { PictureSize } from './protocol';

/** Lines that are enough for a tile of its size */
const LINES = { small: 180, medium: 360, full: Number.POSITIVE_INFINITY };

/** Sends one receiver no more of a picture than he shows. */
export const scalePicture = async (
  sender: RTCRtpSender,
  track: MediaStreamTrack,
  size: PictureSize,
) => {
  const { width = 0, height = 0 } = track.getSettings();
  const parameters = sender.getParameters();
  const [encoding] = parameters.encodings ?? [];
  if (!encoding) return;
  const scale = Math.max(1, Math.min(width, height) / LINES[size]);
  if (encoding.scaleResolutionDownBy === scale) return;
  encoding.scaleResolutionDownBy = scale;
  // The full picture does as well.
  await sender.setParameters(parameters).catch(() => {});
};
