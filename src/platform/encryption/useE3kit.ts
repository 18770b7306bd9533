import { useCallback, useMemo } from 'react';
import { useAppSelector } from '../../store/store';
import * as groups from './groupOperations';
import * as keys from './keyOperations';
import { startEncryption } from './startEncryption';
import * as texts from './textOperations';

/** The encryption for screens. All operations but `initEthree` stay the same from draw to draw. */
export const useE3kit = () => {
  const { ethree: eThree, loading } = useAppSelector((state) => state.EThreeReducer);
  /** Nothing while somebody else is starting it. The caller stores the client. */
  const initEthree = useCallback(
    async () => (loading ? undefined : await startEncryption()),
    [loading],
  );
  return useMemo(
    () => ({ eThree, initEthree, ...keys, ...groups, ...texts }),
    [eThree, initEthree],
  );
};
