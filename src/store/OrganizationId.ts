import type { DoctorInfo } from './records';

/** The customer organisations that the app treats in a way of their own. */
export const OrganizationId = {
  BV_Q: 6,
  BV_OMBRA_1: 68,
  BV_OMBRA_2: 88,
  RUXACARE: 121,
  BV_ISKAR: 4,
} as const;

type Memberships = DoctorInfo['org_member'];

/** The membership marked as default, else the first. */
export const defaultOrganization = (memberships: Memberships) =>
  memberships?.find(({ is_default }) => is_default === 1) ?? memberships?.[0];

/** Ids also come as text. */
export const isMemberOf = (memberships: Memberships, organization: number) =>
  memberships?.some(({ org_id }) => Number(org_id) === organization) ?? false;
