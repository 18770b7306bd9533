import { addLargeChannel } from './largeChannelSamples.ts';
import {
  budget,
  court,
  ecg,
  echo,
  glucose,
  heartSound,
  lungs,
  minutes,
  protocol,
  referral,
  scans,
  xray,
} from './mediaSamples.ts';
import { direct, group } from './talk.ts';

/** The chats of doctor@ with her colleagues, the newest first */

group('noi-tiet', 'Khoa Nội tiết', ['lan', 'anh', 'vy', 'ngoc', 'ha', 'uyen'], {
  ended: 0.3,
  unread: 3,
  lines: [
    ['system', 'Phạm Thị Ngọc Lan đã thêm Âu Tường Vy vào nhóm', { after: 0 }],
    [
      'lan',
      'Chào mừng Vy về khoa! Tuần đầu em theo chị Minh Anh đi buồng nhé.',
      { reactions: { vy: 'love', anh: 'like' } },
    ],
    ['vy', 'Dạ em cảm ơn chị Lan. Em xin phép làm phiền chị Minh Anh ạ 😊', { after: 12 }],
    [
      'anh',
      'Sáng mai 7h15 gặp ở phòng 402 em nhé, mang theo bảng đường huyết của buồng.',
      { after: 9 },
    ],
    [
      'lan',
      'Nhắc cả khoa: từ thứ Hai, bệnh nhân dùng bơm insulin phải có phiếu theo dõi 4 giờ/lần, kể cả ban đêm.',
      { after: 900, isPinned: true, reactions: { anh: 'like', ngoc: 'like', uyen: 'like' } },
    ],
    [
      'ngoc',
      'Em đã cập nhật thực đơn 1.600 kcal cho buồng 402 và 405. Bếp sẽ áp dụng từ bữa trưa.',
      { after: 95, reactions: { lan: 'like' } },
    ],
    [
      'uyen',
      'Bà cụ giường 7 chán ăn 2 hôm nay, đường huyết sáng 3,9. Em giảm liều nền còn 10 đơn vị được không chị?',
      {
        after: 140,
        replies: [
          ['anh', 'Được em, và bỏ luôn gliclazide. Thử lại lúc 22h và 3h sáng.'],
          ['uyen', 'Vâng, em ghi y lệnh rồi ạ.'],
          ['lan', 'Nhớ hỏi xem cụ có đau răng không, lần trước cũng chán ăn vì thế.'],
        ],
      },
    ],
    [
      'vy',
      'Chị ơi, bệnh nhân mới giường 3 có HbA1c 11,2%, ceton máu 1,8. Em làm lại khí máu chưa ạ?',
      { after: 50 },
    ],
    ['anh', 'Làm ngay em, truyền dịch trước, đừng chờ kết quả.', { after: 2 }],
    [
      'vy',
      'Khí máu: pH 7,34, HCO3 18. Em báo cáo lại sau 2 giờ.',
      { after: 26, reactions: { anh: 'like' } },
    ],
    [
      'lan',
      '@Nguyễn Minh Anh chiều nay em đi họp dược thay chị được không? Chị kẹt hội chẩn liên viện.',
      { after: 35, mentions: ['anh'] },
    ],
    [
      'ha',
      'Danh sách bệnh nhân ra viện ngày mai: giường 2, 5, 11. Nhờ các bác sĩ ký giấy trước 16h ạ.',
      { after: 7 },
    ],
    [
      'ngoc',
      'Giường 11 cần tờ hướng dẫn ăn cho người nhà, em để ở bàn hành chính nhé.',
      { after: 5 },
    ],
  ],
});

