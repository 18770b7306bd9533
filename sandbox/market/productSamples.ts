/*
 * Lists the goods of the market as data: seven shelves, each with the words its products share and
 * a compact row for each product. A row gives what is particular to the product, and the shelf
 * gives the shape, dosage form, indication and notes that hold for the rest. Exceptions have two
 * places: another shape is the last element of the row itself, while other texts stand in
 * productFactSamples.ts under the product's name. Whoever adds or moves a row must therefore check
 * that the words of the shelf are true for it.
 */
import type { Shape } from './packaging.ts';

/**
 * Prices in thousands of đồng, for what the specifications begin with. A product may look different
 * from the others on its shelf.
 */
export type Row = [
  name: string,
  specifications: string,
  price: number,
  brand: string,
  ingredient: string,
  shape?: Shape,
];

/**
 * The fields above `rows` describe the whole shelf, so a change to one reaches each product that
 * has no exception. `Facts` in productFactSamples.ts picks `dosage_form`, `indication` and `notes`
 * from this type, and these three are therefore the texts that a single product can replace there.
 * The name of the shelf cannot be replaced in that way.
 */
export type Shelf = {
  /**
   * The heading of the shelf, not a key for `productFacts`: that record goes by the names in the
   * rows. Renaming a shelf leaves those entries valid, while renaming a product does not.
   */
  name: string;
  /**
   * The shape for rows that have no sixth element. On the shelf of needles and syringes it fits
   * five of the twelve rows, and the other seven name a box or a pouch. The choice also decides
   * whether the picture bears a name: `packetOf` writes no label on a syringe, meter or
   * thermometer.
   */
  shape: Shape;
  /**
   * Has to suit each row without a form of its own. Two shelves say 'Viên nén', so a capsule,
   * powder, syrup or cream placed there needs an entry in `productFacts`, or it would be described
   * as a tablet.
   */
  dosage_form: string;
  /**
   * Written broadly enough for the whole shelf. On the dressings shelf it speaks of covering
   * wounds, which is why the alcohol and the hand gel bring their own. 'Paracetamol 250 mg dạng
   * gói' replaces the form alone, so this text is the only indication given for it.
   */
  indication: string;
  /**
   * Warnings for the whole shelf, and for many products the only ones. None of the twelve products
   * on the first shelf has an entry in `productFacts`, so allergy and single use are mentioned for
   * them here alone. An entry that brings its own notes has to repeat what still holds: the
   * lancets, for example, say again that they are for one use and go into the safety box.
   */
  notes: string;
  /**
   * Elements go by position, and four of the first five are strings, so the compiler does not
   * notice a brand and an ingredient that have changed places. The price counts in thousands and
   * for the whole pack: 118 beside 'Hộp 100 chiếc' means 118,000 đồng for the box of a hundred,
   * not for one glove. The ingredient must be given even where a device has none, because the
   * optional shape has to stay sixth. Names should be unique over all shelves, since
   * `productFacts` knows a product by its name alone.
   */
  rows: Row[];
};

