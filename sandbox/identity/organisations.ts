/*
 * Holds a fixed table of organisations with the ids of their doctors and answers two requests: the
 * organisations a doctor belongs to, and the members of one organisation. Membership is worked out
 * once, when the module loads, from the table of doctors; `org_member` on a doctor is not
 * consulted. Both requests filter by keyword before they page.
 */
import type { Organisation, OrganisationMember } from '../../src/api/records/identity.ts';
import { matches, paginator, type Requests } from '../router.ts';
import { doctorById, doctorIdsOf, doctors } from './data.ts';
import { MAIN_WORK, otherDoctors } from './people.ts';
import { housePicture } from './portraits.ts';

type Row = [id: number, name: string, address: string | null, doctorIds: number[]];

/**
 * Membership goes by the exact text of `work`; doctors marked `is_conf_newuser` are left out
 * although they have the same workplace.
 */
const minhTam = doctors.filter(
  ({ work, is_conf_newuser }) => work === MAIN_WORK && !is_conf_newuser,
);
/**
 * Takes as many doctors from the end as `otherDoctors` has entries, so `doctors` must end with the
 * rows made from that list. With 26 entries, the reversed cut to 24 below leaves out the first
 * two.
 */
const partners = doctors.slice(-otherDoctors.length);
// Who has neither job title nor speciality comes first, where the partner home shows him.
const ruxaCare = partners.toReversed().slice(0, 24);
/**
 * The windows of six in `someOf` overlap: 0 covers positions 0 to 5 and 3 covers 3 to 8, so some
 * partners belong to several organisations.
 */
const idsOf = (rows: typeof doctors) => rows.map(({ id }) => id);

/** The demo doctor and some colleagues from elsewhere. */
const someOf = (from: number) => [
  ...doctorIdsOf('doctor'),
  ...idsOf(partners.slice(from, from + 6)),
];

/**
 * An organisation with an empty list, such as 214, turns up in nobody's related organisations, but
 * its members can still be asked for and come back as an empty page.
 */
const rows: Row[] = [
  [201, 'Bệnh viện Đa khoa Minh Tâm', '201 Nguyễn Chí Thanh, Quận 5, TP. HCM', idsOf(minhTam)],
  [202, 'Phòng khám Bình An', '58 Võ Văn Tần, Quận 3, TP. HCM', doctorIdsOf('doctor', 'hospital')],
  [203, 'Trung tâm Y tế Tân Lập', '3 Hoàng Hoa Thám, Tân Bình, TP. HCM', someOf(0)],
  [204, 'Viện Da liễu Ánh Dương', '77 Cách Mạng Tháng Tám, Quận 10, TP. HCM', someOf(3)],
  [205, 'Hội Nội tiết – Đái tháo đường miền Nam', null, someOf(6)],
  [206, 'Bệnh viện Phụ sản Hoa Sen', '40 Lý Thường Kiệt, Hải Châu, Đà Nẵng', someOf(9)],
  [207, 'Trung tâm Chẩn đoán Y khoa Nam Việt', '12 Ba Tháng Hai, Ninh Kiều, Cần Thơ', someOf(12)],
  [208, 'Bệnh viện Mắt Bình Minh', '88 Trần Phú, Nha Trang, Khánh Hòa', someOf(15)],
  [209, 'Mạng lưới Bác sĩ Gia đình Việt', null, someOf(18)],
  [210, 'Bệnh viện Đa khoa Cửa Đông', '5 Quang Trung, Vinh, Nghệ An', someOf(2)],
  [211, 'Phòng khám Tim mạch Trái Tim Xanh', '21 Hùng Vương, TP. Huế', someOf(5)],
  [212, 'Câu lạc bộ Hồi sức Cấp cứu', null, someOf(8)],
  [213, 'Bệnh viện Sông Hàn', '17 Bạch Đằng, Hải Châu, Đà Nẵng', doctorIdsOf('nghia.to')],
  [214, 'Phòng khám Nhi Hướng Dương', '9 Phan Xích Long, Phú Nhuận, TP. HCM', []],
  [4, 'Bệnh viện Trung tâm Nam Sơn', '1 Trường Chinh, Hà Nội', doctorIdsOf('hospital')],
  [68, 'Bệnh viện Ngoại khoa Nam Sơn', '3 Trường Chinh, Hà Nội', doctorIdsOf('hospital')],
  [
    121,
    'Ruxa Care',
    '150 Đồng Khởi, Quận 1, TP. HCM',
    [...doctorIdsOf('partner'), ...idsOf(ruxaCare)],
  ],
];

export type OrganisationRecord = Organisation & { doctorIds: number[] };

/**
 * Without an address there is no logo either: `&&` passes the null on, as for 205.
 */
export const organisations: OrganisationRecord[] = rows.map(([id, name, address, doctorIds]) => ({
  ...{ id, name, address, doctorIds },
  logo: address && housePicture(`org-${id}`),
}));

const memberOf =
  ({ name }: Organisation) =>
  (doctorId: number): OrganisationMember[] => {
    // Returning a list lets `flatMap` skip an id that has no doctor.
    const doctor = doctorById(doctorId);
    if (!doctor) return [];
    const { chuc_vu, majors, avatar } = doctor;
    return [
      { doctor_id: doctorId, name: doctor.name, avatar, chuc_vu, majors, organization_name: name },
    ];
  };

export const organisationRequests: Requests = {
  'GET api/go/core/org/related': ({ account, query }) =>
    paginator(
      organisations
        .filter(({ doctorIds }) => doctorIds.includes(account.doctorId))
        .filter(({ name }) => matches(query.get('keyword'), name))
        .map(({ doctorIds: _, ...organisation }) => organisation),
      query,
    ),
  'GET api/go/core/org/members': ({ query }) => {
    // An `orgId` that is missing or unknown matches no row and gives an empty page, not a refusal.
    const organisation = organisations.find(({ id }) => id === Number(query.get('orgId')));
    const members = organisation?.doctorIds.flatMap(memberOf(organisation)) ?? [];
    return paginator(
      members.filter(({ name }) => matches(query.get('keyword'), name)),
      query,
    );
  },
};
