/*
 * Answers the home screen with counts and short previews of a doctor's appointments, patients,
 * care plans, topics and meetings. `statistic` first makes sure that the id in the path is his
 * own, then fetches whole lists from the other modules and cuts them itself, so that the totals
 * aren't limited to what is shown.
 */
import type { HomeStatistic } from '../../src/api/records/workspaces.ts';
import { upcomingOf, viewOfUpcoming } from '../appointments/appointments.ts';
import { joinedPlansOf } from '../carePlans/plans.ts';
import { now } from '../clock.ts';
import { fromWallTime } from '../hospitalClock.ts';
import { upcomingMeetingsOf } from '../meetings/upcoming.ts';
import { patientsOfDoctor } from '../patients/persons.ts';
import { type Call, envelope, type Requests, refusal } from '../router.ts';
import { topicsOf, unreadTopicsOf } from '../topics/access.ts';
import { viewOfUnread } from '../topics/views.ts';

/**
 * Of eight upcoming appointments five are sent, next to a count of 8.
 */
const PREVIEWED = 5;
const MEETINGS = 3;

const statistic = ({ account, params, query }: Call) => {
  const { doctorId } = account;
  // An id that is no number becomes NaN, which equals nothing, so it is refused as well.
  if (Number(params.doctorId) !== doctorId) throw refusal(403, { message: 'Not your own home' });
  // `fromWallTime` needs dashes in the day: YYYY/MM/DD 08:30 becomes YYYY-MM-DD 08:30, which is
  // 01:30 UTC. A missing or empty `dateTime` passes undefined on.
  const since = query.get('dateTime')?.replaceAll('/', '-');
  const upcoming = upcomingOf(doctorId, since ? fromWallTime(since) : undefined);
  const patients = patientsOfDoctor(doctorId);
  const today = now();
  // Midnight on the first of this month in the process's own time zone. What was created at that
  // very moment no longer counts as last month's.
  const month = new Date(today.getFullYear(), today.getMonth());
  const planCount = joinedPlansOf(doctorId).length;
  const topics = topicsOf(doctorId);
  const unread = unreadTopicsOf(doctorId);
  return envelope({
    previewAppt: upcoming.slice(0, PREVIEWED).map(viewOfUpcoming),
    apptCountUpcoming: upcoming.length,
    patientCount: {
      allTime: patients.length,
      untilLastMonth: patients.filter(({ createdAt }) => createdAt < month).length,
    },
    healthProfileCount: { allTime: planCount, untilLastMonth: planCount },
    interactionCount: {
      allTime: topics.length,
      untilLastMonth: topics.filter(({ createdAt }) => createdAt < month).length,
    },
    previewTopicUnread: unread.slice(0, PREVIEWED).map(viewOfUnread),
    unReadTopicCount: unread.length,
    incomming_meet: upcomingMeetingsOf(account).slice(0, MEETINGS),
  } satisfies HomeStatistic);
};

export const homeRequests: Requests = {
  'GET api/go/core/doctor/statistic/:doctorId': statistic,
};
