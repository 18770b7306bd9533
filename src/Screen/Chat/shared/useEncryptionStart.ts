/*
 * Starts the encryption while its screen is in focus and puts the client into the store, from
 * which isReady follows. Each attempt is repeated up to three times, two seconds apart, before it
 * counts as failed.
 */
import { useIsFocused } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import { startEncryption } from '../../../session/encryption/startEncryption';
import { setEthreeAction } from '../../../store/actions';
import { useAppDispatch, useAppSelector } from '../../../store/store';

/** The encryption, started here when nobody else is starting it. */
export const useEncryptionStart = (onFailure?: () => void) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { ethree, loading } = useAppSelector((state) => state.EThreeReducer);
  const { mutate, isPending, isError } = useMutation({
    mutationFn: startEncryption,
    retry: 3,
    retryDelay: 2000,
    onSuccess: (client) => dispatch(setEthreeAction(client)),
    onError: onFailure,
  });

  // Without isError the effect would start over after each failure. retry calls mutate directly,
  // so these conditions don't hold it back.
  const isNeeded = isFocused && !ethree && !loading && !isPending && !isError;
  useEffect(() => {
    if (isNeeded) mutate();
  }, [isNeeded, mutate]);

  return { isReady: !!ethree, hasFailed: isError, retry: mutate };
};
