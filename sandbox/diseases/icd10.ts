/*
 * Turns a text table of diagnoses into a list of objects with a code and a Vietnamese name. This
 * happens once, when the module is loaded, and the result is a plain array that keeps the order of
 * the table. Nothing is sorted, checked or merged on the way, so the form of the text decides what
 * comes out. To add a diagnosis, only the table has to change.
 */
import type { Icd10Code } from '../../src/api/records/carePlans.ts';

/**
 * One diagnosis on each line: the code, one space, then the name. A new line belongs where its
 * code falls in the order, because nothing sorts the table later, and a code written twice would
 * appear twice. Leave no empty line in between, as it would become an entry without code and name,
 * and do not indent a line, as its code would then be empty. Commas, brackets and hyphens in a
 * name do no harm. A finer code such as E11.2 follows its general one where that is listed, but
 * B08.4, H36.0 and U07.1 stand alone.
 */
const table = `
A00 Bệnh tả
A01 Thương hàn và phó thương hàn
A02 Nhiễm khuẩn Salmonella khác
A04 Nhiễm khuẩn đường ruột khác
A05 Ngộ độc thức ăn do vi khuẩn
A06 Bệnh do amip
A08 Nhiễm virus đường ruột
A09 Tiêu chảy và viêm dạ dày ruột nghi do nhiễm khuẩn
A15 Lao hô hấp, có xác nhận về vi khuẩn học và mô học
A16 Lao hô hấp, không xác nhận về vi khuẩn học hoặc mô học
A17 Lao hệ thần kinh
A18 Lao các cơ quan khác
A27 Bệnh do Leptospira
A35 Uốn ván khác
A37 Ho gà
A38 Bệnh tinh hồng nhiệt
A41 Nhiễm khuẩn huyết khác
A46 Viêm quầng
A49 Nhiễm khuẩn ở vị trí không xác định
A53 Giang mai khác và không xác định
A54 Nhiễm lậu cầu
A75 Sốt phát ban do Rickettsia
A87 Viêm màng não do virus
A90 Sốt Dengue
A91 Sốt xuất huyết Dengue
B00 Nhiễm virus Herpes
B01 Thủy đậu
B02 Bệnh zona
B05 Bệnh sởi
B06 Bệnh rubella
B07 Mụn cóc do virus
B08.4 Bệnh tay chân miệng
B15 Viêm gan A cấp
B16 Viêm gan B cấp
B17 Viêm gan virus cấp khác
B18 Viêm gan virus mạn
B18.1 Viêm gan virus B mạn, không có đồng nhiễm viêm gan D
B18.2 Viêm gan virus C mạn
B19 Viêm gan virus không xác định
B20 Bệnh nhiễm virus gây suy giảm miễn dịch ở người (HIV) gây bệnh nhiễm trùng và ký sinh trùng
B26 Quai bị
B35 Nấm da
B37 Nhiễm Candida
B50 Sốt rét do Plasmodium falciparum
B54 Sốt rét không xác định
B77 Bệnh giun đũa
B86 Bệnh ghẻ
C15 U ác tính của thực quản
C16 U ác tính của dạ dày
C18 U ác tính của đại tràng
C20 U ác tính của trực tràng
C22 U ác tính của gan và đường mật trong gan
C25 U ác tính của tụy
C34 U ác tính của phế quản và phổi
C43 U hắc tố ác tính của da
C50 U ác tính của vú
C53 U ác tính của cổ tử cung
C54 U ác tính của thân tử cung
C56 U ác tính của buồng trứng
C61 U ác tính của tuyến tiền liệt
C64 U ác tính của thận, trừ bể thận
C67 U ác tính của bàng quang
C73 U ác tính của tuyến giáp
C81 U lympho Hodgkin
C90 Đa u tủy và các u tương bào ác tính
C91 Bệnh bạch cầu dạng lympho
C92 Bệnh bạch cầu dạng tủy
D17 U mỡ
D18 U máu và u bạch huyết
D24 U lành của vú
D25 U cơ trơn tử cung
D34 U lành của tuyến giáp
D50 Thiếu máu do thiếu sắt
D51 Thiếu máu do thiếu vitamin B12
D56 Bệnh thalassemia
D61 Các thể suy tủy xương khác
D64 Các thiếu máu khác
D69 Ban xuất huyết và các tình trạng xuất huyết khác
E02 Suy giáp do thiếu iod dưới lâm sàng
E03 Suy giáp khác
E03.9 Suy giáp, không đặc hiệu
E04 Bướu giáp không độc khác
E05 Nhiễm độc giáp (cường giáp)
E06 Viêm giáp
E10 Bệnh đái tháo đường phụ thuộc insuline
E11 Bệnh đái tháo đường không phụ thuộc insuline
E11.2 Bệnh đái tháo đường không phụ thuộc insuline, có biến chứng thận
E11.3 Bệnh đái tháo đường không phụ thuộc insuline, có biến chứng mắt
E11.4 Bệnh đái tháo đường không phụ thuộc insuline, có biến chứng thần kinh
E11.5 Bệnh đái tháo đường không phụ thuộc insuline, có biến chứng mạch máu ngoại vi
E11.9 Bệnh đái tháo đường không phụ thuộc insuline, không có biến chứng
E12 Bệnh đái tháo đường liên quan đến suy dinh dưỡng
E13 Bệnh đái tháo đường xác định khác
E14 Bệnh đái tháo đường không xác định
E16 Rối loạn khác của bài tiết nội tiết tụy
E20 Suy cận giáp
E21 Cường cận giáp và rối loạn khác của tuyến cận giáp
E22 Cường tuyến yên
E23 Suy chức năng và rối loạn khác của tuyến yên
E24 Hội chứng Cushing
E27 Rối loạn khác của tuyến thượng thận
E28 Rối loạn chức năng buồng trứng
E44 Suy dinh dưỡng do thiếu protein-năng lượng mức độ vừa và nhẹ
E55 Thiếu vitamin D
E66 Béo phì
E78 Rối loạn chuyển hóa lipoprotein và tình trạng tăng lipid máu khác
E78.0 Tăng cholesterol máu đơn thuần
E78.1 Tăng glycerid máu đơn thuần
E78.2 Tăng lipid máu hỗn hợp
E79 Rối loạn chuyển hóa purin và pyrimidin
E83 Rối loạn chuyển hóa chất khoáng
E86 Giảm thể tích dịch
E87 Rối loạn khác về cân bằng nước, điện giải và thăng bằng kiềm toan
F00 Mất trí trong bệnh Alzheimer
F01 Mất trí do mạch máu
F10 Rối loạn tâm thần và hành vi do sử dụng rượu
F20 Tâm thần phân liệt
F31 Rối loạn cảm xúc lưỡng cực
F32 Giai đoạn trầm cảm
F33 Rối loạn trầm cảm tái diễn
F41 Các rối loạn lo âu khác
F43 Phản ứng với stress trầm trọng và rối loạn sự thích ứng
F45 Rối loạn dạng cơ thể
F51 Rối loạn giấc ngủ không thực tổn
F84 Các rối loạn phát triển lan tỏa
F90 Các rối loạn tăng động
G00 Viêm màng não do vi khuẩn
G20 Bệnh Parkinson
G30 Bệnh Alzheimer
G35 Xơ cứng rải rác
G40 Động kinh
G43 Migraine
G44 Hội chứng đau đầu khác
G45 Cơn thiếu máu não thoáng qua và hội chứng liên quan
G47 Rối loạn giấc ngủ
G50 Bệnh dây thần kinh tam thoa
G51 Bệnh dây thần kinh mặt
G56 Bệnh đơn dây thần kinh chi trên
G57 Bệnh đơn dây thần kinh chi dưới
G62 Bệnh đa dây thần kinh khác
G70 Nhược cơ và rối loạn thần kinh cơ khác
G81 Liệt nửa người
H00 Lẹo và chắp
H10 Viêm kết mạc
H16 Viêm giác mạc
H25 Đục thủy tinh thể người già
H35 Bệnh võng mạc khác
H36.0 Bệnh võng mạc do đái tháo đường
H40 Bệnh glôcôm
H52 Tật khúc xạ và rối loạn điều tiết
H60 Viêm tai ngoài
H65 Viêm tai giữa không nung mủ
H66 Viêm tai giữa nung mủ và không đặc hiệu
H81 Rối loạn chức năng tiền đình
H91 Mất thính lực khác
I05 Bệnh van hai lá do thấp
I10 Bệnh lý tăng huyết áp
I11 Bệnh tim do tăng huyết áp
I12 Bệnh thận do tăng huyết áp
I15 Tăng huyết áp thứ phát
I20 Cơn đau thắt ngực
I21 Nhồi máu cơ tim cấp
I24 Bệnh tim thiếu máu cục bộ cấp khác
I25 Bệnh tim thiếu máu cục bộ mạn
I26 Thuyên tắc phổi
I27 Các bệnh tim do phổi khác
I34 Rối loạn van hai lá không do thấp
I35 Rối loạn van động mạch chủ không do thấp
I38 Viêm nội tâm mạc, van tim không xác định
I40 Viêm cơ tim cấp
I42 Bệnh cơ tim
I44 Blốc nhĩ thất và blốc nhánh trái
I47 Nhịp nhanh kịch phát
I48 Rung nhĩ và cuồng nhĩ
I49 Rối loạn nhịp tim khác
I50 Suy tim
I60 Xuất huyết dưới màng nhện
I61 Xuất huyết nội sọ
I63 Nhồi máu não
I64 Đột quỵ, không xác định do xuất huyết hay nhồi máu
I67 Bệnh mạch máu não khác
I69 Di chứng bệnh mạch máu não
I70 Xơ vữa động mạch
I71 Phình và bóc tách động mạch chủ
I73 Bệnh mạch máu ngoại vi khác
I80 Viêm tĩnh mạch và viêm tắc tĩnh mạch
I83 Giãn tĩnh mạch chi dưới
I84 Bệnh trĩ
I95 Hạ huyết áp
J00 Viêm mũi họng cấp (cảm thường)
J01 Viêm xoang cấp
J02 Viêm họng cấp
J03 Viêm amiđan cấp
J04 Viêm thanh quản và khí quản cấp
J06 Nhiễm khuẩn hô hấp trên cấp ở nhiều vị trí hoặc vị trí không xác định
J10 Cúm do virus cúm theo mùa đã được định danh
J11 Cúm, virus không được định danh
J12 Viêm phổi do virus, không phân loại nơi khác
J15 Viêm phổi do vi khuẩn, không phân loại nơi khác
J18 Viêm phổi, tác nhân không xác định
J20 Viêm phế quản cấp
J21 Viêm tiểu phế quản cấp
J30 Viêm mũi vận mạch và viêm mũi dị ứng
J31 Viêm mũi, viêm mũi họng và viêm họng mạn
J32 Viêm xoang mạn
J35 Bệnh mạn tính của amiđan và VA
J40 Viêm phế quản, không xác định cấp hay mạn
J42 Viêm phế quản mạn không xác định
J43 Giãn phế nang
J44 Bệnh phổi tắc nghẽn mạn tính khác
J45 Hen phế quản
J46 Cơn hen nặng
J47 Giãn phế quản
J80 Hội chứng suy hô hấp tiến triển ở người lớn
J84 Bệnh phổi mô kẽ khác
J90 Tràn dịch màng phổi, không phân loại nơi khác
J93 Tràn khí màng phổi
J96 Suy hô hấp, không phân loại nơi khác
K02 Sâu răng
K04 Bệnh tủy và mô quanh chân răng
K05 Viêm nướu và bệnh nha chu
K12 Viêm miệng và tổn thương liên quan
K21 Bệnh trào ngược dạ dày - thực quản
K25 Loét dạ dày
K26 Loét tá tràng
K29 Viêm dạ dày và tá tràng
K30 Khó tiêu chức năng
K35 Viêm ruột thừa cấp
K40 Thoát vị bẹn
K50 Bệnh Crohn
K51 Viêm loét đại tràng
K52 Viêm dạ dày ruột và đại tràng không nhiễm khuẩn khác
K56 Liệt ruột và tắc ruột không có thoát vị
K57 Bệnh túi thừa của ruột
K58 Hội chứng ruột kích thích
K59 Rối loạn chức năng khác của ruột
K63 Bệnh khác của ruột
K70 Bệnh gan do rượu
K73 Viêm gan mạn, không phân loại nơi khác
K74 Gan xơ hóa và xơ gan
K75 Bệnh viêm gan khác
K76 Bệnh gan khác
K80 Sỏi mật
K81 Viêm túi mật
K85 Viêm tụy cấp
K86 Bệnh khác của tụy
K92 Bệnh khác của hệ tiêu hóa
L01 Chốc
L02 Áp xe da, nhọt và cụm nhọt
L03 Viêm mô tế bào
L20 Viêm da cơ địa
L23 Viêm da tiếp xúc dị ứng
L30 Viêm da khác
L40 Vảy nến
L50 Mày đay
L70 Trứng cá
L89 Loét do nằm
M05 Viêm khớp dạng thấp có yếu tố thấp dương tính
M06 Viêm khớp dạng thấp khác
M10 Gút
M13 Viêm khớp khác
M15 Thoái hóa nhiều khớp
M16 Thoái hóa khớp háng
M17 Thoái hóa khớp gối
M19 Thoái hóa khớp khác
M25 Bệnh khớp khác, không phân loại nơi khác
M32 Lupus ban đỏ hệ thống
M41 Vẹo cột sống
M45 Viêm cột sống dính khớp
M47 Thoái hóa cột sống
M50 Bệnh đĩa đệm đốt sống cổ
M51 Bệnh đĩa đệm đốt sống khác
M54 Đau lưng
M65 Viêm màng hoạt dịch và viêm bao gân
M75 Tổn thương khớp vai
M79 Bệnh mô mềm khác, không phân loại nơi khác
M80 Loãng xương có gãy xương bệnh lý
M81 Loãng xương không gãy xương bệnh lý
M86 Cốt tủy viêm
N00 Hội chứng viêm thận cấp
N03 Hội chứng viêm thận mạn
N04 Hội chứng thận hư
N10 Viêm ống kẽ thận cấp
N17 Suy thận cấp
N18 Bệnh thận mạn
N18.3 Bệnh thận mạn, giai đoạn 3
N18.4 Bệnh thận mạn, giai đoạn 4
N18.5 Bệnh thận mạn, giai đoạn 5
N20 Sỏi thận và niệu quản
N23 Cơn đau quặn thận không đặc hiệu
N30 Viêm bàng quang
N39 Rối loạn khác của hệ tiết niệu
N40 Tăng sản tuyến tiền liệt
N41 Bệnh viêm tuyến tiền liệt
N46 Vô sinh nam
N60 Loạn sản vú lành tính
N70 Viêm vòi trứng và viêm buồng trứng
N76 Viêm khác của âm đạo và âm hộ
N80 Lạc nội mạc tử cung
N83 Bệnh không viêm của buồng trứng, vòi trứng và dây chằng rộng
N91 Vô kinh, thiểu kinh và kinh thưa
N92 Kinh nguyệt nhiều, thường xuyên và không đều
N95 Rối loạn mãn kinh và quanh mãn kinh
N97 Vô sinh nữ
O10 Tăng huyết áp có từ trước gây biến chứng cho thai nghén, sinh đẻ và sau đẻ
O13 Tăng huyết áp thai kỳ
O14 Tiền sản giật
O20 Chảy máu trong giai đoạn đầu thai kỳ
O21 Nôn quá mức trong thai kỳ
O24 Đái tháo đường trong thai kỳ
O60 Chuyển dạ đẻ trước kỳ hạn
O80 Đẻ thường một thai
P07 Rối loạn liên quan đến thai kỳ ngắn và trẻ nhẹ cân
P59 Vàng da sơ sinh do nguyên nhân khác
Q21 Dị tật bẩm sinh của vách tim
Q90 Hội chứng Down
R05 Ho
R07 Đau họng và đau ngực
R10 Đau bụng và vùng chậu
R11 Buồn nôn và nôn
R42 Hoa mắt và chóng mặt
R50 Sốt không rõ nguyên nhân
R51 Đau đầu
R52 Đau, không phân loại nơi khác
R53 Khó chịu và mệt mỏi
R55 Ngất và xỉu
R73 Tăng đường huyết
S06 Chấn thương nội sọ
S42 Gãy xương vai và xương cánh tay
S52 Gãy xương cẳng tay
S72 Gãy xương đùi
S82 Gãy xương cẳng chân, bao gồm cổ chân
S83 Sai khớp, bong gân và căng dây chằng khớp gối
T14 Tổn thương vùng cơ thể không xác định
T30 Bỏng và ăn mòn, vùng cơ thể không xác định
T78 Tác dụng bất lợi, không phân loại nơi khác
U07.1 COVID-19, virus được xác định
Z00 Khám tổng quát và kiểm tra sức khỏe
Z34 Theo dõi thai kỳ bình thường
Z48 Chăm sóc theo dõi sau phẫu thuật khác
Z51 Chăm sóc y tế khác
Z86 Tiền sử bản thân mắc bệnh khác
Z95 Sự có mặt của thiết bị cấy và mảnh ghép tim mạch
`;

/** Common diagnoses, in the order of their codes. */
export const icd10Codes: Icd10Code[] = table
  .trim()
  .split('\n')
  .map((line) => {
    // Only the first space separates code and name, but split cuts at all of them, so the pieces
    // after the code are collected again. "B08.4 Bệnh tay chân miệng" gives five pieces: B08.4
    // becomes the code and the other four go into name. The default is there for the type checker,
    // since split with a space returns at least one piece, even for an empty line.
    const [code = '', ...name] = line.split(' ');
    // Joining with the same space that split removed restores the name exactly, so "K21 Bệnh trào
    // ngược dạ dày - thực quản" keeps its hyphen with a space on both sides. A line with nothing
    // but a code would get an empty name. A space at the end of a line would stay in the name,
    // because trim works on the table as a whole and not on each line.
    return { code, name: name.join(' ') };
  });
