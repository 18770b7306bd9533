import { useState } from 'react';
import type { Dong } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import { tell } from '../../../utils/tell';
import { usePointBalance } from '../points/queries';
import { pointsFor } from './records';

/** Whether the doctor pays with his points, which he can only do for the whole sum */
export const usePoints = (total: Dong) => {
  const balance = usePointBalance();
  const { isEnough, points: needed, rate } = pointsFor(total, balance.data);
  const [isWanted, setWanted] = useState(false);
  const isUsed = isWanted && isEnough;

  return {
    balance,
    /** What the sum costs in points; all of his points if they aren't enough */
    needed,
    rate,
    isUsed,
    spent: isUsed ? needed : 0,

    use: (isOn: boolean) => {
      if (isEnough) setWanted(isOn);
      else tell(translate('Market.payment.pointNotEnough'), { at: 'bottom' });
    },

    /**
     * Asks the server whether the points still suffice: they may have been spent on another device.
     */
    areGone: async () => {
      const { data } = await balance.refetch();
      const isGone = isUsed && !pointsFor(total, data).isEnough;
      if (isGone) setWanted(false);
      return isGone;
    },
  };
};
