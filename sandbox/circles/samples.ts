import type { CircleMember } from '../../src/api/records/circles.ts';
import { at } from '../clock.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { housePicture } from '../papers/portraits.ts';
import { patientAccounts } from '../patients/persons.ts';
import {
  type CircleMembership,
  circleMemberships,
  circles,
  membershipOf,
  roles,
  roomsOf,
  statuses,
  types,
} from './circles.ts';
import { patientsFromAfar } from './patientSamples.ts';

/** Of the demo doctor. The first one has notices, the second one is on air. */
export const FIRST_CIRCLE = 8501;
export const OPEN_CIRCLE = 8502;
/** Of others; it chats in the encrypted chat. */
export const MOVED_CIRCLE = 8503;
/** Of others; thousands of patients are in it. */
export const LARGE_CIRCLE = 8506;

const { lan, duc, thao, hung, mai, khanh, quynh, tuan, yen, long, ngoc, vinh } = doctors;
const { huong, son, trang, phuc, linh, dat, nganHa, kiet, nhung, binh, thu, thang } = doctors;

const doctor = accountOf(doctors.anh).id;
const colleagues = [
  ...[lan, duc, thao, hung, mai, khanh, quynh, tuan, yen, long, ngoc, vinh],
  ...[huong, son, trang, phuc, linh, dat, nganHa, kiet, nhung, binh, thu, thang],
].map((colleague) => accountOf(colleague).id);

type Row = [
  name: string,
  description: string | undefined,
  more?: {
    isOwn?: boolean;
    /** Takes patients, and has as many. */
    patients?: number;
    colleagues?: number;
    /** Of the demo doctor */
    status?: CircleMember['status'];
    /** To the demo doctor, until he types its code */
    isUnknown?: boolean;
    hasConference?: boolean;
    /** Of the demo doctor */
    conferenceRole?: string;
  },
];

const rows: Row[] = [
  [
    'Nội tiết thực hành',
    'Trao đổi ca bệnh khó về đái tháo đường, tuyến giáp và tuyến thượng thận.',
    { isOwn: true, colleagues: 24 },
  ],
  [
    'Sống khỏe cùng đái tháo đường',
    'Bác sĩ và bệnh nhân cùng trò chuyện về dinh dưỡng, vận động và theo dõi đường huyết tại nhà. Phát trực tiếp vào tối thứ Năm hằng tuần, mời các gia đình cùng tham gia.',
    { isOwn: true, patients: 5, colleagues: 12 },
  ],
  ['Tim mạch phía Nam', 'Cập nhật khuyến cáo và thảo luận điện tâm đồ.', { hasConference: true }],
  ['Cấp cứu 24/7', undefined, { hasConference: true, conferenceRole: 'e-v' }],
  ['Nhóm nghiên cứu mới', 'Vừa được lập.', { isOwn: true, colleagues: 0 }],
  ['Câu lạc bộ Hen phế quản', 'Hỏi đáp cho người bệnh hen và gia đình.', { patients: 8 }],
  ['Da liễu ứng dụng', 'Hình ảnh tổn thương da và hướng xử trí.'],
  ['Thận học và lọc máu', 'Kinh nghiệm theo dõi bệnh nhân lọc máu ngoại trú.'],
  ['Dinh dưỡng lâm sàng', 'Thực đơn cho người bệnh mạn tính.'],
  ['Nhi khoa cộng đồng', 'Tiêm chủng, dinh dưỡng và phát triển của trẻ.', { patients: 24 }],
  ['Lão khoa', 'Chăm sóc người cao tuổi nhiều bệnh nền.'],
  ['Chẩn đoán hình ảnh', 'Đọc phim cùng nhau mỗi tuần.'],
  ['Sản phụ khoa', 'Thai kỳ nguy cơ cao.'],
  ['Phục hồi chức năng', 'Bài tập sau đột quỵ và sau phẫu thuật khớp.'],
  ['Thần kinh học', 'Đột quỵ, động kinh và sa sút trí tuệ.'],
  ['Hô hấp', 'COPD, lao và bệnh phổi kẽ.'],
  ['Tiêu hóa – Gan mật', 'Nội soi và điều trị viêm gan.'],
  ['Ung bướu', 'Hội chẩn đa chuyên khoa.'],
  ['Gây mê hồi sức', 'Giảm đau sau mổ.'],
  ['Dược lâm sàng', 'Tương tác thuốc thường gặp.'],
  ['Y học gia đình', 'Quản lý bệnh nhân tại tuyến cơ sở.'],
  ['Sức khỏe tâm thần', 'Trầm cảm và lo âu trong thực hành đa khoa.'],
  ['Đào tạo liên tục', 'Lịch học và tài liệu tín chỉ.'],
  ['Phẫu thuật nội soi', 'Video kỹ thuật.', { status: statuses.invited }],
  ['Răng hàm mặt', 'Nha khoa tổng quát.', { status: statuses.invited }],
  ['Mắt và đái tháo đường', 'Tầm soát võng mạc.', { status: statuses.invited, patients: 2 }],
  ['Cơ xương khớp', 'Viêm khớp và loãng xương.', { status: statuses.asked }],
  ['Huyết học', 'Thiếu máu và rối loạn đông máu.', { status: statuses.asked }],
  ['Ghép tạng', 'Điều phối, phẫu thuật và theo dõi sau ghép.', { isUnknown: true }],
  ['Sống cùng bệnh tim', 'Bác sĩ trả lời người bệnh.', { isUnknown: true, patients: 4 }],
];

