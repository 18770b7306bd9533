import type { RoomClient } from './RoomClient';

/** A doctor who reads in another tab stays in the picture. */
export const restCameraInBackground = (_room: RoomClient) => () => {};
