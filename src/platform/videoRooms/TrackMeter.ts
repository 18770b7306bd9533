import { createStore } from 'zustand/vanilla';
import type { PictureSize } from './protocol';
import { figuresOf, type Reading, readingsOf, type TrackFigures } from './trackFigures';

const PAUSE = 1_000;

type Report = readonly [trackId: string, report: RTCStatsReport, layer?: PictureSize];

export type ReadFigures = () => Promise<readonly Report[]>;

/** Reads every second how the tracks of a room travel, for as long as somebody looks at it. */
export class TrackMeter {
  /** By the id of the track */
  readonly figures = createStore<Readonly<Record<string, readonly TrackFigures[] | undefined>>>(
    () => ({}),
  );
  private readonly read: ReadFigures;
  private former = new Map<string, Reading[]>();
  private timer?: ReturnType<typeof setInterval>;
  private watchers = 0;

  constructor(read: ReadFigures) {
    this.read = read;
  }

  /** Returns a function that ends it. */
  watch() {
    this.watchers += 1;
    if (this.watchers === 1) {
      this.timer = setInterval(() => void this.measure(), PAUSE);
      void this.measure();
    }
    return () => {
      this.watchers -= 1;
      if (this.watchers === 0) clearInterval(this.timer);
    };
  }

  private async measure() {
    const readings = new Map<string, Reading[]>();
    for (const [trackId, report, layer] of await this.read())
      readings.set(trackId, [...(readings.get(trackId) ?? []), ...readingsOf(report, layer)]);
    const figures: Record<string, TrackFigures[]> = {};
    for (const [trackId, ofTrack] of readings)
      figures[trackId] = figuresOf(ofTrack, this.former.get(trackId));
    this.former = readings;
    this.figures.setState(figures, true);
  }
}
