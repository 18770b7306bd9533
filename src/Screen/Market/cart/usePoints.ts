import { useState } from 'react';
import type { Dong } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import { showToast } from '../../../utils/showToast';
import { usePointBalance } from '../points/queries';
import { pointsFor } from './checkout';

/** Whether the doctor pays with his points; they are worth the whole sum or stay where they are. */
export const usePoints = (total: Dong) => {
  const balance = usePointBalance();
  const { isEnough, points: needed, rate } = pointsFor(total, balance.data);
  const [isWanted, setWanted] = useState(false);
  const isUsed = isWanted && isEnough;

  return {
    balance,
    /** How many the sum costs, or as many as there are */
    needed,
    rate,
    isUsed,
    spent: isUsed ? needed : 0,

    use: (isOn: boolean) => {
      if (isEnough) setWanted(isOn);
      else showToast(false, 'success', translate('Market.payment.pointNotEnough'));
    },

    /** Somebody may have spent them elsewhere. */
    areGone: async () => {
      const { data } = await balance.refetch();
      const isGone = isUsed && !pointsFor(total, data).isEnough;
      if (isGone) setWanted(false);
      return isGone;
    },
  };
};
