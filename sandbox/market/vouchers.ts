import type { Milliseconds } from '../../src/api/records/values.ts';
import type { Voucher, VoucherCampaign } from '../../src/api/records/vouchers.ts';
import { now } from '../clock.ts';
import type { Account } from '../doctors/accounts.ts';
import { refusal } from '../router.ts';
import { Table } from '../Table.ts';
import { partnerRoles } from '../workspaces/samples.ts';

export const campaigns = new Table<VoucherCampaign & { orgId: number }>(9101);

type VoucherRecord = Omit<Voucher, 'campaign'> & { campaignId: number };

export const vouchers = new Table<VoucherRecord>(9201);

const MAY_REDEEM = [1, 12, 13];

/** Vouchers are for a few people of the organisation. */
export const checkPartner = ({ doctor, doctorId }: Account, orgId: number) => {
  const isMember = doctor.org_member?.some(({ org_id }) => Number(org_id) === orgId);
  if (!isMember || !MAY_REDEEM.includes(partnerRoles.get(doctorId) ?? 0))
    throw refusal(403, { message: 'Not a partner of this organisation' });
};

export const campaignOf = ({ campaignId }: VoucherRecord) => {
  const campaign = campaigns.byId(campaignId);
  if (!campaign) throw new Error(`No campaign ${campaignId}`);
  return campaign;
};

/** Only found in the organisation that runs its campaign */
export const findVoucher = (code: string | undefined, orgId: number) =>
  vouchers.rows.find((one) => one.code === code && campaignOf(one).orgId === orgId);

const isRunning = (
  { start_date = 0, end_date = Number.POSITIVE_INFINITY }: VoucherCampaign,
  at: Milliseconds,
) => start_date <= at && at <= end_date;

export const redeem = (voucher: VoucherRecord) => {
  if (voucher.is_redeemed || !isRunning(campaignOf(voucher), now().getTime()))
    throw refusal(409, { message: 'Not valid' });
  voucher.is_redeemed = 1;
};
