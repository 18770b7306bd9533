import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import { Card } from '../../../../Components/frame/Card';
import { Loaded } from '../../../../Components/lists/Loaded';
import { useText } from '../../../../i18n/useText';
import { numberWithCommas } from '../../../../utils/counts';
import type { usePoints } from '../usePoints';

export const PointSwitch = ({ points }: { points: ReturnType<typeof usePoints> }) => {
  const t = useText();
  const label = t('Market.payment.pointCanUse', { pointCanUse: numberWithCommas(points.needed) });
  return (
    <Card tx="Market.payment.credit">
      <Loaded isPart query={points.balance}>
        {() => <SwitchRow label={label} isOn={points.isUsed} onSwitch={points.use} />}
      </Loaded>
    </Card>
  );
};
