/** How a track travels at the moment */
export type TrackFigures = {
  resolution?: { width: number; height: number };
  frameRate?: number;
  /** Kilobits a second */
  bitrate: number;
  /** Milliseconds */
  jitter: number;
  /** Why an own picture is smaller than it could be */
  qualityLimitationReasons?: { reason: string };
};

/** What has travelled until a moment, in milliseconds */
export type Reading = { bytes: number; time: number };

type Entry = {
  type: string;
  timestamp: number;
  bytesReceived?: number;
  bytesSent?: number;
  jitter?: number;
  frameWidth?: number;
  frameHeight?: number;
  framesPerSecond?: number;
  qualityLimitationReason?: string;
};

const entriesOf = (reports: readonly RTCStatsReport[]) => {
  const entries: Entry[] = [];
  for (const report of reports)
    report.forEach((entry: Entry) => {
      if (entry.type === 'inbound-rtp' || entry.type === 'outbound-rtp') entries.push(entry);
    });
  return entries;
};

/** An own track goes to several people: all of it counts, and the largest of its pictures. */
export const figuresOf = (
  reports: readonly RTCStatsReport[],
  former?: Reading,
): { figures: TrackFigures; reading: Reading } | undefined => {
  const entries = entriesOf(reports);
  const [largest] = entries.toSorted((a, b) => (b.frameWidth ?? 0) - (a.frameWidth ?? 0));
  if (!largest) return undefined;
  const bytes = entries.reduce(
    (sum, { bytesReceived = 0, bytesSent = 0 }) => sum + bytesReceived + bytesSent,
    0,
  );
  const reading = { bytes, time: largest.timestamp };
  const time = former ? reading.time - former.time : 0;
  const { frameWidth: width, frameHeight: height, qualityLimitationReason: reason } = largest;
  return {
    reading,
    figures: {
      ...(width && height && { resolution: { width, height } }),
      frameRate: largest.framesPerSecond,
      // Fewer bytes than before are those of fewer receivers.
      bitrate: former && time > 0 ? Math.max(0, ((bytes - former.bytes) * 8) / time) : 0,
      jitter: (largest.jitter ?? 0) * 1000,
      ...(reason && { qualityLimitationReasons: { reason } }),
    },
  };
};
