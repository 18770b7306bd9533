import type { Role } from './records';

/** He watches the stream of the room, and gets no picture or sound from the room itself. */
export const isStreamViewer = ({ name }: Pick<Role, 'name'>) => name.includes('hls-');
