import { createStore } from 'zustand/vanilla';
import type { PictureSize } from './protocol';
import { type ReadFigures, TrackMeter } from './TrackMeter';

/** A view that goes may come back at once, as when a page of tiles is turned. */
const LINGER = 2_000;
type Capture = () => Promise<string | null | undefined>;

const SIZES: PictureSize[] = ['small', 'medium', 'full'];

/**
 * The pictures that can be shown now, by the id of their track, and those that are: only these are
 * sent here.
 */
export class MediaShelf {
  readonly streams = createStore<Readonly<Record<string, MediaStream | undefined>>>(() => ({}));
  readonly shown = createStore<Readonly<Record<string, PictureSize | undefined>>>(() => ({}));
  /** How the pictures and sounds travel */
  readonly meter: TrackMeter;
  /** What takes a picture of a view, by the id of its track */
  private readonly cameras = new Map<string, Capture>();
  private readonly views = new Map<string, PictureSize[]>();
  private readonly chosen = new Map<string, PictureSize>();

  constructor(readFigures: ReadFigures = async () => []) {
    this.meter = new TrackMeter(readFigures);
  }

  /** Without a stream there is no picture any more. */
  put(trackId: string, stream?: MediaStream) {
    this.streams.setState({ [trackId]: stream });
  }

  /** For each view of a track. Returns a function for its end. */
  show(trackId: string, size: PictureSize) {
    this.views.set(trackId, [...(this.views.get(trackId) ?? []), size]);
    this.measure(trackId);
    return () => {
      const views = this.views.get(trackId) ?? [];
      this.views.set(trackId, views.toSpliced(views.indexOf(size), 1));
      setTimeout(() => this.measure(trackId), LINGER);
    };
  }

  /** Whatever size its views have, the picture comes in this one. */
  choose(trackId: string, size: PictureSize) {
    this.chosen.set(trackId, size);
    this.measure(trackId);
  }

  /** A view of the track can be photographed. Returns a function for its end. */
  offerCapture(trackId: string, capture: Capture) {
    this.cameras.set(trackId, capture);
    return () => {
      if (this.cameras.get(trackId) === capture) this.cameras.delete(trackId);
    };
  }

  /** The address of a PNG of what is on screen, or nothing where nobody sees the track */
  async capture(trackId: string) {
    return this.cameras.get(trackId)?.();
  }

  clear() {
    this.streams.setState({}, true);
  }

  private measure(trackId: string) {
    const views = this.views.get(trackId) ?? [];
    const largest = SIZES.findLast((size) => views.includes(size));
    const size = largest && (this.chosen.get(trackId) ?? largest);
    if (this.shown.getState()[trackId] !== size) this.shown.setState({ [trackId]: size });
  }
}
