import { useIsFocused } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { useChatContext } from '../../chat-kit/root/ChatContext';
import { translate } from '../../i18n/i18n';
import { chatConnection } from '../../platform/chat/chatConnection';
import { startEncryption } from '../../session/encryption/startEncryption';
import { useSession } from '../../session/useSession';
import { setEthreeAction } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/store';
import { showToast } from '../../utils/showToast';

/** The encryption, started here when nobody else is starting it. */
const useEncryptionStart = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { ethree, loading } = useAppSelector((state) => state.EThreeReducer);
  const { mutate, isPending, isError } = useMutation({
    mutationFn: startEncryption,
    retry: 3,
    retryDelay: 2000,
    onSuccess: (client) => dispatch(setEthreeAction(client)),
    onError: () =>
      showToast(true, 'success', translate('common.alert'), translate('Channel.cannotStart')),
  });

  const isNeeded = isFocused && !ethree && !loading && !isPending && !isError;
  useEffect(() => {
    if (isNeeded) mutate();
  }, [isNeeded, mutate]);

  return { isReady: !!ethree, hasFailed: isError, retry: mutate };
};

/** Whether the chat can be shown: the doctor has his keys here, and is signed in to the service. */
export const useChatStart = () => {
  const session = useSession();
  const { client, isOnline } = useChatContext();
  const isConnecting = useStore(chatConnection, (state) => state.isConnecting);
  const encryption = useEncryptionStart();

  const retry = () => {
    if (!encryption.isReady) encryption.retry();
    if (!client && session) chatConnection.switchUser(session);
  };
  return {
    isReady: encryption.isReady && !!client,
    hasFailed: encryption.hasFailed || isOnline === false || (!client && !isConnecting),
    retry,
  };
};
