import { useState } from 'react';
import { askForNews } from '../../api/useIsOld';

/**
 * For a `RefreshControl`: its spinner shows only while the doctor waits for what he has pulled for.
 * At each other reading, an iPhone would move the texts down to make room for it.
 */
export const usePull = (read: () => Promise<unknown>) => {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    askForNews();
    await read();
    setRefreshing(false);
  };
  return { refreshing, onRefresh };
};
