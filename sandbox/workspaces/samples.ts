import { allDoctors, type Doctor } from '../doctors/accounts.ts';
import { doctors, MINH_TAM } from '../doctors/samples.ts';
import { housePicture } from '../papers/portraits.ts';
import type { WorkspaceRecord } from './workspaces.ts';

/** In the order in which a doctor sees them, the main one first. */
export const workspaces = {
  main: {
    id: 301,
    name: 'Khoa Nội – Bệnh viện Đa khoa Minh Tâm',
    avatar: housePicture('minh-tam'),
    desc_full: '201 Nguyễn Chí Thanh, Quận 5, TP. Hồ Chí Minh',
    org_id: 201,
    settings: '{"ehc_config":true}',
    code: 'MTAM01',
    services: { ecomMk: 1, utd: 1 },
  },
  binhAn: {
    id: 302,
    name: 'Phòng khám Bình An',
    avatar: housePicture('binh-an'),
    desc_full: '58 Võ Văn Tần, Quận 3, TP. Hồ Chí Minh',
    org_id: 202,
    settings: '{}',
    code: 'BAN002',
    services: { ecomMk: 0 },
  },
  /** It has just been opened. */
  unnamed: {
    id: 303,
    name: '',
    avatar: null,
    desc_full: null,
    org_id: 203,
    settings: null,
    code: 'KKB003',
    services: { ecomMk: 1 },
  },
  songHan: {
    id: 304,
    name: 'Trung tâm Tim mạch Sông Hàn',
    avatar: housePicture('song-han'),
    desc_full: '17 Bạch Đằng, Hải Châu, Đà Nẵng',
    org_id: 213,
    settings: '{}',
    code: 'TIM123',
    services: { ecomMk: 1 },
  },
  huongDuong: {
    id: 305,
    name: 'Phòng khám Nhi Hướng Dương',
    avatar: housePicture('huong-duong'),
    desc_full: '9 Phan Xích Long, Phú Nhuận, TP. Hồ Chí Minh',
    org_id: 214,
    settings: '{}',
    code: 'NHI305',
    services: {},
  },
} satisfies Record<string, WorkspaceRecord>;

const { anh, ha, khoa, diem, quan, my, hoa, tri, hanh, nghia, khoi, an, suong, nam } = doctors;

/** Who belongs to each, in the order of joining. */
export const members: [WorkspaceRecord, Doctor[]][] = [
  [workspaces.main, allDoctors.filter(({ work }) => work === MINH_TAM)],
  [workspaces.binhAn, [anh, ha, khoa, diem, quan, my, hoa]],
  [workspaces.unnamed, [anh, tri, hanh]],
  [workspaces.songHan, [nghia, khoi, an, suong]],
  [workspaces.huongDuong, [nam]],
];

/** Of doctors who hand out vouchers */
export const partnerRoles = new Map([[anh.id, 12]]);
