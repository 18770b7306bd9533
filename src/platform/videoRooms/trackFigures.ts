import type { PictureSize } from './protocol';

/** How a picture or a sound travels at the moment */
export type TrackFigures = {
  /** Of an own picture, which goes out in the sizes that the others show */
  layer?: PictureSize;
  resolution?: { width: number; height: number };
  frameRate?: number;
  /** Kilobits a second */
  bitrate: number;
  /** Milliseconds; only the receiver knows. */
  jitter?: number;
  /** Why an own picture is smaller than it could be */
  qualityLimitationReasons?: { reason: string };
};

/** What a connection says of a track, in milliseconds and bytes since it began */
export type Reading = {
  type: string;
  layer?: PictureSize;
  ssrc: number;
  timestamp: number;
  bytesReceived?: number;
  bytesSent?: number;
  jitter?: number;
  frameWidth?: number;
  frameHeight?: number;
  framesPerSecond?: number;
  qualityLimitationReason?: string;
};

export const readingsOf = (report: RTCStatsReport, layer?: PictureSize) => {
  const readings: Reading[] = [];
  report.forEach((entry: Reading) => {
    if (entry.type === 'inbound-rtp' || entry.type === 'outbound-rtp')
      readings.push({ ...entry, layer });
  });
  return readings;
};

const bytesOf = ({ bytesReceived = 0, bytesSent = 0 }: Reading) => bytesReceived + bytesSent;

const bitrateOf = (reading: Reading, former: readonly Reading[]) => {
  const last = former.find(({ ssrc }) => ssrc === reading.ssrc);
  const time = last ? reading.timestamp - last.timestamp : 0;
  return last && time > 0 ? ((bytesOf(reading) - bytesOf(last)) * 8) / time : 0;
};

/**
 * The statistics of a track, one entry for each size, the largest first. A track of our own goes to
 * several people: for each size, the bitrates are added up and the largest picture counts.
 */
export const figuresOf = (
  readings: readonly Reading[],
  former: readonly Reading[] = [],
): TrackFigures[] => {
  const layers = new Map<PictureSize | undefined, Reading[]>();
  for (const reading of [...readings].sort((a, b) => (b.frameWidth ?? 0) - (a.frameWidth ?? 0)))
    layers.set(reading.layer, [...(layers.get(reading.layer) ?? []), reading]);
  return [...layers].map(([layer, sent]) => {
    const [largest] = sent;
    const { frameWidth: width, frameHeight: height, jitter } = largest ?? {};
    const reason = largest?.qualityLimitationReason;
    return {
      layer,
      ...(width && height && { resolution: { width, height } }),
      frameRate: largest?.framesPerSecond,
      bitrate: sent.reduce((sum, reading) => sum + bitrateOf(reading, former), 0),
      jitter: jitter === undefined ? undefined : jitter * 1000,
      ...(reason && { qualityLimitationReasons: { reason } }),
    };
  });
};
