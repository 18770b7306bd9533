import type { ScreenEntry } from '../../navigation/route';
import { defaultOrganization, OrganizationId } from '../../store/OrganizationId';
import type { DoctorInfo } from '../../store/records';
import DefaultHome from './DefaultHome';

/** The first tab has a home for each kind of doctor; that of most comes with the app itself. */
export const homes = {
  default: { load: async () => ({ default: DefaultHome }) },
  partner: { load: () => import('./HomeRuxa') },
  conference: { load: () => import('./ConferenceHome') },
} satisfies Record<string, ScreenEntry>;

export const kindOfHome = ({ org_member, is_conf_newuser }: DoctorInfo): keyof typeof homes => {
  const organization = defaultOrganization(org_member);
  if (Number(organization?.org_id) === OrganizationId.RUXACARE) return 'partner';
  return is_conf_newuser ? 'conference' : 'default';
};
