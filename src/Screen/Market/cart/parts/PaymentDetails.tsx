import type { Dong } from '../../../../api/records/values';
import { Card } from '../../../../Components/frame/Card';
import { useText } from '../../../../i18n/useText';
import { moneyText } from '../../../../utils/money';
import { AmountRow } from '../../parts/AmountRow';
import { pointsText } from '../../records';

type Props = {
  total: Dong;
  /** How many are spent, and what each is worth */
  points: number;
  rate: Dong;
  toPay: Dong;
};

export const PaymentDetails = ({ total, points, rate, toPay }: Props) => {
  const t = useText();
  return (
    <Card tx="Market.payment.paymentDetails">
      <AmountRow isWeight title={t('Market.payment.totalAmount')} value={moneyText(total)} />
      <AmountRow
        title={t('Market.payment.usePoints')}
        value={points ? pointsText(points, rate) : moneyText(0)}
      />
      <AmountRow title={t('Market.payment.savings')} value={moneyText(total - toPay)} />
      <AmountRow isWeight title={t('Market.payment.totalPayment')} value={moneyText(toPay)} />
    </Card>
  );
};
