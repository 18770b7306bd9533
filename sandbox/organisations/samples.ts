/*
 * Builds the sample organisations once, when the module is loaded. Rows name their members as
 * doctors, either one by one or through workingAt, and the last step turns them into records with
 * doctor ids and a picture. The exported list is live data: the organisation requests read it and
 * shorten doctorIds when someone leaves.
 */
import type { Organisation } from '../../src/api/records/workspaces.ts';
import { allDoctors, type Doctor } from '../doctors/accounts.ts';
import { doctors, MINH_TAM, RUXA_CARE, SONG_HAN } from '../doctors/samples.ts';
import { housePicture } from '../papers/portraits.ts';

type Row = [id: number, name: string, address: string | null, members: Doctor[]];

const { anh, ha, huy, tung } = doctors;
const { chi, nghia, van, cuong, diem, hai, giang, tri, tam, khoi, hoa, nhan } = doctors;
const { my, an, suong, phong, thuy, bach, nga, quan, hanh, loc, dung, oanh } = doctors;

/**
 * Matches the work entry with the exact house names. It reads the doctors at load time, so a later
 * change of work does not move anyone, and those flagged is_conf_newuser are left out.
 */
const workingAt = (...houses: string[]) =>
  allDoctors.filter(({ work, is_conf_newuser }) => houses.includes(work ?? '') && !is_conf_newuser);

// The partner's home shows the first ones: one of them has neither job title nor speciality.
const ruxaCare = new Set([huy, tung, ...workingAt(RUXA_CARE, SONG_HAN)]);

/**
 * anh stands in the eleven rows from 202 to 212, enough to try out a longer list. Row 214 has no
 * members, so no doctor is offered it as his own.
 */
const rows: Row[] = [
  [201, 'Bệnh viện Đa khoa Minh Tâm', '201 Nguyễn Chí Thanh, Quận 5, TP. HCM', workingAt(MINH_TAM)],
  [202, 'Phòng khám Bình An', '58 Võ Văn Tần, Quận 3, TP. HCM', [anh, ha]],
  [203, 'Trung tâm Y tế Tân Lập', '3 Hoàng Hoa Thám, Tân Bình, TP. HCM', [anh, chi, van, diem]],
  [204, 'Viện Da liễu Ánh Dương', '77 Cách Mạng Tháng Tám, Quận 10, TP. HCM', [anh, chi, my]],
  [205, 'Hội Nội tiết – Đái tháo đường miền Nam', null, [anh, van, hoa, thuy, nga]],
  [206, 'Bệnh viện Phụ sản Hoa Sen', '40 Lý Thường Kiệt, Hải Châu, Đà Nẵng', [anh, diem, tam]],
  [207, 'Trung tâm Chẩn đoán Y khoa Nam Việt', '12 Ba Tháng Hai, Ninh Kiều, Cần Thơ', [anh, nhan]],
  [208, 'Bệnh viện Mắt Bình Minh', '88 Trần Phú, Nha Trang, Khánh Hòa', [anh, nga, quan]],
  [209, 'Mạng lưới Bác sĩ Gia đình Việt', null, [anh, cuong, hanh, loc, dung, oanh]],
  [210, 'Bệnh viện Đa khoa Cửa Đông', '5 Quang Trung, Vinh, Nghệ An', [anh, hai, an, bach, phong]],
  [211, 'Phòng khám Tim mạch Trái Tim Xanh', '21 Hùng Vương, TP. Huế', [anh, nghia, khoi]],
  [212, 'Câu lạc bộ Hồi sức Cấp cứu', null, [anh, tri, suong, giang]],
  [213, 'Bệnh viện Sông Hàn', '17 Bạch Đằng, Hải Châu, Đà Nẵng', [nghia]],
  [214, 'Phòng khám Nhi Hướng Dương', '9 Phan Xích Long, Phú Nhuận, TP. HCM', []],
  [4, 'Bệnh viện Trung tâm Nam Sơn', '1 Trường Chinh, Hà Nội', [ha]],
  [68, 'Bệnh viện Ngoại khoa Nam Sơn', '3 Trường Chinh, Hà Nội', [ha]],
  [121, 'Ruxa Care', '150 Đồng Khởi, Quận 1, TP. HCM', [...ruxaCare]],
];

/**
 * doctorIds is an addition for the sandbox, which the request for related organisations strips
 * before it answers.
 */
type OrganisationRecord = Organisation & { doctorIds: number[] };

/**
 * These are the doctors' own ids, which the requests compare with account.doctorId, not the
 * account ids that the chat uses. Without an address, as in 205, the logo is null as well;
 * otherwise the key, such as org-201, ties the picture to the organisation.
 */
export const organisations: OrganisationRecord[] = rows.map(([id, name, address, members]) => ({
  id,
  name,
  address,
  doctorIds: members.map((doctor) => doctor.id),
  logo: address && housePicture(`org-${id}`),
}));
