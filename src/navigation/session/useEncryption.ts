import { useEffect } from 'react';
import { startEncryption } from '../../platform/encryption/startEncryption';
import { setEthreeAction } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/store';
import { useOnlineSession } from './useOnlineSession';

/** Has the chats readable by the time they open. A failed start is tried again when the network is back. */
export const useEncryption = () => {
  const dispatch = useAppDispatch();
  const token = useOnlineSession()?.jwtToken;
  const hasClient = useAppSelector((state) => !!state.EThreeReducer.ethree);
  useEffect(() => {
    if (!token || hasClient) return;
    dispatch(setEthreeAction());
    console.log('try to init VirgilSecurity');
    startEncryption().then(
      (client) => {
        console.log('Try get me');
        dispatch(setEthreeAction(client));
      },
      (failure) => {
        console.log(`The encryption has not started: ${failure}`);
        dispatch(setEthreeAction(null));
      },
    );
  }, [token, hasClient, dispatch]);
};
