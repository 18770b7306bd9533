import type { Role } from '../../src/platform/videoRooms/records.ts';

type Allowed = Role['publishSettings']['allowed'];

const role = (name: string, priority: number, allowed: Allowed, isHost = false): Role => ({
  name,
  priority,
  publishSettings: { allowed },
  permissions: { mute: isHost, unmute: isHost, removeOthers: isHost, changeRole: isHost },
});

/** Nobody: the platform itself, while it streams a room to viewers */
export const RECORDER = '__internal_recorder';

/** What each role may do */
export const roles: Role[] = [
  role('doctor', 1, ['audio', 'video', 'screen']),
  role('patient', 2, ['audio', 'video', 'screen']),
  role('presenter', 1, ['audio', 'video', 'screen'], true),
  role('panelist', 2, ['audio', 'video', 'screen']),
  role('broadcaster', 1, ['audio', 'video', 'screen'], true),
  role('e-v', 3, ['audio']),
  role('f-v', 3, ['audio']),
  role('guest', 4, []),
  role('hls-viewer', 5, []),
  role(RECORDER, 6, []),
];

export const findRole = (name: string) => roles.find((role) => role.name === name);
