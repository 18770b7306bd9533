import { createStore } from 'zustand/vanilla';
import { figuresOf, type Reading, type TrackFigures } from './trackFigures';

const PAUSE = 1_000;

export type ReadFigures = () => Promise<(readonly [trackId: string, report: RTCStatsReport])[]>;

/** Reads every second how the tracks of a room travel, for as long as somebody looks at it. */
export class TrackMeter {
  /** By the id of the track */
  readonly figures = createStore<Readonly<Record<string, TrackFigures | undefined>>>(() => ({}));
  private readonly read: ReadFigures;
  private former: ReadonlyMap<string, Reading> = new Map<string, Reading>();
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
    const reports = new Map<string, RTCStatsReport[]>();
    for (const [trackId, report] of await this.read())
      reports.set(trackId, [...(reports.get(trackId) ?? []), report]);
    const readings = new Map<string, Reading>();
    const figures: Record<string, TrackFigures> = {};
    for (const [trackId, ofTrack] of reports) {
      const found = figuresOf(ofTrack, this.former.get(trackId));
      if (!found) continue;
      readings.set(trackId, found.reading);
      figures[trackId] = found.figures;
    }
    this.former = readings;
    this.figures.setState(figures, true);
  }
}
