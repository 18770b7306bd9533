/** What colleagues ask in the circle for endocrinology, by label, and what they answer there. */
export const subjects: Record<
  string,
  { questions: [title: string, text?: string][]; answers: string[] }
> = {
  'Đái tháo đường típ 2': {
    questions: [
      [
        'Khởi trị metformin khi eGFR 38?',
        'Bệnh nhân 67 tuổi, HbA1c 8,1 %.\nCác anh chị bắt đầu với liều nào?',
      ],
      ['HbA1c tăng dù đường huyết lúc đói đạt mục tiêu'],
      ['Có nên ngưng sulfonylurea khi thêm insulin nền?'],
      [
        'SGLT2i ở bệnh nhân hay nhiễm trùng tiểu',
        'Đã hai lần nhiễm trùng tiểu trong sáu tháng. Lợi ích tim mạch rõ nhưng người bệnh ngại.',
      ],
      ['Mục tiêu HbA1c cho người trên 80 tuổi sống một mình'],
      ['Chuyển từ insulin trộn sang nền – nhanh', 'Liều hiện tại 30 đơn vị sáng, 18 đơn vị chiều.'],
      ['Đường huyết sau ăn tối luôn trên 14 mmol/L'],
      ['Phối hợp GLP-1 RA và insulin: giảm liều thế nào?'],
    ],
    answers: [
      'Tôi thường bắt đầu liều thấp, hẹn lại sau hai tuần rồi mới tăng.',
      'Cần xem lại nhật ký ăn uống trước khi đổi thuốc.',
      'Khoa tôi đo đường huyết bảy thời điểm trong hai ngày, thấy ra vấn đề rất nhanh.',
    ],
  },
  'Đái tháo đường típ 1': {
    questions: [
      [
        'Hạ đường huyết về đêm ở sinh viên nội trú',
        'Thường vào khoảng 3 giờ sáng sau buổi tập bóng.',
      ],
      ['Tập thể thao và giảm liều insulin nhanh'],
      ['Kháng thể GAD dương tính ở người 45 tuổi, BMI 27'],
      ['Máy đo liên tục báo thấp nhưng đo đầu ngón tay bình thường'],
      ['Hướng dẫn ngày ốm cho gia đình: các khoa đang dùng tờ nào?'],
    ],
    answers: [
      'Giảm 20 % liều nền vào ngày tập, thêm bữa phụ trước khi ngủ.',
      'Nên hỏi thêm tư thế ngủ: nằm đè lên cảm biến cũng cho số thấp.',
      'Chúng tôi có tờ hướng dẫn một trang, để tôi đưa vào mục tài liệu của Circle.',
    ],
  },
  'Tuyến giáp': {
    questions: [
      ['Nhân giáp TIRADS 4, 9 mm: chọc hút hay theo dõi?'],
      ['TSH 6,8 ở phụ nữ chuẩn bị mang thai', 'FT4 bình thường, anti-TPO dương tính.'],
      ['Basedow tái phát sau 18 tháng thuốc kháng giáp'],
      ['Mất bạch cầu hạt do thiamazole: theo dõi thế nào?', 'Bạch cầu hạt 0,9 G/L, sốt 38,5 °C.'],
      ['Uống levothyroxine buổi tối có được không?'],
      ['Viêm giáp bán cấp: khi nào cần corticoid?'],
      ['Cường giáp dưới lâm sàng ở người rung nhĩ'],
    ],
    answers: [
      'Theo dõi siêu âm sau sáu tháng là hợp lý nếu không có hạch nghi ngờ.',
      'Tôi bổ sung levothyroxine 25 µg và thử lại TSH sau bốn tuần.',
      'Ngưng thuốc ngay và cho nhập viện, đừng chờ kết quả lần hai.',
    ],
  },
  'Tuyến thượng thận': {
    questions: [
      [
        'U thượng thận phát hiện tình cờ 22 mm',
        'Đậm độ 6 HU, huyết áp 150/90 mmHg. Cần xét nghiệm gì trước tiên?',
      ],
      ['Ngưng corticoid sau ba năm tự dùng thuốc nam'],
      ['Tỷ số aldosterone/renin khi đang dùng lợi tiểu'],
      ['Liều hydrocortisone quanh phẫu thuật răng'],
      ['Cushing do thuốc: bao lâu thì trục hồi phục?'],
    ],
    answers: [
      'Nghiệm pháp ức chế dexamethasone 1 mg và metanephrine huyết tương trước.',
      'Giảm liều rất chậm, đo cortisol 8 giờ sáng mỗi tháng.',
      'Dặn người bệnh mang theo thẻ suy thượng thận khi đi xa.',
    ],
  },
  'Tuyến yên': {
    questions: [
      ['Prolactin 78 ng/mL, MRI bình thường'],
      ['Đái tháo nhạt sau mổ u tuyến yên ngày thứ ba'],
      ['Theo dõi IGF-1 sau phẫu thuật to đầu chi'],
      ['Thiếu hụt GH ở người lớn: có nên điều trị?'],
    ],
    answers: [
      'Hỏi kỹ thuốc chống nôn và thuốc dạ dày đang dùng.',
      'Cân dịch vào ra mỗi sáu giờ và thử natri hai lần mỗi ngày.',
    ],
  },
  'Béo phì': {
    questions: [
      ['Giảm cân trước thay khớp gối: mục tiêu bao nhiêu?'],
      ['Buồn nôn kéo dài khi tăng liều semaglutide', 'Đã giữ liều 0,5 mg được sáu tuần.'],
      ['Thiếu vi chất sau phẫu thuật thu nhỏ dạ dày'],
      ['Trẻ 13 tuổi, BMI 31: bắt đầu từ đâu?'],
    ],
    answers: [
      'Chia nhỏ bữa ăn, ăn chậm; phần lớn hết buồn nôn sau một tháng.',
      'Phối hợp với khoa dinh dưỡng từ buổi khám đầu tiên.',
    ],
  },
  'Loãng xương': {
    questions: [
      ['Nghỉ thuốc bisphosphonate sau năm năm?'],
      ['T-score −2,4 và đã gãy đốt sống', 'Chưa từng điều trị. Có cần chờ đo lại không?'],
      ['Tiêm denosumab trễ hai tháng'],
      ['Vitamin D 14 ng/mL: liều nạp các khoa đang dùng'],
    ],
    answers: [
      'Đã gãy đốt sống thì điều trị ngay, không cần chờ T-score.',
      'Đừng để trễ denosumab: nguy cơ gãy nhiều đốt sống tăng nhanh.',
    ],
  },
  'Thai kỳ': {
    questions: [
      ['Đái tháo đường thai kỳ tuần 32, đường đói 5,6'],
      ['Metformin trong ba tháng đầu: giữ hay đổi insulin?'],
      ['Cường giáp thai nghén hay Basedow?', 'Thai 10 tuần, TSH 0,01; không bướu, không lồi mắt.'],
      ['Sau sinh bao lâu thì làm lại nghiệm pháp dung nạp?'],
    ],
    answers: [
      'Sáu đến mười hai tuần sau sinh, và nhắc lại mỗi năm.',
      'Thử TRAb, nếu âm tính thì chỉ theo dõi.',
    ],
  },
  'Bàn chân': {
    questions: [
      ['Loét gót chân sáu tuần không lành', 'ABI 0,6. Đã cắt lọc hai lần.'],
      ['Giày giảm áp lực: đặt ở đâu tại TP. Hồ Chí Minh?'],
      ['Charcot cấp hay viêm mô tế bào?'],
    ],
    answers: [
      'ABI 0,6 thì nên hội chẩn mạch máu trước khi cắt lọc tiếp.',
      'Bó bột tiếp xúc toàn phần vẫn là cách hiệu quả nhất.',
    ],
  },
  'Hành chính': {
    questions: [
      ['Bảo hiểm có thanh toán máy đo đường huyết liên tục?'],
      ['Mẫu thư chuyển tuyến cho bệnh nhân insulin'],
      ['Lịch học tín chỉ nội tiết quý tới'],
    ],
    answers: ['Hiện chưa, người bệnh tự chi trả.', 'Tôi gửi mẫu trong mục tài liệu.'],
  },
};

