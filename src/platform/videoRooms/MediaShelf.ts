import { createStore } from 'zustand/vanilla';
import type { PictureSize } from './protocol';
import { type ReadFigures, TrackMeter } from './TrackMeter';

/**
 * In milliseconds: a picture is still received for this long after its last view has gone, since
 * another view of it may follow at once.
 */
const LINGER = 2_000;
type Capture = () => Promise<string | null | undefined>;

const SIZES: PictureSize[] = ['small', 'medium', 'full'];

/**
 * The video streams of a room, by track id. It also counts which of them are on the screen and how
 * large: only these are requested from the others.
 */
export class MediaShelf {
  readonly streams = createStore<Readonly<Record<string, MediaStream | undefined>>>(() => ({}));
  readonly shown = createStore<Readonly<Record<string, PictureSize | undefined>>>(() => ({}));
  /** Bitrates and losses of each track */
  readonly meter: TrackMeter;
  /** Functions that take a screenshot of a view, by track id */
  private readonly cameras = new Map<string, Capture>();
  private readonly views = new Map<string, PictureSize[]>();
  private readonly chosen = new Map<string, PictureSize>();

  constructor(readFigures: ReadFigures = async () => []) {
    this.meter = new TrackMeter(readFigures);
  }

  /** Sets or removes the stream of a track. */
  put(trackId: string, stream?: MediaStream) {
    this.streams.setState({ [trackId]: stream });
  }

  /** Call this when a view begins to show a track. Returns the function to call when it ends. */
  show(trackId: string, size: PictureSize) {
    this.views.set(trackId, [...(this.views.get(trackId) ?? []), size]);
    this.measure(trackId);
    return () => {
      const views = [...(this.views.get(trackId) ?? [])];
      views.splice(views.indexOf(size), 1);
      this.views.set(trackId, views);
      setTimeout(() => this.measure(trackId), LINGER);
    };
  }

  /** Fixes the size in which a picture is received, whatever size its views have. */
  choose(trackId: string, size: PictureSize) {
    this.chosen.set(trackId, size);
    this.measure(trackId);
  }

  /** Registers a view from which screenshots can be taken. Returns a function that removes it. */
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
