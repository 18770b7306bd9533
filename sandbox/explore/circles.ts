import type { Circle, CircleMember } from '../../src/api/records/circles.ts';
import { accounts, demoAccount } from '../identity/data.ts';
import { patientAccounts } from '../identity/patientAccounts.ts';
import { housePicture } from '../identity/portraits.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';

/** A circle as it is stored: the logo's path, and nothing that is counted from its members. */
export type CircleRecord = Omit<Circle, 'member_count' | 'logo'> & { logo?: string };

/** `userId` is an account's, a doctor's or a patient's. */
export type CircleMembership = Pick<CircleMember, 'id' | 'circle_id' | 'role' | 'status'> & {
  userId: number;
};

const ASKED = 0;
const INVITED = 1;
const JOINED = 2;

export const circles: CircleRecord[] = [];
export const circleMemberships: CircleMembership[] = [];

const FIRST_MEMBERSHIP = 8801;
const doctor = demoAccount('doctor').id;
const demoAccounts = 6;
const colleagues = accounts.slice(demoAccounts).map(({ id }) => id);

const join = (
  circle: CircleRecord,
  userId: number,
  role: CircleMember['role'] = 2,
  status: CircleMember['status'] = JOINED,
) =>
  circleMemberships.push({
    id: FIRST_MEMBERSHIP + circleMemberships.length,
    circle_id: circle.id,
    ...{ userId, role, status },
  });

type Row = [
  name: string,
  description: string | undefined,
  more?: {
    isOwn?: boolean;
    /** Takes patients, and has as many. */
    patients?: number;
    isOnAir?: boolean;
    colleagues?: number;
    /** Of the demo doctor */
    status?: CircleMember['status'];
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
    { isOwn: true, patients: 5, isOnAir: true, colleagues: 12 },
  ],
  ['Tim mạch phía Nam', 'Cập nhật khuyến cáo và thảo luận điện tâm đồ.'],
  ['Cấp cứu 24/7', undefined],
  ['Nhóm nghiên cứu mới', 'Vừa được lập.', { isOwn: true, colleagues: 0 }],
  ['Câu lạc bộ Hen phế quản', 'Hỏi đáp cho người bệnh hen và gia đình.', { patients: 8 }],
  ['Da liễu ứng dụng', 'Hình ảnh tổn thương da và hướng xử trí.'],
  ['Thận học và lọc máu', 'Kinh nghiệm theo dõi bệnh nhân lọc máu ngoại trú.'],
  ['Dinh dưỡng lâm sàng', 'Thực đơn cho người bệnh mạn tính.'],
  ['Nhi khoa cộng đồng', 'Tiêm chủng, dinh dưỡng và phát triển của trẻ.', { patients: 3 }],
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
  ['Phẫu thuật nội soi', 'Video kỹ thuật.', { status: INVITED }],
  ['Răng hàm mặt', 'Nha khoa tổng quát.', { status: INVITED }],
  ['Mắt và đái tháo đường', 'Tầm soát võng mạc.', { status: INVITED, patients: 2 }],
  ['Cơ xương khớp', 'Viêm khớp và loãng xương.', { status: ASKED }],
  ['Huyết học', 'Thiếu máu và rối loạn đông máu.', { status: ASKED }],
];

for (const [index, [name, description, more = {}]] of rows.entries()) {
  const { isOwn, patients, isOnAir, status, colleagues: size = 3 + ((index * 7) % 11) } = more;
  const others = [...colleagues.slice(index), ...colleagues].slice(0, size);
  const owner = isOwn ? doctor : (others.shift() ?? doctor);
  const id = noticeTargets.circle + index;
  const circle: CircleRecord = {
    ...{ id, name, description },
    logo: description && housePicture(`circle-${id}`),
    code: `CIRC${id}`,
    type: patients ? 2 : 1,
    created_by: owner,
    is_live_stream: isOnAir ? 2 : 1,
    meet_room_id: id + 1000,
  };
  circles.push(circle);
  join(circle, owner, 1);
  if (!isOwn) join(circle, doctor, 2, status);
  for (const userId of others) join(circle, userId);
  for (const { id: userId } of patientAccounts.slice(0, patients ?? 0)) join(circle, userId, 3);
}
