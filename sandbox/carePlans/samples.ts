import { ago, at, DAY } from '../clock.ts';
import type { Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import type { PersonRecord } from '../patients/persons.ts';
import { people } from '../patients/samples.ts';
import { workspaces } from '../workspaces/samples.ts';
import { keepState } from './histories.ts';
import { addPlan, joinedPlansOf, type PlanTexts, setFlags, type TeamRow } from './plans.ts';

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

const texts = (
  diseases_name: string,
  diseases_stage: string,
  diseases_current_cure: string,
  diseases_previous_cure: string,
  background_diseases: string,
): Partial<PlanTexts> => ({
  diseases_name,
  diseases_stage,
  diseases_current_cure,
  diseases_previous_cure,
  background_diseases,
});

const diseases = {
  diabetes: texts(
    'Đái tháo đường típ 2',
    'Phát hiện 6 năm trước, đường huyết dao động từ đầu năm nay.',
    'HbA1c 8,1 %, đường huyết đói 9–11 mmol/L, chưa có biến chứng mắt.',
    'Metformin 1000 mg 2 lần/ngày, gliclazide MR 60 mg buổi sáng, tiết chế tinh bột.',
    'Rối loạn lipid máu',
  ),
  pressure: texts(
    'Tăng huyết áp',
    'Điều trị liên tục 10 năm, có cơn tăng kịch phát tháng trước.',
    'Huyết áp tại nhà 145/90 mmHg, không đau ngực.',
    'Amlodipine 5 mg buổi sáng, losartan 50 mg buổi tối, ăn giảm muối.',
    'Thừa cân độ I',
  ),
  thyroid: texts(
    'Suy giáp',
    'Sau điều trị i-ốt phóng xạ 3 năm.',
    'TSH 6,8 mIU/L, còn mệt và sợ lạnh.',
    'Levothyroxine 75 µg lúc đói, kiểm tra TSH sau 6 tuần.',
    'Thiếu máu nhẹ',
  ),
  asthma: texts(
    'Hen phế quản',
    'Từ nhỏ, nặng lên khi trời lạnh.',
    'Khò khè về đêm 1–2 lần/tuần.',
    'Budesonide/formoterol hít 2 lần/ngày, tránh khói bụi.',
    'Viêm mũi dị ứng',
  ),
  kidneys: texts(
    'Bệnh thận mạn giai đoạn 3',
    'Độ lọc cầu thận giảm dần trong 2 năm.',
    'eGFR 48 mL/phút, đạm niệu vi lượng.',
    'Kiểm soát huyết áp dưới 130/80, hạn chế đạm, theo dõi kali.',
    'Tăng huyết áp, gout',
  ),
  lipids: texts(
    'Rối loạn lipid máu',
    'Phát hiện khi khám sức khỏe định kỳ.',
    'LDL 3,9 mmol/L, men gan bình thường.',
    'Atorvastatin 20 mg buổi tối, tập thể dục 150 phút/tuần.',
    'Gan nhiễm mỡ',
  ),
  bones: texts(
    'Loãng xương',
    'Sau mãn kinh, gãy đầu dưới xương quay năm ngoái.',
    'T-score –2,9 ở cột sống thắt lưng.',
    'Alendronate 70 mg mỗi tuần, canxi và vitamin D hằng ngày.',
    'Thoái hóa khớp gối',
  ),
};
const { diabetes, pressure, thyroid, asthma, kidneys, lipids } = diseases;

const MAIN = 1;
const SUPPORTER = 2;
const TREATING = 4;

const member = (doctor: Doctor, role: TeamRow['role']): TeamRow => ({
  doctor_id: doctor.id,
  role,
  is_accepted: 1,
});

const main = (doctor: Doctor) => member(doctor, MAIN);
const treating = (doctor: Doctor) => member(doctor, TREATING);
const supporting = (doctor: Doctor) => member(doctor, SUPPORTER);

type Sample = { id?: number; clinicId?: number; hoursAgo: number; team: TeamRow[] };

const add = (
  { id: personId }: PersonRecord,
  content: Partial<PlanTexts>,
  { hoursAgo, ...rest }: Sample,
) => {
  const updatedAt = ago(hoursAgo);
  const createdAt = new Date(updatedAt);
  createdAt.setDate(createdAt.getDate() - 200);
  return addPlan({
    ...EMPTY,
    ...content,
    personId,
    clinicId: workspaces.main.id,
    createdAt,
    updatedAt,
    ...rest,
  });
};

const { anh, lan, duc, thao, mai, yen, ngoc, nghia } = doctors;

// What the demo doctor has joined.

const husband = {
  contact_name: 'Phạm Văn Hùng',
  contact_phone: '0908111222',
  contact_relationship: 'Chồng',
};

/** The sample patient's plan, in which there is something of everything. */
export const diabetesPlan = add(
  people.hoa,
  { ...diabetes, ...husband },
  {
    id: 7001,
    hoursAgo: 1,
    team: [main(anh), treating(lan), treating(duc), treating(mai), supporting(ngoc)],
  },
);

/** Her second one, with a little of everything: the two must not mix. */
export const pressurePlan = add(
  people.hoa,
  { ...pressure, ...husband },
  { id: 7002, hoursAgo: 5, team: [main(duc), treating(anh), treating(thao)] },
);

add(
  people.thao,
  { ...diabetes, diseases_name: 'Đái tháo đường thai kỳ', treatment_summary: 'Insulin' },
  { hoursAgo: 26, team: [main(yen), supporting(anh)] },
);
add(people.tai, kidneys, { hoursAgo: 2 * DAY, team: [main(anh)] });
add(
  people.viet,
  { diseases_name: 'Theo dõi sau phẫu thuật tuyến giáp' },
  { hoursAgo: 3 * DAY, team: [main(anh)] },
);
add(people.ngan, asthma, { hoursAgo: 4 * DAY, team: [treating(anh)] });

const unread = add(people.lien, thyroid, { hoursAgo: 5 * DAY, team: [main(anh)] });
const withNewHealth = add(people.danh, asthma, { hoursAgo: 6 * DAY, team: [main(anh)] });
const withNewDiary = add(people.phuong, kidneys, { hoursAgo: 7 * DAY, team: [main(anh)] });
const withNewDocument = add(people.tu, lipids, { hoursAgo: 8 * DAY, team: [main(anh)] });

const { minh, dung, nguyen, tuyen, thanh, cuc, loc, nguyet, thinh, hanh, chiDung } = people;
const ordinary = Object.values(diseases);
const ordinaryAt = (index: number) => ordinary[index % ordinary.length] ?? diabetes;

const patients = [dung, nguyen, tuyen, thanh, cuc, loc, nguyet, thinh, hanh, chiDung];
for (const [index, patient] of patients.entries())
  add(patient, ordinaryAt(index), {
    hoursAgo: (12 + index * 17) * DAY,
    team: [member(anh, index % 3 ? TREATING : MAIN), supporting(lan)],
  });

for (const plan of joinedPlansOf(anh.id)) if (plan !== unread) plan.readBy.add(anh.id);
setFlags(withNewHealth, anh.id, { health_flag: 1 });
setFlags(withNewDiary, anh.id, { diary_flag: 1 });
setFlags(withNewDocument, anh.id, { document_flag: 1 });

// What she is invited to; the first patient has an appointment with her.

const inviting = [minh, ...patients.slice(2), people.man, people.hieu, people.anh];
for (const [index, patient] of inviting.entries()) {
  const host = index % 2 ? lan : duc;
  const invitedBy = index % 3 === 2 ? undefined : host;
  add(
    patient,
    { ...ordinaryAt(index + 1), treatment_summary: index % 4 === 1 ? 'Tái khám mỗi tháng' : '' },
    {
      hoursAgo: 1 / 3 + index * 9,
      team: [main(host), { ...treating(anh), is_accepted: 0, invitedBy }],
    },
  );
}

// Of others: one of a patient whom she knows, and two of a clinic that she doesn't work in, to which
// only a scanned code leads.

add(people.lan, pressure, { hoursAgo: 6 * DAY, team: [main(duc)] });

const heart = texts(
  'Bệnh mạch vành',
  'Phát hiện khi khám sức khỏe, đã đặt một stent năm ngoái.',
  'Không đau ngực khi gắng sức nhẹ.',
  'Aspirin 81 mg, rosuvastatin 20 mg, bisoprolol 2,5 mg.',
  'Tăng huyết áp',
);
const elsewhere = () => ({
  clinicId: workspaces.songHan.id,
  hoursAgo: 9 * DAY,
  team: [main(nghia)],
});

/** Its patient agrees at once, whoever asks. */
export const openPlan = add(people.hieu, heart, elsewhere());
/** Its patient takes his time to answer. */
export const guardedPlan = add(people.anh, { ...heart, diseases_name: 'Rung nhĩ' }, elsewhere());

// How the first plan has changed over a year.
const HBA1C = ['9,4', '9,1', '8,8', '8,6', '8,9', '8,3', '7,9', '7,6', '7,8', '8,0', '8,2'];
for (const [index, value] of HBA1C.entries())
  keepState({
    ...diabetesPlan,
    updatedAt: at(-30 * (HBA1C.length - index), '10:30'),
    diseases_current_cure: `HbA1c ${value} %, chưa có biến chứng mắt.`,
  });
