import type { InvoiceStatus } from '../../../api/records/appointments';
import { priceText } from '../../../utils/money';
import { paymentStates } from '../records';

const UNPAID = 1;
const TO_CHECK = 2;
export const PAID = 3;

/** The invoice has words of its own for the payment, the same in every language. */
const words = { [TO_CHECK]: 'Chưa thanh toán', [PAID]: 'Đã thanh toán' };

export const paymentLine = (status: InvoiceStatus, price: number | null) => ({
  color: paymentStates[status]?.color,
  text: status === UNPAID ? priceText(price) : words[status],
});

/** Which steps of the payment can be taken now, and which one is due. */
export const paymentSteps = (status: InvoiceStatus) => ({
  remind: { isDue: status === UNPAID, disabled: status === TO_CHECK || status === PAID },
  confirm: { isDue: status === TO_CHECK, disabled: status === PAID },
});
