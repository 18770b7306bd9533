import type { Role, Track } from './records';

/** Whether a role may show or say this. The sound of a shared screen belongs to the screen. */
export const mayPublish = (
  { publishSettings: { allowed } }: Pick<Role, 'publishSettings'>,
  { source, type }: Pick<Track, 'source' | 'type'>,
) => allowed.includes(source === 'screen' ? 'screen' : type);
