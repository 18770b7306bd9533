import type { HomeStatistic } from '../../src/api/records/workspaces.ts';
import { appointments, upcomingOf, viewOfUpcoming } from '../appointments/appointments.ts';
import { joinedPlansOf } from '../carePlans/plans.ts';
import { now } from '../clock.ts';
import { upcomingMeetingsOf } from '../meetings/upcoming.ts';
import { patientsOfDoctor } from '../patients/persons.ts';
import { type Call, envelope, type Requests, refusal } from '../router.ts';
import { topicsOf, unreadTopicsOf } from '../topics/topics.ts';
import { ownClinic } from '../workspaces/workspaces.ts';

const PREVIEWED = 5;
const MEETINGS = 3;

const statistic = ({ account, params, query }: Call) => {
  const { doctorId } = account;
  if (Number(params.doctorId) !== doctorId) throw refusal(403, { message: 'Not your own home' });
  const since = query.get('dateTime');
  const upcoming = upcomingOf(doctorId, since ? new Date(since) : undefined);
  const patients = patientsOfDoctor(doctorId);
  const today = now();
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
    previewTopicUnread: unread,
    unReadTopicCount: unread.length,
    incomming_meet: upcomingMeetingsOf(account).slice(0, MEETINGS),
  } satisfies HomeStatistic);
};

export const homeRequests: Requests = {
  'GET api/go/core/doctor/statistic/:doctorId': statistic,
  /** How many patients have been seen at the clinic. */
  'GET api/go/health_records': (call) => {
    if (call.query.get('returntype') !== 'countrecord')
      throw refusal(501, { message: 'Only counted yet' });
    const clinicId = ownClinic(call, call.query.get('clinic_id'));
    const seen = appointments.rows.filter(
      (one) => one.clinicId === clinicId && one.visitStatus === 5,
    );
    return { total: new Set(seen.map(({ personId }) => personId)).size };
  },
};
