import { isDeepStrictEqual } from 'node:util';
import type { NewPersonBody, PartnerPatientCode } from '../../src/api/records/patients.ts';
import { now } from '../clock.ts';
import { allDoctors } from '../doctors/accounts.ts';
import { type Call, envelope, matches, paginator, type Requests, refusal } from '../router.ts';
import { ownClinic, workspacesOf } from '../workspaces/workspaces.ts';
import { ownFamily, ownPatient } from './access.ts';
import { looksLike } from './looksLike.ts';
import { patientsOfClinic, patientsOfDoctor, persons, viewOfPerson } from './persons.ts';
import { answers, partnerCode } from './samples.ts';

/** Lists to pick a patient from show no more than these two. */
const isListed = (clinicId: number, name: string, phone: string) =>
  patientsOfClinic(clinicId).some(
    (patient) => patient.phone === phone && looksLike(patient.name, name),
  );

const addPatient = (call: Call) => {
  const { name, gender, phone, birthday, identify_card, workspace_id }: NewPersonBody = call.body;
  if (!name || !/^0\d{9}$/.test(phone) || ![1, 2, 3].includes(gender))
    throw refusal(422, { message: 'Thông tin bệnh nhân chưa đúng.' });
  const clinicId = ownClinic(call, workspace_id);
  if (isListed(clinicId, name, phone)) throw refusal(409, { message: 'There already' });
  const person = persons.add({
    name,
    gender,
    phone,
    identify_card,
    birthday: birthday?.replaceAll('/', '-'),
    user_id: null,
    clinicIds: [clinicId],
    createdAt: now(),
  });
  return envelope(viewOfPerson(person));
};

/** The organisations that have taken in the partner's patient */
const takenInBy = new Set<number | undefined>();

/** Good as a whole only: its parts can be guessed, and would use up the code of another patient. */
const linkPartnerPatient = ({ account, body }: Call) => {
  const { org_id, ...code } = body as PartnerPatientCode;
  if (!isDeepStrictEqual(code, partnerCode)) throw refusal(404, { message: 'Unknown code' });
  if (org_id && !workspacesOf(account.doctorId).some((workspace) => workspace.org_id === org_id))
    throw refusal(403, { message: 'Not your organisation' });
  if (takenInBy.has(org_id)) throw refusal(409, { message: 'Used already' });
  takenInBy.add(org_id);
  return { person_id: code.person_id, org_id };
};

export const patientRequests: Requests = {
  'GET api/doctor/persons/:id': (call) => envelope(viewOfPerson(ownPatient(call, call.params.id))),
  'GET api/auth/persons/family': (call) => {
    const family = ownFamily(call, call.query.get('user_id'))
      .filter(({ parent_type }) => parent_type)
      .map(viewOfPerson)
      // The family cards show the picture of `user`.
      .map((person) => ({
        ...person,
        user: person.user && { ...person.user, avatar: person.avatar ?? null },
      }));
    return envelope(paginator(family, call.query));
  },
  'GET api/doctor/user/:id/person': (call) =>
    envelope(paginator(ownFamily(call, call.params.id).map(viewOfPerson), call.query)),
  'GET api/doctor/clinic/:id/persons': (call) => {
    const found = patientsOfClinic(ownClinic(call, call.params.id)).filter(({ name, phone }) =>
      matches(call.query.get('search'), name, phone),
    );
    return envelope(paginator(found.map(viewOfPerson), call.query));
  },
  'GET api/go/core/doctor/listPerson': ({ account, query }) => {
    const rows = patientsOfDoctor(account.doctorId)
      .filter(({ user_id }) => query.get('is_user') !== '2' || user_id)
      .map(viewOfPerson);
    const { data, current_page, last_page } = paginator(rows, query);
    return { data, meta: { page: current_page, last_page } };
  },
  'POST api/go/core/doctor/patients/persons': addPatient,
  'POST api/go/ref_partner_patients': linkPartnerPatient,
  'GET api/go/doctor/info': ({ query }) => {
    const doctor = allDoctors.find(({ code }) => code === query.get('doctor_code'));
    return envelope(doctor ? { id: doctor.id } : {});
  },
  'GET api/auth/question-groups/:id/answers': (call) => {
    const accountId = Number(call.query.get('user_id'));
    ownFamily(call, accountId);
    return envelope(answers.get(accountId) ?? []);
  },
};
