/*
 * Merges the request tables of the identity area into one. If two tables had the same key, the
 * later spread would win. `sampleNotices.ts` is imported only for what it does on loading, so it
 * adds no table.
 */
import type { Requests } from '../router.ts';
import { storageRequests } from '../storage.ts';
import { accountRequests } from './account.ts';
import { colleagueRequests } from './colleagues.ts';
import { noticeRequests } from './notices.ts';
import { organisationRequests } from './organisations.ts';
import './sampleNotices.ts';
import { secondBackEndRequests } from './secondBackEnd.ts';
import { workingTimeRequests } from './workingTime.ts';
import { workspaceRequests } from './workspaceRequests.ts';

export const identityRequests: Requests = {
  ...accountRequests,
  ...secondBackEndRequests,
  ...workspaceRequests,
  ...colleagueRequests,
  ...organisationRequests,
  ...workingTimeRequests,
  ...noticeRequests,
  ...storageRequests,
};
