import type { PictureSize } from './protocol';

/** Lines that are enough for a tile of its size */
export const LINES = { small: 180, medium: 360, full: Number.POSITIVE_INFINITY };

/** Limits the resolution sent to one receiver to the size in which he shows the picture. */
export const scalePicture = async (
  sender: RTCRtpSender,
  track: MediaStreamTrack,
  size: PictureSize,
  /** Whether WebRTC may reduce it further on a slow connection; by default the phone decides. */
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
  // If this fails, the full picture is sent, which works too.
  await sender.setParameters(parameters).catch(() => {});
};
