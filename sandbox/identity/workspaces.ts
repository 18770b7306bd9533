/*
 * Holds the sandbox's workspaces and says which doctors belong to them, both in memory. The two
 * lists are linked by ids alone: a membership names a workspace and a doctor, and the lookups at
 * the end filter the lists anew on each call, so a member added later shows at once. Loading the
 * module fills the memberships from the sample table, through the same function that adds a member
 * later.
 */
import type { Workspace, WorkspaceServices } from '../../src/api/records/identity.ts';
import { at } from '../clock.ts';
import { doctorIdsOf, doctors } from './data.ts';
import { MAIN_WORK } from './people.ts';
import { housePicture } from './portraits.ts';

export type WorkspaceRecord = Omit<Workspace, 'organization'> & {
  /** What a doctor types to join. */
  code: string;
  services: WorkspaceServices;
};

export type Membership = { id: number; workspaceId: number; doctorId: number; created_at: string };

export const MAIN_WORKSPACE = 301;

/** In the order in which a doctor sees them, the main one first. */
export const workspaces: WorkspaceRecord[] = [
  {
    id: MAIN_WORKSPACE,
    name: 'Khoa Nội – Bệnh viện Đa khoa Minh Tâm',
    avatar: housePicture('minh-tam'),
    desc_full: '201 Nguyễn Chí Thanh, Quận 5, TP. Hồ Chí Minh',
    org_id: 201,
    settings: '{"ehc_config":true}',
    code: 'MTAM01',
    services: { ecomMk: 1, utd: 1 },
  },
  {
    id: 302,
    name: 'Phòng khám Bình An',
    avatar: housePicture('binh-an'),
    desc_full: '58 Võ Văn Tần, Quận 3, TP. Hồ Chí Minh',
    org_id: 202,
    settings: '{}',
    code: 'BAN002',
    services: { ecomMk: 0 },
  },
  {
    id: 303,
    name: '',
    avatar: null,
    desc_full: null,
    org_id: 203,
    settings: null,
    code: 'KKB003',
    services: {},
  },
  {
    id: 304,
    name: 'Trung tâm Tim mạch Sông Hàn',
    avatar: housePicture('song-han'),
    desc_full: '17 Bạch Đằng, Hải Châu, Đà Nẵng',
    org_id: 213,
    settings: '{}',
    code: 'TIM123',
    services: { ecomMk: 0 },
  },
  {
    id: 305,
    name: 'Phòng khám Nhi Hướng Dương',
    avatar: housePicture('huong-duong'),
    desc_full: '9 Phan Xích Long, Phú Nhuận, TP. Hồ Chí Minh',
    org_id: 214,
    settings: '{}',
    code: 'NHI305',
    services: {},
  },
];

/** Rows are in the order of joining. */
export const memberships: Membership[] = [];

const FIRST_MEMBERSHIP = 4001;

/**
 * Doesn't look whether the doctor is in already, so a second call gives a second row;
 * `workspacesOf` still lists the workspace once.
 */
export const addMember = (workspaceId: number, doctorId: number, since = new Date()) => {
  // Counts up from the length: 4001, then 4002. Rows may only be added, as a removed one would let
  // the next id repeat.
  const id = FIRST_MEMBERSHIP + memberships.length;
  memberships.push({ id, workspaceId, doctorId, created_at: since.toISOString() });
};

const sampleMembers: [workspaceId: number, doctorIds: number[]][] = [
  [MAIN_WORKSPACE, doctors.filter(({ work }) => work === MAIN_WORK).map(({ id }) => id)],
  [
    302,
    doctorIdsOf('doctor', 'hospital', 'locked', 'diem.trinh', 'quan.phung', 'my.kim', 'hoa.chu'),
  ],
  [303, doctorIdsOf('doctor', 'tri.mac', 'hanh.ong')],
  [304, doctorIdsOf('nghia.to', 'khoi.vuong', 'an.ton', 'suong.ha')],
  [305, doctorIdsOf('new')],
];
for (const [workspaceId, doctorIds] of sampleMembers) {
  // Spreads the joining dates 11 days apart: -500 for the first doctor of a workspace, -489 for
  // the second.
  for (const [index, id] of doctorIds.entries()) addMember(workspaceId, id, at(index * 11 - 500));
}

/**
 * Takes the id as text too: '302' finds 302, while a word becomes NaN, which equals no id.
 */
export const workspaceById = (id: number | string) =>
  workspaces.find((workspace) => workspace.id === Number(id));

export const membersOf = (workspaceId: number) =>
  memberships.filter((member) => member.workspaceId === workspaceId);

/**
 * Keeps the order of `workspaces`, whatever the order of joining.
 */
export const workspacesOf = (doctorId: number) =>
  workspaces.filter(({ id }) => membersOf(id).some((member) => member.doctorId === doctorId));
