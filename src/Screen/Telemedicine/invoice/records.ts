import type { InvoiceStatus } from '../../../api/records/appointments';
import type { ColorName } from '../../../utils/colors';
import { VNDCurrencyFormat } from '../../../utils/numbers';

export const PaymentState = { UNPAID: 1, TO_CHECK: 2, PAID: 3 } as const;

/** 150000 → "150.000 VNĐ" */
export const priceText = (price: number | null) => `${VNDCurrencyFormat(price ?? 0, true)} VNĐ`;

/** How the state of the payment reads, the same words in every language. */
export const paymentLine = (
  status: InvoiceStatus,
  price: number | null,
): { text: string; color: ColorName } | undefined => {
  if (status === PaymentState.UNPAID) return { text: priceText(price), color: 'red' };
  if (status === PaymentState.TO_CHECK) return { text: 'Chưa thanh toán', color: 'yellow' };
  if (status === PaymentState.PAID) return { text: 'Đã thanh toán', color: 'green' };
  return undefined;
};
