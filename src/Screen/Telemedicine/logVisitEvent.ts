import type { Appointment } from '../../api/records/appointments';

type Visit = Pick<Appointment, 'id' | 'request_id'> & Partial<Pick<Appointment, 'person'>>;

/** Tells the analytics what the doctor did with an appointment. */
export const logVisitEvent = (name: string, visit?: Visit) =>
  $amp.logEvent(name, {
    Screen: 'Telemedicine Detail Screen',
    'Patient ID': visit?.person?.id ?? '',
    'Patient name': visit?.person?.name ?? '',
    'Appointment ID': visit?.id ?? '',
    'Request ID': visit?.request_id ?? '',
  });
