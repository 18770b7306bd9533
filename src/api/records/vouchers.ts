import type { Id, Milliseconds } from './values';

export type VoucherCampaign = {
  id: Id;
  name: string;
  description?: string;
  start_date?: Milliseconds;
  /** Its last moment */
  end_date?: Milliseconds;
};

export type Voucher = {
  id: Id;
  code: string;
  is_redeemed: 0 | 1;
  campaign: Pick<VoucherCampaign, 'name' | 'start_date' | 'end_date'>;
  /** An amount of dong, or per cent */
  group: { name: string; voucher_type: 1 | 2; voucher_value: number };
};
