import { type PlanRecord, placeIn, plans } from '../carePlans/plans.ts';
import { diabetesPlan, guardedPlan, openPlan } from '../carePlans/samples.ts';
import { doctors } from '../doctors/samples.ts';
import { partnerCode } from '../patients/samples.ts';

const healthRecord = (plan?: PlanRecord) =>
  JSON.stringify({
    key: 'NavigateHealthRecord',
    data: { person_diseases_id: plan?.id, person_id: plan?.personId },
  });

const invitation = plans.rows.find((plan) => placeIn(plan, doctors.anh.id)?.is_accepted === 0);

/** What there is to scan, as seen by doctor@zeva.test. */
export const codes: Record<string, { title: string; text: string }> = {
  patient: {
    title: 'A patient of a partner: taken in once, used up afterwards',
    text: JSON.stringify(partnerCode),
  },
  doctor: { title: 'A colleague', text: doctors.duc.code },
  'unknown-doctor': { title: 'A doctor whom nobody knows', text: 'ZV9999' },
  'record-joined': {
    title: 'The health record of an own patient',
    text: healthRecord(diabetesPlan),
  },
  'record-invited': {
    title: 'A health record that the doctor is invited to',
    text: healthRecord(invitation),
  },
  'record-open': { title: 'One that lets him in when he asks', text: healthRecord(openPlan) },
  'record-guarded': { title: 'One that makes him wait', text: healthRecord(guardedPlan) },
  foreign: { title: 'Nothing for this app', text: 'https://example.com/thuc-don-hom-nay' },
};
