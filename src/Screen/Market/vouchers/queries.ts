/*
 * Talks to the voucher service: lists campaigns, looks up a voucher by its code and redeems one by
 * its id. All three go through `ask`, and the first two are tied to the organisation from
 * `useOrgId`.
 */
import { openAnswer } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import { queryOf, RequestVoucher } from '../../../api/RequestVoucher';
import type { Id } from '../../../api/records/values';
import type { Voucher, VoucherCampaign } from '../../../api/records/vouchers';
import { Refused } from '../../../api/request';
import { unlessGone } from '../../../api/unlessGone';
import { getToken, isDevelopment } from '../../../session/currentSession';
import { useDoctorInfo } from '../../../session/useDoctorInfo';
import { useAppSelector } from '../../../store/store';

/**
 * Token and environment are read anew for each request, not once when the module loads.
 */
const ask = <Body>(method: 'get' | 'put', url: string) =>
  RequestVoucher<Body>({ method, url, token: getToken(), isDev: isDevelopment() });

/** The current workspace's organisation; without a workspace, the doctor's first one */
const useOrgId = () => {
  const { wsID, org_id } = useAppSelector((state) => state.WorkspaceReducer);
  const { org_member } = useDoctorInfo();
  // `wsID` decides, not `org_id`: with a workspace the doctor's memberships are not consulted. If
  // neither source has an organisation, the id is an empty text.
  return (wsID ? org_id : org_member?.[0]?.org_id) ?? '';
};

type CampaignPage = {
  code: number | string;
  data: { data: VoucherCampaign[]; page_num: number; total_page: number; error?: unknown };
};

export const useCampaigns = (search: string) => {
  const org_id = useOrgId();
  return usePages({
    queryKey: ['get_campagin_list', org_id, search],
    load: async (page_num) => {
      const page = { page_size: 20, page_num, sort_by: 'id', order: 'desc', org_id };
      const query = queryOf({ ...page, ...(search && { search }) });
      const reply = await ask<CampaignPage>('get', `/api/go/comm/get-campaigns?${query}`);
      const { code, data } = reply.data;
      // `code` may be 200 or '200'. A reply that reports its error in the body must reject here,
      // or it would pass for a page of campaigns.
      if (String(code) !== '200' || !data || data.error) throw new Refused(reply);
      // `data` holds the rows and also `page_num` and `total_page`, so it serves as the page too.
      return { data: data.data, page: data };
    },
  });
};

/** Resolves with undefined for an unknown code. Rejects if the server doesn't say. */
export const useVoucherLookup = () => {
  const org_id = useOrgId();
  return async (code: string) => {
    // A scanned text may hold anything: "A/1" becomes "A%2F1" and stays one part of the path.
    const path = `/api/go/comm/get-voucher/${encodeURIComponent(code)}?org_id=${org_id}`;
    const reply = await ask<{ data?: Voucher }>('get', path).catch(unlessGone);
    return reply?.data?.data;
  };
};

export const redeemVoucher = (id: Id) =>
  ask('put', `/api/go/comm/redeem-voucher/${id}`).then(openAnswer);
