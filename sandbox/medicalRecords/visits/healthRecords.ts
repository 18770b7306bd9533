import type { HealthRecord } from '../../../src/api/records/medicalRecords.ts';
import { healthRecordIdOf } from '../../appointments/appointments.ts';
import { at } from '../../clock.ts';
import { organisations } from '../../organisations/samples.ts';
import { persons } from '../../patients/persons.ts';
import { people } from '../../patients/samples.ts';
import { workspaceById } from '../../workspaces/workspaces.ts';
import { allVisits } from './visits.ts';

/** A patient has one in each clinic that knows him. */
type HealthRecordRow = { id: number; personId: number; clinicId: number; createdAt: Date };

/** A clinic that doesn't work with this platform, but sends its records. */
const LONG_XUYEN = 390;
const longXuyen = {
  name: 'Phòng khám Nội tiết Long Xuyên',
  organization: {
    name: 'Trung tâm Chăm sóc Sức khỏe Ban đầu và Quản lý Bệnh mạn tính Đồng bằng Sông Cửu Long – Cơ sở Long Xuyên',
    logo: null,
  },
};

/** Opened, but nothing has come of it. */
const withoutVisits = [
  { personId: people.hoa.id, clinicId: LONG_XUYEN, createdAt: at(-900, '10:00') },
];

/** The newest first */
export const allHealthRecords = () => {
  const firstVisits = allVisits().map(({ personId, clinicId, start }) => ({
    personId,
    clinicId,
    createdAt: start,
  }));
  const rows = [...firstVisits, ...withoutVisits].map(
    (row): HealthRecordRow => ({ ...row, id: healthRecordIdOf(row) }),
  );
  // Of a record's visits the first one is the last in the list.
  return [...new Map(rows.map((row) => [row.id, row])).values()].sort(
    (a, b) => +b.createdAt - +a.createdAt || a.id - b.id,
  );
};

const clinicOf = (clinicId: number): HealthRecord['workspace'] => {
  const workspace = workspaceById(clinicId);
  if (!workspace) return longXuyen;
  const { name = '', logo } = organisations.find(({ id }) => id === workspace.org_id) ?? {};
  return { name: workspace.name, organization: { name, logo } };
};

export const viewOfHealthRecord = ({ id, personId, clinicId }: HealthRecordRow): HealthRecord => {
  const { name = '', birthday, phone } = persons.byId(personId) ?? {};
  return {
    id,
    person_id: personId,
    person: { name, ...(birthday && { birthday }), ...(phone && { phone }) },
    workspace: clinicOf(clinicId),
  };
};
