import { useText } from '../../../../i18n/useText';
import { numberWithCommas } from '../../../../utils/numbers';
import { Card } from '../../parts/Card';
import { SwitchRow } from '../../parts/SwitchRow';

type Props = { points: number; isOn: boolean; onSwitch: (isOn: boolean) => void };

export const PointSwitch = ({ points, isOn, onSwitch }: Props) => {
  const t = useText();
  const label = t('Market.payment.pointCanUse', { pointCanUse: numberWithCommas(points) });
  return (
    <Card title="Market.payment.credit">
      <SwitchRow label={label} isOn={isOn} onSwitch={onSwitch} />
    </Card>
  );
};
