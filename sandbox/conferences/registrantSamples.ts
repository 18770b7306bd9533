/*
 * Builds the registrants of one sample conference from the doctors' accounts: up to 23 presenters,
 * then a handful of guests. Both groups go through one final `map`, which numbers them in a single
 * series.
 */
import type { ConferenceRegistrant } from '../../src/api/records/conferences.ts';
import { allDoctors, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { translations } from '../doctors/translations.ts';

type Registration = ConferenceRegistrant & {
  conference_id: number;
  status: number;
  registration_type: 1 | 2;
  highline_order: number;
};

const GUEST = 1;
const PRESENTER = 2;
const ACCEPTED = 2;
const FIRST = 88_501;

const personOf = ({ id, name, email, avatar, chuc_vu, work }: Doctor) => ({
  name,
  user_infor: {
    avatar,
    email: email ?? undefined,
    speaker_multi_language: translations.get(id),
    doctor_infor: { id, chuc_vu: chuc_vu ?? undefined, work: work ?? undefined },
  },
});

const { anh, bao, giang, van, lan, hoa, thuy, hung, nghia } = doctors;
const known = [nghia, van, lan, anh, bao, giang, hoa, thuy, hung];
/**
 * Without the known doctors, who would otherwise be listed twice.
 */
const others = allDoctors.filter((doctor) => doctor.id > 511 && !known.includes(doctor));
/**
 * The nine known doctors come first, leaving 14 places for others.
 */
const presenters = [...known, ...others].slice(0, 23);

/**
 * Taken from the end of the list, so they stay apart from the presenters while `others` holds at
 * least 14 + 4 = 18 doctors.
 */
const guests = [
  ...others.slice(-4).map(personOf),
  // Known by nothing but his address
  { user_infor: { email: 'khach.moi@zeva.test' } },
];

export const registrants: Registration[] = [
  ...presenters.map((doctor) => ({ ...personOf(doctor), registration_type: PRESENTER as 2 })),
  ...guests.map((guest) => ({ ...guest, registration_type: GUEST as 1 })),
].map((person, index) => ({
  ...person,
  id: FIRST + index,
  conference_id: 31,
  status: ACCEPTED,
  highline_order: index,
}));
