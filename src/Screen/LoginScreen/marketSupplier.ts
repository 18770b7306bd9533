import type { Id } from '../../api/records/identity';
import { bodyOf, dataOf, request } from '../../api/request';

/** The supplier behind a workspace's shop, or null where the shop is switched off. */
export const findMarketSupplier = async (workspace: Id) => {
  const { ecomMk } = dataOf(await request().getWSServices(workspace));
  if (Number(ecomMk) !== 1) return null;
  const { organization, org_id } = dataOf(await request().getClinicInfor(workspace));
  return bodyOf(await request().getEcomSupplier(organization?.id ?? org_id));
};
