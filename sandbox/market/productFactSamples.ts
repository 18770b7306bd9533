/*
 * Holds the dosage form, indication and notes of those products for which the words of their shelf
 * do not fit. The entries are keyed by product name, spelled exactly as in the first element of a
 * row in productSamples.ts, with the same accents, dashes, multiplication signs and decimal
 * commas. The keys are plain strings to the compiler, so a product renamed there and not here
 * loses its entry without an error. A name that has no entry gives undefined.
 */
import type { Shelf } from './productSamples.ts';

/**
 * Each field may be left out, and an entry states just what differs. 'Vitamin E 400 IU' changes
 * the dosage form alone, while 'Ống nghe hai mặt' changes the indication and notes and says
 * nothing of the form. The fields are picked from `Shelf`, so renaming one there shows up here as
 * a type error.
 */
type Facts = Partial<Pick<Shelf, 'dosage_form' | 'indication' | 'notes'>>;

/**
 * For the four liquids on the dressings shelf, whose own form describes wound care supplies. The
 * hand gel and the wet wipes on that shelf have forms of their own, written out in their entries.
 */
const SOLUTION = 'Dung dịch dùng ngoài';
/**
 * Shared by products of two shelves, the vitamins and the medicines without prescription. Both
 * shelves call their goods tablets, which would be wrong for a sachet or a tin of milk powder.
 */
const POWDER = 'Bột pha uống';
/**
 * For the lancets, the blood tubes and the urine jars. Their shelf describes diagnostic reagents,
 * while these only take or hold the sample.
 */
const SAMPLING = 'Vật tư lấy mẫu';
/**
 * For the batteries and the large cuff, which stand among the devices but are parts for them.
 */
const ACCESSORY = 'Phụ kiện';
/**
 * Replaces the tablet form of the vitamin shelf for fish oil and vitamin E. Loperamid has another
 * form, written out in its entry, so a change of this text does not reach it.
 */
const SOFT_CAPSULE = 'Viên nang mềm';

