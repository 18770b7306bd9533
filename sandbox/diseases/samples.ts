import type { DiseasesTemplate } from '../../src/api/records/carePlans.ts';
import { workspaces } from '../workspaces/samples.ts';

type Row = [name: string, stage: string, current: string, treatment: string, other: string];

const rows: Row[] = [
  [
    'Đái tháo đường típ 2 mới phát hiện',
    'Phát hiện qua xét nghiệm định kỳ, chưa điều trị thuốc trước đây.',
    'Đường huyết đói … mmol/L, HbA1c … %. Chưa ghi nhận biến chứng mắt, thận, thần kinh.',
    'Metformin 500 mg 2 lần/ngày sau ăn, tăng liều sau 2 tuần. Tiết chế tinh bột, vận động 150 phút/tuần.',
    'Rối loạn lipid máu',
  ],
  [
    'Tăng huyết áp nguyên phát',
    'Huyết áp tăng nhiều lần đo, không tìm thấy nguyên nhân thứ phát.',
    'Huyết áp tại nhà … /… mmHg, không đau ngực, không khó thở.',
    'Amlodipine 5 mg buổi sáng. Ăn giảm muối dưới 5 g/ngày, đo huyết áp sáng và tối.',
    'Thừa cân',
  ],
  [
    'Suy tim mạn',
    'Suy tim phân suất tống máu giảm, đã nhập viện vì đợt mất bù.',
    'NYHA II, phù nhẹ hai chân, cân nặng … kg.',
    'Ức chế men chuyển, chẹn beta, kháng aldosterone, lợi tiểu. Cân mỗi sáng, báo khi tăng trên 2 kg trong 3 ngày.',
    'Bệnh tim thiếu máu cục bộ',
  ],
  [
    'Hen phế quản kiểm soát một phần',
    'Khò khè tái phát khi thay đổi thời tiết.',
    'Triệu chứng ban ngày trên 2 lần/tuần, thức giấc về đêm … lần/tháng.',
    'Budesonide/formoterol hít 2 lần/ngày và khi cần. Tránh khói thuốc, bụi nhà.',
    'Viêm mũi dị ứng',
  ],
  [
    'Bệnh phổi tắc nghẽn mạn tính',
    'Hút thuốc lá nhiều năm, … đợt cấp trong năm qua.',
    'Khó thở khi gắng sức (mMRC …), ho khạc đờm buổi sáng.',
    'Giãn phế quản tác dụng kéo dài mỗi ngày, cai thuốc lá, tiêm phòng cúm và phế cầu.',
    'Tăng huyết áp',
  ],
  [
    'Bệnh thận mạn giai đoạn 3',
    'Độ lọc cầu thận giảm dần, có albumin niệu.',
    'eGFR … mL/phút/1,73 m², kali máu … mmol/L.',
    'Kiểm soát huyết áp dưới 130/80 mmHg, hạn chế đạm và muối, tránh thuốc kháng viêm.',
    'Đái tháo đường típ 2',
  ],
  [
    'Suy giáp sau điều trị',
    'Sau phẫu thuật hoặc i-ốt phóng xạ tuyến giáp.',
    'TSH … mIU/L, mệt mỏi, sợ lạnh, táo bón.',
    'Levothyroxine uống lúc đói, kiểm tra TSH sau 6 tuần.',
    'Thiếu máu nhẹ',
  ],
  [
    'Gút mạn tính',
    'Nhiều đợt viêm khớp bàn ngón chân cái trong năm.',
    'Acid uric … µmol/L, không còn đau khớp cấp.',
    'Allopurinol tăng dần liều, uống đủ nước, hạn chế rượu bia và nội tạng.',
    'Tăng huyết áp',
  ],
  [
    'Viêm loét dạ dày - tá tràng',
    'Đau thượng vị tái phát, liên quan bữa ăn.',
    'Còn đau âm ỉ khi đói, không nôn ra máu, không đi ngoài phân đen.',
    'Ức chế bơm proton 4–8 tuần, diệt H. pylori khi dương tính, tránh thuốc giảm đau kháng viêm.',
    '',
  ],
  [
    'Thoái hóa khớp gối',
    'Đau gối tăng dần khi lên xuống cầu thang.',
    'Cứng khớp buổi sáng dưới 30 phút, không sưng nóng.',
    'Tập cơ tứ đầu đùi, giảm cân, paracetamol khi đau.',
    'Loãng xương',
  ],
  [
    'Theo dõi sau đột quỵ',
    'Nhồi máu não … tháng trước, đã qua giai đoạn cấp.',
    'Yếu nửa người …, nói rõ, tự đi lại trong nhà.',
    'Kháng kết tập tiểu cầu, statin liều cao, phục hồi chức năng 5 buổi/tuần.',
    'Tăng huyết áp, rung nhĩ',
  ],
  [
    'Đái tháo đường thai kỳ',
    'Phát hiện bằng nghiệm pháp dung nạp glucose ở tuần 24–28.',
    'Đường huyết đói … mmol/L, sau ăn 1 giờ … mmol/L.',
    'Chia nhỏ bữa ăn, theo dõi đường huyết 4 lần/ngày, insulin khi không đạt mục tiêu.',
    '',
  ],
];

const FIRST_TEMPLATE = 7501;

/** The templates of each workspace; most have none. */
export const templates = new Map<number, DiseasesTemplate[]>([
  [
    workspaces.main.id,
    rows.map(([name, stage, current, treatment, other], index) => ({
      id: FIRST_TEMPLATE + index,
      diseases_name: name,
      diseases_stage: stage,
      diseases_current_cure: current,
      diseases_previous_cure: treatment,
      background_diseases: other,
    })),
  ],
]);
