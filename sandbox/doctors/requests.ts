import type {
  CallerName,
  Me,
  MeAccount,
  Account as UserView,
} from '../../src/api/records/account.ts';
import type { DoctorProfile } from '../../src/api/records/workspaces.ts';
import { shrunk, sizeOf } from '../papers/pictures.ts';
import { ownFamily } from '../patients/access.ts';
import { patientAccounts } from '../patients/persons.ts';
import { type Call, envelope, mistake, type Requests, refusal } from '../router.ts';
import { storeFile } from '../storage.ts';
import {
  type Account,
  accountByEmail,
  accountById,
  accountOfDoctor,
  type Doctor,
  doctorById,
  tellProfileChange,
} from './accounts.ts';

const userOf = ({ id, name, email, avatar, address }: Account): UserView => ({
  id,
  name,
  username: email,
  email,
  avatar,
  address,
});

const meOf = (account: Account): Me => {
  const { id, phone, address, code, majors, gioi_thieu, org_member, is_conf_newuser } =
    account.doctor;
  return {
    id,
    name: account.name,
    phone,
    address,
    code,
    majors,
    gioi_thieu,
    org_member,
    is_conf_newuser,
    user_id: account.id,
    user: userOf(account),
  };
};

const meAccountOf = ({ id, email, name, doctor }: Account): MeAccount => ({
  id,
  username: email,
  avatar: doctor.avatar,
  doctor: { id: doctor.id, name, phone: doctor.phone, code: doctor.code },
  conference: doctor.conferences,
});

/** The app sends none that is larger. */
const PORTRAIT = { width: 1000, height: 1000 };

/** It stands beside whatever he writes: a large one would hold up all lists of his colleagues. */
const asPortrait = async (file: File) => {
  const content = new Uint8Array(await file.arrayBuffer());
  if (!sizeOf(content)) throw mistake('avatar', 'Không đọc được ảnh này.');
  const small = await shrunk(content, PORTRAIT);
  return small ? new File([small], 'portrait.png', { type: 'image/png' }) : file;
};

const updateProfile = async ({ account, body, files }: Call) => {
  const { doctor } = account;
  const { email, phone, address, majors, gioi_thieu } = body as Record<string, string>;
  // Behind a hundred blanks nobody would see the rest of it.
  const name = String(body.name ?? '')
    .replace(/\s+/g, ' ')
    .trim();
  if (!name) throw mistake('name', 'Vui lòng nhập họ và tên.');
  // He signs in by it. Whoever has his phone for a minute could have a new password sent to himself.
  if (email && accountByEmail(email) !== account)
    throw mistake('email', 'Không thể đổi email đăng nhập tại đây.');
  const portrait = files.avatar && (await asPortrait(files.avatar));
  if (portrait) doctor.avatar = await storeFile(portrait, 'avatars');
  Object.assign(doctor, { name, phone, address, majors, gioi_thieu });
  tellProfileChange(account.id);
  return envelope(meOf(account));
};

const callerName = (call: Call): CallerName => {
  const id = Number(call.params.id);
  const doctor = accountById(id);
  const caller = doctor ?? patientAccounts.find((patient) => patient.id === id);
  if (!caller) throw refusal(404, { message: 'Unknown account' });
  if (!doctor) ownFamily(call, id);
  return { Name: caller.name, Avatar: caller.avatar, Type: doctor ? 0 : 1 };
};

const profileOf = (doctor: Doctor): DoctorProfile => {
  const { id, name, code, avatar, work, chuc_vu, majors, exps, edus } = doctor;
  const user_id = accountOfDoctor(id)?.id;
  return {
    id,
    user_id,
    name,
    code,
    user: user_id ? { avatar } : undefined,
    work,
    chuc_vu,
    majors,
    exps,
    edus,
  };
};

export const doctorRequests: Requests = {
  'GET api/go/auth/doctor/mobile/v2/me': ({ account }) => meOf(account),
  'GET api/go/auth/doctor/v2/me': ({ account }) => meAccountOf(account),
  'GET api/auth/visit': () => envelope(null),
  'POST api/doctor/me': updateProfile,
  'GET api/go/getusername/v2/:id': callerName,
  'GET api/auth/doctors/:id': ({ params }) => {
    const doctor = doctorById(params.id ?? '');
    if (!doctor) throw refusal(404, { message: 'Unknown doctor' });
    return envelope(profileOf(doctor));
  },
};
