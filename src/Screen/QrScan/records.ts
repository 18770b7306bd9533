import type { PartnerPatientCode } from '../../api/records/patients';
import type { Id } from '../../api/records/values';
import { JsonString } from '../../utils/text';

/** A care plan that a code leads to. Only the plan itself tells whose it is. */
export type ScannedPlan = { person_diseases_id: Id };

/** What a scanned text holds. */
type ScanPayload =
  { patient: PartnerPatientCode } | { doctor_code: string } | { plan: ScannedPlan };

const DOCTOR_CODE_LENGTH = 6;

type Fields = Partial<PartnerPatientCode> & { key?: unknown; data?: Record<string, unknown> };

const fieldsOf = (text: string) => {
  const value = JsonString(text);
  return (typeof value === 'object' ? value : {}) as Fields;
};

/** Anybody can print a code: only a whole number is an id. */
const idOf = (value: unknown) => (/^\d+$/.test(String(value)) ? Number(value) : undefined);

/** Nothing when the code isn't one of ours. */
export const payloadOf = (text: string): ScanPayload | undefined => {
  const fields = fieldsOf(text);
  if (fields.person_id) return { patient: fields as PartnerPatientCode };
  if (text.length === DOCTOR_CODE_LENGTH) return { doctor_code: text };
  if (fields.key !== 'NavigateHealthRecord') return undefined;
  const person_diseases_id = idOf(fields.data?.person_diseases_id);
  return person_diseases_id ? { plan: { person_diseases_id } } : undefined;
};

const HIDDEN = '*****';

/** The identifier with its middle hidden; nothing of one that is too short for that. */
export const maskZid = (zid?: string | number) => {
  const text = String(zid ?? '');
  const shown = text.length - HIDDEN.length;
  if (shown < 0) return '';
  const front = Math.ceil(shown / 2);
  return text.slice(0, front) + HIDDEN + text.slice(front + HIDDEN.length);
};
