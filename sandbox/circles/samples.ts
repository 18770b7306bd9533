import type { CircleMember } from '../../src/api/records/circles.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { housePicture } from '../papers/portraits.ts';
import { people } from '../patients/samples.ts';
import { type CircleRecord, circleMemberships, circles, statuses } from './circles.ts';

const OWNER = 1;
const SPECIALIST = 2;
const PATIENT = 3;

/** The first one has a notice. */
export const FIRST_CIRCLE = 8501;

const { lan, duc, thao, hung, mai, khanh, quynh, tuan, yen, long, ngoc, vinh } = doctors;
const { huong, son, trang, phuc, linh, dat, nganHa, kiet, nhung, binh, thu, thang } = doctors;

const doctor = accountOf(doctors.anh).id;
const colleagues = [
  ...[lan, duc, thao, hung, mai, khanh, quynh, tuan, yen, long, ngoc, vinh],
  ...[huong, son, trang, phuc, linh, dat, nganHa, kiet, nhung, binh, thu, thang],
].map((colleague) => accountOf(colleague).id);

const { hoa, minh, nam, viet, lien, danh } = people;
const patients = [hoa, minh, people.lan, nam, people.thao, viet, lien, danh];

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
  ['Phẫu thuật nội soi', 'Video kỹ thuật.', { status: statuses.invited }],
  ['Răng hàm mặt', 'Nha khoa tổng quát.', { status: statuses.invited }],
  ['Mắt và đái tháo đường', 'Tầm soát võng mạc.', { status: statuses.invited, patients: 2 }],
  ['Cơ xương khớp', 'Viêm khớp và loãng xương.', { status: statuses.asked }],
  ['Huyết học', 'Thiếu máu và rối loạn đông máu.', { status: statuses.asked }],
];

const join = (
  circle: CircleRecord,
  userId: number,
  role: CircleMember['role'],
  status: CircleMember['status'] = statuses.joined,
) => circleMemberships.add({ circle_id: circle.id, userId, role, status });

for (const [index, [name, description, more = {}]] of rows.entries()) {
  const {
    isOwn,
    patients: patientCount = 0,
    isOnAir,
    status,
    colleagues: size = 3 + ((index * 7) % 11),
  } = more;
  const from = index % colleagues.length;
  const others = [...colleagues.slice(from), ...colleagues].slice(0, size);
  const owner = isOwn ? doctor : (others.shift() ?? doctor);
  const id = FIRST_CIRCLE + index;
  const circle = circles.add({
    ...{ id, name, description },
    logo: description && housePicture(`circle-${id}`),
    code: `CIRC${id}`,
    type: patientCount ? 2 : 1,
    created_by: owner,
    is_live_stream: isOnAir ? 2 : 1,
    meet_room_id: id + 1200,
  });
  join(circle, owner, OWNER);
  if (!isOwn) join(circle, doctor, SPECIALIST, status);
  for (const userId of others) join(circle, userId, SPECIALIST);
  for (const { user_id } of patients.slice(0, patientCount))
    if (user_id) join(circle, user_id, PATIENT);
}
