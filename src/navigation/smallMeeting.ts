import { createStore } from 'zustand/vanilla';

/** A part of the window */
export type Frame = { x: number; y: number; width: number; height: number };

/** How to move the small card of a running meeting off something; absent while there is no card */
export const smallMeeting = createStore<{ uncover?: (covered: Frame) => void }>(() => ({}));
