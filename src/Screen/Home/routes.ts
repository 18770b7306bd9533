import type { RouteEntry } from '../../navigation/route';

/** The first tab has a home for each kind of doctor. */
export const defaultHome: RouteEntry = { load: () => import('./DefaultHome') };
export const partnerHome: RouteEntry = { load: () => import('./HomeRuxa') };
export const conferenceHome: RouteEntry = { load: () => import('./ConferenceHome') };