direct('lan', 'anh', {
  ended: 1.1,
  unread: 1,
  lines: [
    ['lan', 'Em đọc bản thảo phác đồ chưa?', { after: 0 }],
    [
      'anh',
      'Em đọc rồi chị. Phần chỉnh liều theo eGFR em thấy nên thêm bảng, bác sĩ trực đêm tra cho nhanh.',
      { after: 18 },
    ],
    [
      'lan',
      'Hay đấy. Em làm bảng giúp chị, mai chị trình Ban Giám đốc.',
      { after: 3, reactions: { anh: 'like' } },
    ],
    [
      'anh',
      'Em gửi chị biểu đồ của bệnh nhân thử nghiệm, sau 11 ngày theo phác đồ mới.',
      { after: 220, files: [glucose] },
    ],
    [
      'lan',
      'Đẹp quá! Cho chị xin cả số đơn vị insulin mỗi ngày nữa.',
      { after: 11, quotes: 1, reactions: { anh: 'love' } },
    ],
    ['anh', 'Tổng liều giảm từ 38 còn 26 đơn vị/ngày, không lần nào dưới 4 mmol/L.', { after: 6 }],
    ['lan', 'Tuyệt. Chiều nay em qua phòng chị 10 phút nhé, mình chốt luôn.', { after: 64 }],
  ],
});

group(
  'hoi-chan-ban-chan',
  'Hội chẩn bàn chân ĐTĐ',
  ['anh', 'hung', 'long', 'nhung', 'khanh', 'huong'],
  {
    ended: 2.4,
    unread: 2,
    lines: [
      [
        'anh',
        'Em mở nhóm này cho ca bà T., 67 tuổi, loét bàn chân phải chuyển từ tỉnh lên. Giấy chuyển viện đây ạ.',
        { after: 0, files: [referral] },
      ],
      ['hung', 'Vết loét sâu đến đâu em? Thăm dò có chạm xương không?', { after: 14 }],
      ['anh', 'Chạm xương ở ngón 2 anh ạ. Mạch mu chân bắt yếu, ABI 0,7.', { after: 5 }],
      [
        'khanh',
        'MRI: viêm xương đốt gần ngón 2, chưa lan sang xương bàn. Không có ổ áp-xe.',
        { after: 130, reactions: { anh: 'like', hung: 'like' } },
      ],
      [
        'nhung',
        'Cấy mủ ra tụ cầu vàng nhạy oxacillin. Em đề nghị đổi từ meropenem xuống, dùng 6 tuần.',
        { after: 45, reactions: { anh: 'like' } },
      ],
      [
        'long',
        'Về cơ học, bệnh nhân phải giảm tải hoàn toàn bàn chân trước. Bên anh đặt nẹp chiều nay.',
        { after: 20 },
      ],
      [
        'hung',
        'Vậy tạm hoãn cắt cụt. Theo dõi 72 giờ, nếu CRP không giảm một nửa thì mổ.',
        { after: 12, isPinned: true, reactions: { anh: 'like', long: 'like', nhung: 'like' } },
      ],
      ['anh', 'Em cảm ơn các anh chị. Em giải thích với gia đình rồi, họ đồng ý.', { after: 30 }],
      ['nhung', 'CRP sáng nay 84, hôm qua 131. Đang đi đúng hướng 👏', { after: 1300 }],
      ['huong', 'Da quanh vết loét bớt viêm, em thay băng hydrocolloid cách ngày.', { after: 9 }],
    ],
  },
);

direct('anh', 'duc', {
  ended: 3.2,
  lines: [
    [
      'anh',
      'Anh Đức ơi, bệnh nhân phòng 405 có QTc 510 ms sau khi dùng levofloxacin. Anh xem giúp em với.',
      { after: 0 },
    ],
    ['duc', 'Ngừng ngay, bù kali lên trên 4,5 và magie. Đo lại điện tim sau 6 giờ.', { after: 6 }],
    ['anh', 'Vâng anh. Kali hiện 3,4.', { after: 3 }],
    [
      'duc',
      'Bù đường tĩnh mạch, theo dõi monitor. Tối anh ghé qua.',
      { after: 2, reactions: { anh: 'like' } },
    ],
    ['anh', 'QTc còn 465 rồi anh. Cảm ơn anh nhiều!', { after: 390, reactions: { duc: 'like' } }],
  ],
});

