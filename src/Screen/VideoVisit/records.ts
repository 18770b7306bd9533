import type { PatientVisit } from '../../api/records/appointments';

const FINISHED = 5;

export const isFinished = ({ status }: PatientVisit) => status === FINISHED;

/** The record that ends a visit, unless the visit lacks what the clinic needs. */
export const finishedVisit = (visit: PatientVisit): PatientVisit | undefined => {
  const { cr_id, doctor_id, person_id, clinic_id, appt_id } = visit;
  const isComplete = [cr_id, doctor_id, person_id, clinic_id, appt_id].every(Boolean);
  return isComplete ? { ...visit, status: FINISHED } : undefined;
};

/** The first letter of every word. */
export const initialsOf = (name: string) =>
  name
    .split(' ')
    .map((word) => [...word][0] ?? '')
    .join('')
    .toUpperCase();
