/*
 * Gives a component the voice call state from the Redux store, along with a function that
 * dispatches partial changes to it.
 */
import { useCallback } from 'react';
import { updateDataVoiceCall } from '../../store/actions';
import type { VoiceInfo } from '../../store/records';
import { useAppDispatch, useAppSelector } from '../../store/store';

/** The state of the voice call that all screens share. */
export const useVoice = () => {
  const dispatch = useAppDispatch();
  const voiceInfo = useAppSelector((state) => state.voiceReducer.voiceInfo);
  // Stays the same function between renders, so effects can depend on it.
  const updateVoiceInfo = useCallback(
    (changes: Partial<VoiceInfo>) => void dispatch(updateDataVoiceCall({ ...changes })),
    [dispatch],
  );
  return { voiceInfo, updateVoiceInfo };
};
