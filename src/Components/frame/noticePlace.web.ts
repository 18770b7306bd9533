import { createStore } from 'zustand/vanilla';

/**
 * Where notices stand while something lies above the whole app, such as a call: beneath it nobody would
 * see them.
 */
export const noticePlace = createStore<Element | null>(() => null);

/** For the `ref` of an empty view in what lies there */
export const holdNotices = (place: unknown) => noticePlace.setState(place as Element | null, true);