/** Facts of single products that differ from those of their shelf */
export const productFacts: Record<string, Facts> = {
  'Băng thun 3 móc 10 cm': {
    indication: 'Băng ép và cố định khớp khi bong gân.',
    notes: 'Không quấn quá chặt. Nới ra khi đầu chi tê, lạnh hoặc tím.',
  },
  'Băng keo lụa 2,5 cm × 5 m': {
    indication: 'Cố định băng gạc và dây truyền.',
    notes: 'Không dán trực tiếp lên vết thương.',
  },
  'Cồn 70° 500 ml': {
    dosage_form: SOLUTION,
    indication: 'Sát khuẩn da lành trước khi tiêm.',
    notes: 'Không dùng trên vết thương hở và niêm mạc. Dễ cháy.',
  },
  'Dung dịch povidon iod 10%': {
    dosage_form: SOLUTION,
    indication: 'Sát khuẩn da và vết thương nông.',
    notes: 'Không dùng cho trẻ sơ sinh, khi dị ứng với iod hoặc có bệnh tuyến giáp.',
  },
  'Oxy già 3%': {
    dosage_form: SOLUTION,
    indication: 'Rửa vết thương nhỏ trong lần xử trí đầu.',
    notes: 'Không dùng cho vết thương sâu hoặc kín. Không dùng nhiều lần.',
  },
  'Gel rửa tay khô 500 ml': {
    dosage_form: 'Gel dùng ngoài',
    indication: 'Sát khuẩn tay khi không có nước và xà phòng.',
    notes: 'Không dùng trên vết thương. Tránh tiếp xúc với mắt. Dễ cháy.',
  },
  'Nước muối sinh lý 0,9%': {
    dosage_form: SOLUTION,
    indication: 'Rửa vết thương, súc miệng.',
    notes: 'Không dùng để tiêm truyền.',
  },
  'Khăn lau sát khuẩn bề mặt': {
    dosage_form: 'Khăn tẩm dung dịch',
    indication: 'Làm sạch và khử khuẩn bề mặt, thiết bị y tế.',
    notes: 'Không dùng trên da, niêm mạc hoặc vết thương. Đeo găng khi lau.',
  },
  'Kim chích máu 28G': {
    dosage_form: SAMPLING,
    indication: 'Chích máu đầu ngón tay để xét nghiệm.',
    notes: 'Chỉ dùng một lần cho một người. Bỏ vào hộp an toàn ngay sau khi dùng.',
  },
  'Ống nghiệm EDTA 2 ml': {
    dosage_form: SAMPLING,
    indication: 'Đựng máu chống đông để xét nghiệm công thức máu.',
    notes: 'Đảo nhẹ ống ngay sau khi lấy máu. Chỉ dùng một lần.',
  },
  'Lọ đựng nước tiểu 50 ml': {
    dosage_form: SAMPLING,
    indication: 'Đựng mẫu nước tiểu để xét nghiệm.',
    notes: 'Không tiệt trùng, không dùng để nuôi cấy. Chỉ dùng một lần.',
  },
  'Nước cất pha tiêm 5 ml': {
    dosage_form: 'Dung môi pha tiêm',
    indication: 'Hòa tan thuốc bột pha tiêm.',
    notes: 'Không tiêm khi chưa pha thuốc. Bỏ phần còn lại sau khi mở ống.',
  },
  'Hộp an toàn đựng vật sắc nhọn 5 lít': {
    dosage_form: 'Hộp đựng chất thải',
    indication: 'Thu gom kim tiêm và vật sắc nhọn đã dùng.',
    notes: 'Không đựng quá ba phần tư hộp. Không mở lại sau khi đóng nắp.',
  },
  'Dầu cá omega-3 1000 mg': {
    dosage_form: SOFT_CAPSULE,
    indication: 'Bổ sung acid béo omega-3.',
    notes: 'Không dùng khi dị ứng với cá. Hỏi bác sĩ khi đang dùng thuốc chống đông.',
  },
  'Vitamin E 400 IU': { dosage_form: SOFT_CAPSULE },
  'Men vi sinh người lớn': {
    dosage_form: POWDER,
    indication: 'Hỗ trợ hệ vi sinh đường ruột khi rối loạn tiêu hóa.',
    notes: 'Hỏi bác sĩ khi suy giảm miễn dịch.',
  },
  'Sữa cho người đái tháo đường': {
    dosage_form: POWDER,
    indication: 'Bổ sung dinh dưỡng cho người đái tháo đường.',
    notes: 'Không dùng khi dị ứng với đạm sữa. Tính lượng đường bột vào khẩu phần.',
  },
  'Oresol hương cam': {
    dosage_form: POWDER,
    indication: 'Bù nước và điện giải khi tiêu chảy, nôn hoặc sốt.',
    notes: 'Pha đúng lượng nước ghi trên gói và dùng trong 24 giờ. Đi khám khi mất nước nặng.',
  },
  'Paracetamol 250 mg dạng gói': { dosage_form: POWDER },
  'Loperamid 2 mg': { dosage_form: 'Viên nang' },
  'Nhôm – magnesi hydroxyd': {
    dosage_form: 'Hỗn dịch uống',
    indication: 'Giảm ợ nóng, khó tiêu do thừa acid dạ dày.',
    notes: 'Uống cách các thuốc khác hai giờ. Hỏi bác sĩ khi có bệnh thận.',
  },
  'Siro ho thảo dược': {
    dosage_form: 'Siro',
    indication: 'Làm dịu ho, giúp long đờm.',
    notes: 'Không dùng khi mẫn cảm với thành phần. Hỏi bác sĩ trước khi dùng cho trẻ nhỏ.',
  },
  'Kem hydrocortison 1%': {
    dosage_form: 'Kem bôi da',
    indication: 'Giảm ngứa và viêm da nhẹ trong thời gian ngắn.',
    notes: 'Không bôi lên mắt hoặc vùng da nhiễm khuẩn, nhiễm nấm.',
  },
  'Gel diclofenac 1%': {
    dosage_form: 'Gel bôi da',
    indication: 'Giảm đau cơ, khớp tại chỗ.',
    notes: 'Không bôi lên da tổn thương. Không dùng khi dị ứng với aspirin hoặc cuối thai kỳ.',
  },
  'Thuốc mỡ tra mắt dưỡng ẩm': {
    dosage_form: 'Thuốc tra mắt',
    indication: 'Làm dịu mắt khô.',
    notes: 'Có thể nhìn mờ ngay sau khi dùng. Tháo kính áp tròng trước khi tra.',
  },
  'Xịt mũi nước biển': {
    dosage_form: 'Dung dịch xịt mũi',
    indication: 'Làm sạch và làm ẩm mũi.',
    notes: 'Mỗi người dùng riêng một chai.',
  },
  'Máy xông khí dung': {
    indication: 'Đưa thuốc dạng sương vào đường thở theo chỉ định của bác sĩ.',
    notes: 'Chỉ dùng thuốc dành cho khí dung. Rửa và làm khô mặt nạ sau mỗi lần dùng.',
  },
  'Ống nghe hai mặt': {
    indication: 'Nghe tim, phổi và bụng khi khám.',
    notes: 'Lau sát khuẩn sau mỗi người bệnh.',
  },
  'Pin AAA cho thiết bị y tế': {
    dosage_form: ACCESSORY,
    indication: 'Cấp điện cho thiết bị dùng pin AAA.',
    notes: 'Không sạc lại. Để xa tầm tay trẻ em.',
  },
  'Vòng bít huyết áp cỡ lớn': {
    dosage_form: ACCESSORY,
    indication: 'Đo huyết áp ở người có cánh tay lớn.',
    notes: 'Chọn cỡ theo chu vi cánh tay: vòng bít sai cỡ cho kết quả sai.',
  },
};