group(
  'truc-dem',
  'Trực đêm tuần này',
  ['son', 'anh', 'duc', 'quynh', 'truc', 'mai', 'vinh', 'bao'],
  {
    ended: 5.5,
    unread: 4,
    lines: [
      [
        'son',
        'Lịch trực: T2 Quỳnh – Vinh, T3 Minh Anh – Trúc, T4 Mai – Bảo, T5 Đức – Quỳnh, T6 Vinh – Mai.',
        { after: 0, isPinned: true, reactions: { anh: 'like', mai: 'like', vinh: 'like' } },
      ],
      ['mai', 'Anh Sơn cho em đổi T4 với ai được không ạ? Con em họp phụ huynh.', { after: 40 }],
      [
        'anh',
        'Em đổi cho, em trực T4, chị lấy T3 nhé.',
        { after: 8, reactions: { mai: 'love', son: 'like' } },
      ],
      ['son', 'OK, anh sửa trên bảng rồi.', { after: 15 }],
      ['quynh', 'Đêm qua 3 ca suy hô hấp, 1 ca thở máy. ICU còn đúng 1 giường.', { after: 1200 }],
      ['truc', 'Phòng mổ 2 hỏng máy hút, đã báo kỹ thuật. Tạm dùng phòng 3.', { after: 22 }],
      ['bao', 'Bác sĩ nào có số của kỹ thuật trực không ạ?', { after: 30 }],
      [
        'vinh',
        'Máy lẻ 115, gọi sau 20h thì bấm thêm phím 2.',
        { after: 4, reactions: { bao: 'like' } },
      ],
    ],
  },
);

direct('khanh', 'anh', {
  ended: 7,
  lines: [
    ['anh', 'Anh Khánh đọc giúp em phim này với, bệnh nhân ho kéo dài 3 tuần.', { after: 0 }],
    ['khanh', 'Anh vừa xem.', { after: 25, files: [xray] }],
    ['khanh', 'Không thấy đông đặc. Bóng tim hơi to, em cho siêu âm tim kiểm tra.', { after: 1 }],
    ['anh', 'Dạ, em gửi chỉ định luôn. Cảm ơn anh!', { after: 5, reactions: { khanh: 'like' } }],
  ],
});

group('thai-ky', 'Đái tháo đường thai kỳ', ['yen', 'anh', 'ngoc', 'diem'], {
  ended: 22,
  lines: [
    [
      'yen',
      'Tuần này có 4 thai phụ dương tính nghiệm pháp 75 g. Em xin lịch khám chung thứ Năm.',
      { after: 0 },
    ],
    ['anh', 'Thứ Năm 14h chị trống. Ngọc rảnh không em?', { after: 33 }],
    [
      'ngoc',
      'Em rảnh ạ, em chuẩn bị sẵn mô hình khẩu phần.',
      { after: 6, reactions: { yen: 'love' } },
    ],
    [
      'diem',
      'Bên Ruxa cũng có 2 ca muốn tham gia từ xa, mình mở phòng họp trực tuyến được không?',
      { after: 58 },
    ],
    ['yen', 'Được chứ, em tạo phòng rồi gửi vào đây.', { after: 4, reactions: { diem: 'like' } }],
  ],
});

direct('anh', 'huy', {
  ended: 26,
  lines: [
    [
      'huy',
      'Chào chị Minh Anh, em Huy bên Ruxa Care. Em có bệnh nhân gai đen vùng cổ, nghi đề kháng insulin.',
      { after: 0 },
    ],
    [
      'anh',
      'Chào Huy. Em cho làm đường huyết đói, HbA1c và lipid trước nhé, rồi đặt lịch khám từ xa với chị.',
      { after: 47 },
    ],
    ['huy', 'Vâng chị, em hẹn bệnh nhân sáng thứ Tư ạ.', { after: 9, reactions: { anh: 'like' } }],
  ],
});

group('cau-long', 'Cầu lông thứ Năm 🏸', ['vinh', 'anh', 'thang', 'trang', 'kien', 'linh'], {
  ended: 30,
  lines: [
    [
      'vinh',
      'Sân đã đặt 18h30, ai đi điểm danh!',
      {
        after: 0,
        files: [court],
        reactions: { anh: 'like', trang: 'like', kien: 'like', linh: 'love' },
      },
    ],
    ['trang', 'Có em!', { after: 5 }],
    ['kien', 'Em đi nhưng đến muộn 15 phút, vướng buồng bệnh.', { after: 21 }],
    [
      'thang',
      'Nhớ khởi động kỹ, tuần trước hai người trẹo cổ chân 😅',
      { after: 11, reactions: { vinh: 'haha', anh: 'haha', trang: 'haha' } },
    ],
    ['anh', 'Lần này em mang theo cả băng thun 🤣', { after: 3, reactions: { thang: 'haha' } }],
  ],
});

