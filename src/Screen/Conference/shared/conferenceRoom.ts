import type { ScreenEntry } from '../../../navigation/route';

/** Its code comes while the doctor still looks at what the room is about. */
export const conferenceRoom: ScreenEntry = { load: () => import('../room/Meeting') };
