import { hasFound, noteFound } from '../foundByCode.ts';
import { type Call, matches, pageOf, type Requests, refusal } from '../router.ts';
import './voucherSamples.ts';
import { campaignOf, campaigns, checkPartner, findVoucher, redeem, vouchers } from './vouchers.ts';

/** The organisation that is asked about; only its partners are told anything. */
const orgOf = ({ query, account }: Call) => {
  const orgId = Number(query.get('org_id'));
  checkPartner(account, orgId);
  return orgId;
};

const shownVoucher = (call: Call) => {
  const orgId = orgOf(call);
  const voucher = findVoucher(call.params.code, orgId);
  if (!voucher) throw refusal(404, { message: 'No such voucher' });
  return noteFound(call.account, voucher);
};

/** They live on the second back end. */
export const voucherRequests: Requests = {
  'GET second/api/go/comm/get-campaigns': (call) => {
    const orgId = orgOf(call);
    const rows = campaigns.rows
      .filter((campaign) => campaign.orgId === orgId)
      .filter(({ name }) => matches(call.query.get('search'), name))
      .map(({ orgId: _, ...campaign }) => campaign)
      .reverse();
    const { data, page } = pageOf(rows, call.query, 20);
    return { code: 200, data: { data, ...page } };
  },
  'GET second/api/go/comm/get-voucher/:code': (call) => {
    const voucher = shownVoucher(call);
    const { id, code, is_redeemed, group } = voucher;
    const { name, start_date, end_date } = campaignOf(voucher);
    return { data: { id, code, is_redeemed, group, campaign: { name, start_date, end_date } } };
  },
  'PUT second/api/go/comm/redeem-voucher/:id': ({ params, account }) => {
    const voucher = vouchers.byId(params.id);
    if (!voucher || !hasFound(account, voucher)) throw refusal(404, { message: 'No such voucher' });
    checkPartner(account, campaignOf(voucher).orgId);
    redeem(voucher);
    return {};
  },
};