direct('thao', 'anh', {
  ended: 49,
  lines: [
    [
      'thao',
      'Chị ơi, bệnh nhân bệnh thần kinh ngoại biên dùng pregabalin 150 mg vẫn đau về đêm.',
      { after: 0 },
    ],
    ['anh', 'Thận thế nào em? eGFR trên 60 thì tăng 300 mg chia 2 lần.', { after: 16 }],
    [
      'thao',
      'eGFR 72 ạ. Em tăng liều và hẹn tái khám sau 2 tuần.',
      { after: 4, reactions: { anh: 'like' } },
    ],
  ],
});

direct('son', 'anh', {
  ended: 74,
  lines: [
    [
      'son',
      'Ca toan ceton chuyển sang em lúc 15h nhé, ổn định rồi: pH 7,38, kali 4,2.',
      { after: 0 },
    ],
    ['anh', 'Em nhận ạ. Giường 3 phòng 402. Anh cho em xin tổng dịch đã truyền.', { after: 5 }],
    ['son', '4,5 lít trong 14 giờ. Insulin đang 2 đơn vị/giờ.', { after: 2 }],
  ],
});

group('hinh-anh', 'Hội chẩn hình ảnh', ['khanh', 'anh', 'duc', 'son', 'hung'], {
  ended: 90,
  lines: [
    ['khanh', 'Phim của ca ho kéo dài đây ạ.', { after: 0, files: [xray] }],
    ['duc', 'Trước và sau điều trị 10 ngày:', { after: 30, files: lungs }],
    [
      'anh',
      'Điện tim lúc nhập viện, kèm giấy chuyển viện và đường huyết.',
      { after: 12, files: [ecg, referral, glucose] },
    ],
    ['duc', 'Tiếng tim ở mỏm, mọi người nghe thử.', { after: 45, files: [heartSound] }],
    ['duc', 'Siêu âm tại giường: co bóp tốt, không có dịch màng tim.', { after: 3, files: [echo] }],
    ['khanh', 'Bộ MRI bàn chân, 6 lát cắt.', { after: 200, files: scans }],
    [
      'son',
      'Quy trình đọc phim mới, bảng trực và dự trù vật tư.',
      { after: 60, files: [protocol, minutes, budget] },
    ],
    ['anh', 'Em xem rồi ạ, cảm ơn anh Khánh.', { after: 15 }],
  ],
});

/** Of a circle */
export const heart = group(
  'tim-mach-phia-nam',
  'Tim mạch phía Nam',
  ['thao', 'anh', 'hung', 'mai', 'khanh', 'quynh', 'tuan'],
  {
    ended: 95,
    lines: [
      ['thao', 'Chào cả nhà, từ nay nhóm mình trao đổi ở đây nhé.', { after: 0 }],
      ['quynh', 'Có ai dùng phác đồ kháng đông mới cho rung nhĩ kèm suy thận chưa?', { after: 70 }],
      [
        'tuan',
        'Em giảm liều khi độ thanh thải dưới 30, đến nay chưa ca nào chảy máu.',
        { after: 25, reactions: { quynh: 'like', anh: 'like' } },
      ],
      ['anh', 'Em gửi bảng chỉnh liều vào mục Tài nguyên của Circle rồi ạ.', { after: 14 }],
    ],
  },
);

const notices = group(
  'ban-giam-doc',
  'Thông báo Ban Giám đốc',
  ['duc', 'anh', 'lan', 'son', 'hung', 'khanh'],
  {
    ended: 100,
    lines: [
      [
        'duc',
        'Từ ngày 1 tháng sau, toàn viện chuyển sang bệnh án điện tử. Mỗi khoa cử hai người đi tập huấn.',
        { after: 0, isPinned: true, reactions: { lan: 'like', son: 'like', hung: 'like' } },
      ],
      [
        'duc',
        'Lịch tập huấn: khối Nội sáng thứ Ba, khối Ngoại sáng thứ Tư, tại hội trường tầng 5.',
        { after: 300 },
      ],
    ],
  },
);
notices.frozen = true;

addLargeChannel();
