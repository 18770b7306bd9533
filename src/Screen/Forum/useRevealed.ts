import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Id } from '../../api/records/values';
import { toggled } from '../../utils/toggled';

/**
 * The anonymous posts whose authors the doctor has asked to see. They are known to this one screen,
 * and only until he leaves it or reads it anew.
 */
export const useRevealed = () => {
  const [ids, setIds] = useState<Id[]>([]);
  const hideAll = useCallback(() => setIds([]), []);
  useFocusEffect(useCallback(() => hideAll, [hideAll]));
  return {
    isRevealed: (id: Id) => ids.includes(id),
    toggle: (id: Id) => setIds((former) => toggled(former, id)),
    hideAll,
  };
};
