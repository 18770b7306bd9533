import type { PictureSize } from './protocol';

/** Lines that are enough for a tile of its size */
export const LINES = { small: 180, medium: 360, full: Number.POSITIVE_INFINITY };

/** Sends one receiver no more of a picture than he shows. */
export const scalePicture = async (
  sender: RTCRtpSender,
  track: MediaStreamTrack,
  size: PictureSize,
  /** Whether it may become smaller still when the line is slow; else it is left to the phone. */
  isResized?: boolean,
) => {
  const { width = 0, height = 0 } = track.getSettings();
  const parameters = sender.getParameters();
  const [encoding] = parameters.encodings ?? [];
  if (!encoding) return;
  const scale = Math.max(1, Math.min(width, height) / LINES[size]);
  if (encoding.scaleResolutionDownBy === scale) return;
  encoding.scaleResolutionDownBy = scale;
  if (isResized !== undefined)
    parameters.degradationPreference = isResized ? 'balanced' : 'maintain-resolution';
  // The full picture does as well.
  await sender.setParameters(parameters).catch(() => {});
};
