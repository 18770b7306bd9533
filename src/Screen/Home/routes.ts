import type { RouteEntry } from '../../navigation/route';

/** The first tab has a home for each kind of doctor. */
export const defaultHome: RouteEntry = {};
export const partnerHome: RouteEntry = {};
export const conferenceHome: RouteEntry = {};
