import { demoAccount } from '../identity/data.ts';
import { MAIN_WORKSPACE } from '../identity/workspaces.ts';
import { persons } from '../patients/persons.ts';
import { addPlan, type PlanTexts, setFlags, type TeamRow } from './plans.ts';

const EMPTY: PlanTexts = {
  diseases_name: '',
  diseases_stage: '',
  diseases_current_cure: '',
  diseases_previous_cure: '',
  background_diseases: '',
  treatment_summary: '',
  contact_name: '',
  contact_phone: '',
  contact_relationship: '',
};

type DiseaseRow = [name: string, stage: string, current: string, treatment: string, other: string];

const diseases: DiseaseRow[] = [
  [
    'Đái tháo đường típ 2',
    'Phát hiện 6 năm trước, đường huyết dao động từ đầu năm nay.',
    'HbA1c 8,1 %, đường huyết đói 9–11 mmol/L, chưa có biến chứng mắt.',
    'Metformin 1000 mg 2 lần/ngày, gliclazide MR 60 mg buổi sáng, tiết chế tinh bột.',
    'Rối loạn lipid máu',
  ],
  [
    'Tăng huyết áp',
    'Điều trị liên tục 10 năm, có cơn tăng kịch phát tháng trước.',
    'Huyết áp tại nhà 145/90 mmHg, không đau ngực.',
    'Amlodipine 5 mg buổi sáng, losartan 50 mg buổi tối, ăn giảm muối.',
    'Thừa cân độ I',
  ],
  [
    'Suy giáp',
    'Sau điều trị i-ốt phóng xạ 3 năm.',
    'TSH 6,8 mIU/L, còn mệt và sợ lạnh.',
    'Levothyroxine 75 µg lúc đói, kiểm tra TSH sau 6 tuần.',
    'Thiếu máu nhẹ',
  ],
  [
    'Hen phế quản',
    'Từ nhỏ, nặng lên khi trời lạnh.',
    'Khò khè về đêm 1–2 lần/tuần.',
    'Budesonide/formoterol hít 2 lần/ngày, tránh khói bụi.',
    'Viêm mũi dị ứng',
  ],
  [
    'Bệnh thận mạn giai đoạn 3',
    'Độ lọc cầu thận giảm dần trong 2 năm.',
    'eGFR 48 mL/phút, đạm niệu vi lượng.',
    'Kiểm soát huyết áp dưới 130/80, hạn chế đạm, theo dõi kali.',
    'Tăng huyết áp, gout',
  ],
  [
    'Rối loạn lipid máu',
    'Phát hiện khi khám sức khỏe định kỳ.',
    'LDL 3,9 mmol/L, men gan bình thường.',
    'Atorvastatin 20 mg buổi tối, tập thể dục 150 phút/tuần.',
    'Gan nhiễm mỡ',
  ],
  [
    'Loãng xương',
    'Sau mãn kinh, gãy đầu dưới xương quay năm ngoái.',
    'T-score –2,9 ở cột sống thắt lưng.',
    'Alendronate 70 mg mỗi tuần, canxi và vitamin D hằng ngày.',
    'Thoái hóa khớp gối',
  ],
];

const textsOf = (index: number): Partial<PlanTexts> => {
  const [name, stage, current, treatment, other] = diseases[index % diseases.length] as DiseaseRow;
  return {
    diseases_name: name,
    diseases_stage: stage,
    diseases_current_cure: current,
    diseases_previous_cure: treatment,
    background_diseases: other,
  };
};

const MAIN = 1;
const SUPPORTER = 2;
const TREATING = 4;

const member = (user: string, role: TeamRow['role']): TeamRow => ({
  doctor_id: demoAccount(user).doctorId,
  role,
  is_accepted: 1,
  invite_message: null,
});

const invited = (
  user: string,
  role: TeamRow['role'],
  invite_message: string | null = null,
): TeamRow => ({ ...member(user, role), is_accepted: 0, invite_message });

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

