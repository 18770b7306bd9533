import { useCallback, useMemo } from 'react';
import * as groups from '../../platform/encryption/groupOperations';
import * as keys from '../../platform/encryption/keyOperations';
import * as texts from '../../platform/encryption/textOperations';
import { useAppSelector } from '../../store/store';
import { startEncryption } from './startEncryption';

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