/** Labels that no post has */
export const unusedTags = ['Ca lâm sàng hiếm', 'Nội tiết nhi'];

/** Where patients read along */
export const openQuestions: [title: string, text?: string][] = [
  [
    'Đi bộ sau bữa ăn bao lâu thì tốt?',
    'Nhiều người bệnh hỏi tôi câu này. Các bác sĩ khuyên thế nào?',
  ],
  ['Thực đơn bảy ngày cho người mới mắc đái tháo đường'],
  ['Ăn trái cây vào lúc nào trong ngày?'],
  [
    'Bảo quản insulin khi mất điện',
    'Để nơi mát, tránh nắng; bút đang dùng giữ được bốn tuần ở nhiệt độ phòng.',
  ],
  ['Đo đường huyết trước hay sau khi tập?'],
  ['Gạo lứt có thật sự tốt hơn gạo trắng?'],
  ['Đi du lịch xa: chuẩn bị thuốc ra sao?'],
  ['Ngâm chân nước ấm có an toàn không?'],
  ['Uống cà phê sữa mỗi sáng'],
  ['Khi nào cần đi khám mắt?'],
  ['Tê bàn chân về đêm'],
  ['Người thân nên làm gì khi hạ đường huyết?'],
];

/** In every other circle, each with the circle's name behind it */
export const introductions = [
  'Giới thiệu thành viên mới',
  'Đề xuất chủ đề cho buổi sinh hoạt tháng tới',
];