const join = (
  circle_id: number,
  role: CircleMember['role'],
  status: CircleMember['status'],
  member: Omit<CircleMembership, 'id' | 'circle_id' | 'role' | 'status'>,
) => circleMemberships.add({ circle_id, role, status, ...member });

for (const [index, [name, description, more = {}]] of rows.entries()) {
  const { isOwn, status = statuses.joined, colleagues: size = 3 + ((index * 7) % 11) } = more;
  const from = index % colleagues.length;
  const others = [...colleagues.slice(from), ...colleagues].slice(0, size);
  const owner = isOwn ? doctor : (others.shift() ?? doctor);
  const id = FIRST_CIRCLE + index;
  const type = more.patients ? types.open : types.closed;
  circles.add({
    id,
    name,
    description,
    type,
    logo: description && housePicture(`circle-${id}`),
    code: `CIRC${id}`,
    created_by: owner,
    createdAt: at(-10 * (index + 1)),
    ...roomsOf(id, type),
    ...(more.hasConference && { one_hundred_ms_conf_id: `circle-conference-${id}` }),
  });
  join(id, roles.admin, statuses.joined, { userId: owner });
  if (!isOwn && !more.isUnknown)
    join(id, roles.specialist, status, {
      userId: doctor,
      ...(more.conferenceRole && {
        one_hundred_ms_role: JSON.stringify({ conference: more.conferenceRole, livestream: null }),
      }),
    });
  for (const userId of others) join(id, roles.specialist, statuses.joined, { userId });
  for (const { id: userId } of patientAccounts.slice(0, more.patients ?? 0))
    join(id, roles.patient, statuses.joined, { userId });
}

const appointed = membershipOf(FIRST_CIRCLE, accountOf(duc).id);
if (appointed) appointed.role = roles.admin;

const { chi, van, giang, nghia, hai, tam, my } = doctors;
const waiting = [
  [FIRST_CIRCLE, statuses.invited, van],
  [FIRST_CIRCLE, statuses.asked, chi],
  [FIRST_CIRCLE, statuses.asked, nghia],
  [OPEN_CIRCLE, statuses.invited, giang],
  [OPEN_CIRCLE, statuses.asked, hai],
  [OPEN_CIRCLE, statuses.asked, tam],
  [LARGE_CIRCLE, statuses.asked, my],
] as const;
for (const [circle, status, colleague] of waiting)
  join(circle, roles.specialist, status, { userId: accountOf(colleague).id });
join(FIRST_CIRCLE, roles.specialist, statuses.invited, { email: 'bs.thanhha@noitiet.vn' });
for (const { id: userId } of patientAccounts.slice(5, 7))
  join(OPEN_CIRCLE, roles.patient, statuses.invited, { userId });

for (const patient of patientsFromAfar) join(LARGE_CIRCLE, roles.patient, statuses.joined, patient);
