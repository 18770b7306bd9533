import { createStore } from 'zustand/vanilla';

/** The pictures that can be shown now, by the id of their track. */
export class MediaShelf {
  readonly streams = createStore<Readonly<Record<string, MediaStream | undefined>>>(() => ({}));

  /** Without a stream there is no picture any more. */
  put(trackId: string, stream?: MediaStream) {
    this.streams.setState({ [trackId]: stream });
  }

  clear() {
    this.streams.setState({}, true);
  }
}