/** What an ordinary practice orders, shelf by shelf; `samples.ts` adds what is sold out. */
export const shelves: Shelf[] = [
  {
    name: 'Găng tay, khẩu trang',
    shape: 'box',
    dosage_form: 'Vật tư tiêu hao',
    indication: 'Bảo vệ nhân viên y tế và người bệnh khi khám, làm thủ thuật.',
    notes: 'Không dùng khi dị ứng với vật liệu của sản phẩm. Chỉ dùng một lần.',
    rows: [
      ['Găng tay nitrile không bột cỡ S', 'Hộp 100 chiếc', 118, 'Anlavi', 'Cao su nitrile'],
      ['Găng tay nitrile không bột cỡ M', 'Hộp 100 chiếc', 118, 'Anlavi', 'Cao su nitrile'],
      ['Găng tay nitrile không bột cỡ L', 'Hộp 100 chiếc', 118, 'Anlavi', 'Cao su nitrile'],
      ['Găng tay latex có bột cỡ M', 'Hộp 100 chiếc', 82, 'Anlavi', 'Cao su tự nhiên'],
      ['Găng phẫu thuật tiệt trùng số 7', 'Hộp 50 đôi', 265, 'Vigarda', 'Cao su tự nhiên'],
      ['Găng phẫu thuật tiệt trùng số 7.5', 'Hộp 50 đôi', 265, 'Vigarda', 'Cao su tự nhiên'],
      ['Khẩu trang N95 không van', 'Hộp 20 chiếc', 240, 'Vigarda', 'Vải không dệt'],
      ['Khẩu trang y tế trẻ em', 'Hộp 50 chiếc', 38, 'Vigarda', 'Vải không dệt'],
      ['Mũ trùm đầu phẫu thuật', 'Túi 100 chiếc', 55, 'Vigarda', 'Vải không dệt', 'pouch'],
      ['Áo choàng cách ly', 'Gói 10 chiếc', 150, 'Vigarda', 'Vải không dệt', 'pouch'],
      ['Tấm che mặt chống giọt bắn', 'Gói 10 chiếc', 95, 'Anlavi', 'Nhựa PET', 'pouch'],
      ['Bao giày y tế', 'Túi 100 chiếc', 48, 'Anlavi', 'Vải không dệt', 'pouch'],
    ],
  },
  {
    name: 'Băng gạc, sát khuẩn',
    shape: 'pouch',
    dosage_form: 'Vật tư chăm sóc vết thương',
    indication: 'Che phủ và bảo vệ vết thương, vết mổ.',
    notes: 'Không dùng trên vết thương nhiễm trùng sâu khi chưa có chỉ định của bác sĩ.',
    rows: [
      ['Gạc tiệt trùng 10 × 10 cm', 'Gói 10 miếng', 9, 'Tamikha', 'Sợi bông'],
      ['Gạc tiệt trùng 5 × 6,5 cm', 'Gói 10 miếng', 6, 'Tamikha', 'Sợi bông'],
      ['Băng cuộn 7 cm × 2 m', 'Gói 10 cuộn', 18, 'Tamikha', 'Sợi bông'],
      ['Băng thun 3 móc 10 cm', 'Hộp 1 cuộn', 24, 'Tamikha', 'Cotton, cao su', 'box'],
      ['Băng keo lụa 2,5 cm × 5 m', 'Hộp 12 cuộn', 132, 'Tamikha', 'Vải lụa, keo', 'box'],
      ['Băng cá nhân trong suốt', 'Hộp 102 miếng', 45, 'Tamikha', 'Màng PE', 'box'],
      ['Miếng dán vết mổ 9 × 15 cm', 'Hộp 50 miếng', 310, 'Vigarda', 'Màng PU', 'box'],
      ['Gạc hydrocolloid 10 × 10 cm', 'Hộp 10 miếng', 420, 'Vigarda', 'CMC natri', 'box'],
      ['Cồn 70° 500 ml', 'Chai 500 ml', 28, 'Dorava', 'Ethanol 70%', 'bottle'],
      ['Dung dịch povidon iod 10%', 'Chai 90 ml', 35, 'Dorava', 'Povidon iod', 'bottle'],
      ['Oxy già 3%', 'Chai 60 ml', 6, 'Dorava', 'Hydrogen peroxid', 'bottle'],
      ['Gel rửa tay khô 500 ml', 'Chai 500 ml', 72, 'Dorava', 'Ethanol 75%', 'bottle'],
      ['Nước muối sinh lý 0,9%', 'Chai 500 ml', 9, 'Dorava', 'Natri clorid', 'bottle'],
      ['Khăn lau sát khuẩn bề mặt', 'Hộp 160 tờ', 165, 'Dorava', 'Muối amoni bậc 4', 'jar'],
    ],
  },
  {
    name: 'Que thử, xét nghiệm',
    shape: 'box',
    dosage_form: 'Sinh phẩm chẩn đoán',
    indication: 'Xét nghiệm nhanh tại phòng khám hoặc tại nhà.',
    notes: 'Không dùng khi bao bì hở. Kết quả cần được bác sĩ đối chiếu với lâm sàng.',
    rows: [
      ['Que thử đường huyết Lumeka', 'Hộp 50 que', 285, 'Lumeka', 'Glucose oxidase'],
      ['Que thử ceton máu', 'Hộp 10 que', 310, 'Lumeka', 'β-hydroxybutyrat dehydrogenase'],
      ['Que thử acid uric', 'Hộp 25 que', 260, 'Lumeka', 'Uricase'],
      ['Que thử nước tiểu 10 thông số', 'Lọ 100 que', 190, 'Lumeka', 'Giấy tẩm thuốc thử', 'jar'],
      ['Que thử thai', 'Hộp 25 que', 75, 'Lumeka', 'Kháng thể kháng hCG'],
      ['Test nhanh sốt xuất huyết NS1', 'Hộp 10 test', 520, 'Lumeka', 'Kháng thể kháng NS1'],
      ['Test nhanh viêm gan B (HBsAg)', 'Hộp 30 test', 330, 'Lumeka', 'Kháng thể kháng HBsAg'],
      ['Test nhanh H. pylori trong phân', 'Hộp 20 test', 680, 'Lumeka', 'Kháng thể đơn dòng'],
      ['Test nhanh COVID-19', 'Hộp 25 test', 450, 'Lumeka', 'Kháng thể kháng N'],
      ['Kim chích máu 28G', 'Hộp 100 chiếc', 42, 'Lumeka', 'Thép không gỉ'],
      ['Ống nghiệm EDTA 2 ml', 'Khay 100 ống', 95, 'Lumeka', 'EDTA K2'],
      ['Lọ đựng nước tiểu 50 ml', 'Túi 50 lọ', 60, 'Lumeka', 'Nhựa PP', 'pouch'],
    ],
  },
  {
    name: 'Kim, bơm tiêm, dịch truyền',
    shape: 'syringe',
    dosage_form: 'Vật tư tiêm truyền',
    indication: 'Tiêm, truyền và lấy máu theo chỉ định của bác sĩ.',
    notes: 'Chỉ dùng một lần. Bỏ vào hộp an toàn ngay sau khi dùng.',
    rows: [
      ['Bơm tiêm 1 ml kim 26G', 'Hộp 100 chiếc', 98, 'Khamila', 'Nhựa PP'],
      ['Bơm tiêm 3 ml kim 25G', 'Hộp 100 chiếc', 85, 'Khamila', 'Nhựa PP'],
      ['Bơm tiêm 5 ml kim 23G', 'Hộp 100 chiếc', 92, 'Khamila', 'Nhựa PP'],
      ['Bơm tiêm 10 ml kim 23G', 'Hộp 100 chiếc', 128, 'Khamila', 'Nhựa PP'],
      ['Bơm tiêm insulin 100 IU', 'Hộp 100 chiếc', 260, 'Khamila', 'Nhựa PP'],
      ['Kim bút tiêm insulin 4 mm', 'Hộp 100 chiếc', 245, 'Khamila', 'Thép không gỉ', 'box'],
      ['Kim luồn tĩnh mạch 22G', 'Hộp 50 chiếc', 340, 'Khamila', 'FEP, thép không gỉ', 'box'],
      ['Kim luồn tĩnh mạch 24G', 'Hộp 50 chiếc', 340, 'Khamila', 'FEP, thép không gỉ', 'box'],
      ['Bộ dây truyền dịch', 'Túi 25 bộ', 115, 'Khamila', 'Nhựa PVC y tế', 'pouch'],
      ['Kim bướm 23G', 'Hộp 50 chiếc', 78, 'Khamila', 'Thép không gỉ', 'box'],
      ['Nước cất pha tiêm 5 ml', 'Hộp 50 ống', 55, 'Dorava', 'Nước cất', 'box'],
      ['Hộp an toàn đựng vật sắc nhọn 5 lít', 'Cái', 22, 'Khamila', 'Giấy bìa cứng', 'box'],
    ],
  },
  {
    name: 'Vitamin, dinh dưỡng',
    shape: 'jar',
    dosage_form: 'Viên nén',
    indication: 'Bổ sung vitamin và khoáng chất khi khẩu phần ăn thiếu hụt.',
    notes: 'Không dùng khi mẫn cảm với thành phần. Hỏi bác sĩ khi mang thai hoặc có bệnh thận.',
    rows: [
      ['Vitamin D3 1000 IU', 'Lọ 90 viên', 145, 'Savimo', 'Cholecalciferol'],
      ['Vitamin B1 – B6 – B12', 'Hộp 10 vỉ × 10 viên', 95, 'Savimo', 'B1, B6, B12', 'blister'],
      ['Acid folic 5 mg', 'Lọ 100 viên', 38, 'Savimo', 'Acid folic'],
      ['Sắt fumarat – acid folic', 'Hộp 10 vỉ × 10 viên', 88, 'Savimo', 'Sắt fumarat', 'blister'],
      ['Calci carbonat – vitamin D3', 'Lọ 60 viên', 135, 'Savimo', 'Calci carbonat'],
      ['Kẽm gluconat 70 mg', 'Hộp 10 vỉ × 10 viên', 72, 'Savimo', 'Kẽm gluconat', 'blister'],
      ['Magnesi – vitamin B6', 'Hộp 5 vỉ × 10 viên', 65, 'Savimo', 'Magnesi lactat', 'blister'],
      ['Dầu cá omega-3 1000 mg', 'Lọ 100 viên', 285, 'Savimo', 'EPA, DHA'],
      ['Vitamin E 400 IU', 'Lọ 30 viên', 110, 'Savimo', 'Alpha tocopherol'],
      ['Men vi sinh người lớn', 'Hộp 20 gói', 125, 'Savimo', 'Lactobacillus', 'box'],
      ['Sữa cho người đái tháo đường', 'Lon 850 g', 645, 'Savimo', 'Isomaltulose, đạm sữa'],
      ['Oresol hương cam', 'Hộp 20 gói', 42, 'Dorava', 'Glucose, điện giải', 'box'],
    ],
  },
  {
    name: 'Thuốc không kê đơn',
    shape: 'blister',
    dosage_form: 'Viên nén',
    indication: 'Điều trị triệu chứng nhẹ trong thời gian ngắn.',
    notes: 'Không dùng khi mẫn cảm với thành phần. Đọc kỹ hướng dẫn sử dụng.',
    rows: [
      ['Paracetamol 500 mg', 'Hộp 10 vỉ × 10 viên', 45, 'Dorava', 'Paracetamol'],
      ['Paracetamol 250 mg dạng gói', 'Hộp 12 gói', 32, 'Dorava', 'Paracetamol', 'box'],
      ['Ibuprofen 400 mg', 'Hộp 10 vỉ × 10 viên', 78, 'Dorava', 'Ibuprofen'],
      ['Loratadin 10 mg', 'Hộp 3 vỉ × 10 viên', 36, 'Dorava', 'Loratadin'],
      ['Cetirizin 10 mg', 'Hộp 10 vỉ × 10 viên', 48, 'Dorava', 'Cetirizin'],
      ['Loperamid 2 mg', 'Hộp 10 vỉ × 10 viên', 52, 'Dorava', 'Loperamid'],
      ['Nhôm – magnesi hydroxyd', 'Hộp 20 gói', 68, 'Dorava', 'Nhôm, magnesi hydroxyd', 'box'],
      ['Siro ho thảo dược', 'Chai 100 ml', 46, 'Dorava', 'Cao lá thường xuân', 'bottle'],
      ['Kem hydrocortison 1%', 'Tuýp 15 g', 34, 'Dorava', 'Hydrocortison', 'tube'],
      ['Gel diclofenac 1%', 'Tuýp 20 g', 42, 'Dorava', 'Diclofenac', 'tube'],
      ['Thuốc mỡ tra mắt dưỡng ẩm', 'Tuýp 5 g', 58, 'Dorava', 'Carbomer', 'tube'],
      ['Xịt mũi nước biển', 'Chai 75 ml', 85, 'Dorava', 'Nước biển đẳng trương', 'bottle'],
      ['Than hoạt tính', 'Hộp 10 vỉ × 10 viên', 60, 'Dorava', 'Than hoạt'],
    ],
  },
  {
    name: 'Thiết bị theo dõi',
    shape: 'meter',
    dosage_form: 'Thiết bị y tế',
    indication: 'Theo dõi chỉ số sức khỏe tại phòng khám và tại nhà.',
    notes: 'Không tự điều chỉnh thuốc chỉ dựa vào kết quả đo tại nhà.',
    rows: [
      ['Máy đo huyết áp cổ tay', 'Hộp 1 máy', 690, 'Lumeka', ''],
      ['Máy đo đường huyết', 'Hộp 1 máy, 25 que', 560, 'Lumeka', ''],
      ['Máy đo SpO₂ kẹp ngón tay', 'Hộp 1 máy', 390, 'Lumeka', ''],
      ['Nhiệt kế điện tử', 'Hộp 1 chiếc', 85, 'Lumeka', '', 'thermometer'],
      ['Nhiệt kế hồng ngoại đo trán', 'Hộp 1 chiếc', 640, 'Lumeka', '', 'thermometer'],
      ['Máy xông khí dung', 'Hộp 1 máy', 890, 'Lumeka', ''],
      ['Ống nghe hai mặt', 'Hộp 1 chiếc', 480, 'Lumeka', '', 'box'],
      ['Máy đo điện tim cầm tay', 'Hộp 1 máy', 3900, 'Lumeka', ''],
      ['Cân sức khỏe điện tử', 'Hộp 1 chiếc', 450, 'Lumeka', ''],
      ['Pin AAA cho thiết bị y tế', 'Vỉ 4 viên', 48, 'Lumeka', '', 'blister'],
      ['Vòng bít huyết áp cỡ lớn', 'Túi 1 chiếc', 180, 'Lumeka', 'Nylon', 'pouch'],
      ['Máy đo chức năng hô hấp', 'Hộp 1 máy', 7800, 'Lumeka', ''],
    ],
  },
];
