import { useCallback, useMemo } from 'react';
import * as others from '../../platform/encryption/contractOnly';
import { findUsers } from '../../platform/encryption/findUsers';
import * as groups from '../../platform/encryption/groupOperations';
import { justEncrypt } from '../../platform/encryption/justEncrypt';
import { useAppSelector } from '../../store/store';
import { startEncryption } from './startEncryption';

/**
 * For the contract alone: the encryption for screens, none of which asks for it. All operations but
 * `initEthree` stay the same from draw to draw.
 */
export const useE3kit = () => {
  const { ethree: eThree, loading } = useAppSelector((state) => state.EThreeReducer);
  /** Nothing while somebody else is starting it. The caller stores the client. */
  const initEthree = useCallback(
    async () => (loading ? undefined : await startEncryption()),
    [loading],
  );
  return useMemo(
    () => ({ eThree, initEthree, findUsers, justEncrypt, ...groups, ...others }),
    [eThree, initEthree],
  );
};
