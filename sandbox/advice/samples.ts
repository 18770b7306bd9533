import type { AdviceTodo } from '../../src/api/records/carePlans.ts';
import { diabetesPlan } from '../carePlans/samples.ts';
import { at } from '../clock.ts';
import { advice } from './advice.ts';

const every = (
  frequency_value: number,
  frequency_unit: AdviceTodo['frequency_unit'],
  content: string,
): AdviceTodo => ({ content, frequency_value, frequency_unit });

type Row = [daysAgo: number, time: string, content: string, ...todos: AdviceTodo[]];

const rows: Row[] = [
  [10, '08:10', 'Mang theo sổ đo đường huyết trong mọi lần tái khám.'],
  [
    10,
    '08:25',
    'Làm quen với máy đo đường huyết tại nhà.',
    every(1, 'ngày', 'Đo lúc đói, trước bữa sáng'),
  ],
  [
    10,
    '16:40',
    'Khi đường huyết dưới 3,9 mmol/L, uống ngay nửa ly nước đường rồi đo lại sau 15 phút.',
  ],
  [9, '09:05', 'Uống metformin trong hoặc ngay sau bữa ăn để đỡ đau bụng.'],
  [
    9,
    '14:30',
    'Chăm sóc bàn chân để tránh loét.',
    every(1, 'ngày', 'Rửa và lau khô kẽ ngón chân'),
    every(1, 'tuần', 'Cắt móng chân, không cắt sát khóe'),
  ],
  [8, '08:50', 'Không bỏ bữa khi đã uống thuốc gliclazide.'],
  [8, '10:15', 'Giảm nửa phần cơm trắng, thay bằng rau luộc và cá.'],
  [7, '07:55', 'Hạn chế nước ngọt, trái cây sấy và sữa đặc.'],
  [7, '15:20', 'Vận động đều, vừa sức.', every(1, 'ngày', 'Đi bộ 30 phút sau bữa tối')],
  [6, '09:40', 'Ngủ trước 23 giờ; thiếu ngủ làm đường huyết khó ổn định.'],
  [6, '11:00', 'Không tự ý dùng thuốc nam kèm thuốc hạ đường huyết.'],
  [
    5,
    '08:30',
    'Theo dõi cân nặng, mục tiêu giảm 3 kg trong ba tháng.',
    every(1, 'tuần', 'Cân vào sáng thứ Hai'),
  ],
  [5, '13:45', 'Khám mắt vì đã mắc bệnh trên 5 năm.', every(12, 'tháng', 'Soi đáy mắt')],
  [4, '08:05', 'Uống đủ 1,5 đến 2 lít nước mỗi ngày.'],
  [4, '10:30', 'Báo ngay cho bác sĩ nếu nôn, sốt hoặc không ăn được quá một ngày.'],
  [4, '17:10', 'Gói theo vài viên kẹo khi ra khỏi nhà.'],
  [3, '09:20', 'Kiểm tra huyết áp tại nhà.', every(2, 'ngày', 'Đo sau khi ngồi nghỉ 5 phút')],
  [3, '14:00', 'Kết quả xét nghiệm tốt hơn tháng trước, tiếp tục thuốc như cũ.'],
  [2, '08:45', 'Tiêm vắc-xin cúm trước mùa mưa.'],
  [2, '15:35', 'Bớt muối: không chấm thêm nước mắm trong bữa ăn.'],
  [1, '09:10', 'Đổi giờ uống gliclazide sang trước bữa sáng 15 phút.'],
  [1, '16:20', 'Ghi lại bữa ăn trong những ngày đường huyết trên 10 mmol/L.'],
  [
    1,
    '17:00',
    'Kiểm soát đường huyết trong ba tháng tới',
    every(1, 'ngày', 'Đo đường huyết lúc đói và ghi vào sổ'),
    every(3, 'tuần', 'Gửi kết quả đo cho bác sĩ'),
    every(2, 'tháng', 'Xét nghiệm HbA1c'),
  ],
];

for (const [daysAgo, time, content, ...todos] of rows)
  advice.add({ planId: diabetesPlan.id, content, todos, createdAt: at(-daysAgo, time) });