type Sample = {
  /** Place in the table of patients, from 0 */
  patient: number;
  texts: Partial<PlanTexts>;
  changed: number;
  team: TeamRow[];
};

const add = ({ patient, texts, changed, team }: Sample) => {
  const person = persons[patient];
  if (!person) throw new Error(`No patient ${patient}`);
  const updatedAt = Date.now() - changed;
  return addPlan({
    ...EMPTY,
    ...texts,
    personId: person.id,
    clinicId: MAIN_WORKSPACE,
    team,
    createdAt: updatedAt - 200 * DAY,
    updatedAt,
  });
};

const doctor = demoAccount('doctor').doctorId;
const husband = {
  contact_name: 'Phạm Văn Hùng',
  contact_phone: '0908111222',
  contact_relationship: 'Chồng',
};

const joined = [
  add({
    patient: 0,
    texts: { ...textsOf(0), ...husband },
    changed: HOUR,
    team: [
      member('doctor', MAIN),
      member('lan.pham', TREATING),
      member('duc.tran', TREATING),
      member('mai.nguyen', TREATING),
      member('ngoc.truong', SUPPORTER),
    ],
  }),
  add({
    patient: 0,
    texts: { ...textsOf(1), ...husband },
    changed: 5 * HOUR,
    team: [member('duc.tran', MAIN), member('doctor', TREATING), member('thao.le', TREATING)],
  }),
  add({
    patient: 4,
    texts: {
      ...textsOf(0),
      diseases_name: 'Đái tháo đường thai kỳ',
      treatment_summary: 'Insulin',
    },
    changed: 26 * HOUR,
    team: [member('yen.dang', MAIN), member('doctor', SUPPORTER)],
  }),
  // The patient without an account.
  add({ patient: 24, texts: textsOf(4), changed: 2 * DAY, team: [member('doctor', MAIN)] }),
  add({
    patient: 5,
    texts: { diseases_name: 'Theo dõi sau phẫu thuật tuyến giáp' },
    changed: 3 * DAY,
    team: [member('doctor', MAIN)],
  }),
  // Neither man nor woman, and of no known age.
  add({ patient: 25, texts: textsOf(3), changed: 4 * DAY, team: [member('doctor', TREATING)] }),
  // Four that show each way of being new or not.
  ...[6, 7, 8, 9].map((patient, index) =>
    add({
      patient,
      texts: textsOf(index + 2),
      changed: (5 + index) * DAY,
      team: [member('doctor', MAIN)],
    }),
  ),
  ...Array.from({ length: 10 }, (_, index) =>
    add({
      patient: 10 + index,
      texts: textsOf(index),
      changed: (12 + index * 17) * DAY,
      team: [member('doctor', index % 3 ? TREATING : MAIN), member('lan.pham', SUPPORTER)],
    }),
  ),
];

const unread = joined[6];
for (const plan of joined) if (plan !== unread) plan.readBy.add(doctor);
for (const [index, flag] of ['health_flag', 'diary_flag', 'document_flag'].entries()) {
  const plan = joined[7 + index];
  if (plan) setFlags(plan, doctor, { [flag]: 1 });
}

const inviting = (name: string) =>
  `Bác sĩ ${name} mời bạn tham gia đội ngũ chăm sóc của bệnh nhân này.`;

// Invitations; the first one has an appointment with the demo doctor.
for (let index = 0; index < 12; index++) {
  const host = index % 2 ? 'lan.pham' : 'duc.tran';
  add({
    patient: index === 0 ? 1 : 11 + index,
    texts: {
      ...textsOf(index + 1),
      treatment_summary: index % 4 === 1 ? 'Tái khám mỗi tháng' : '',
    },
    changed: 20 * 60_000 + index * 9 * HOUR,
    team: [
      member(host, MAIN),
      invited('doctor', TREATING, index % 3 === 2 ? null : inviting(demoAccount(host).name)),
    ],
  });
}

// A known patient whose team the demo doctor doesn't belong to.
add({ patient: 2, texts: textsOf(1), changed: 6 * DAY, team: [member('duc.tran', MAIN)] });
