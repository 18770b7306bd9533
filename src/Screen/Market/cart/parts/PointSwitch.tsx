import type { EcomPointBalance } from '../../../../api/records/market';
import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import { Card } from '../../../../Components/frame/Card';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { useText } from '../../../../i18n/useText';
import { numberWithCommas } from '../../../../utils/counts';

type Props = {
  balance: Loading<EcomPointBalance>;
  /** How many would be spent */
  points: number;
  isOn: boolean;
  onSwitch: (isOn: boolean) => void;
};

export const PointSwitch = ({ balance, points, isOn, onSwitch }: Props) => {
  const t = useText();
  const label = t('Market.payment.pointCanUse', { pointCanUse: numberWithCommas(points) });
  return (
    <Card tx="Market.payment.credit">
      <Loaded isPart query={balance}>
        {() => <SwitchRow label={label} isOn={isOn} onSwitch={onSwitch} />}
      </Loaded>
    </Card>
  );
};
