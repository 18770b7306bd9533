import { createStore } from 'zustand/vanilla';

/** Whether the doctor can't be heard in the call that runs: he has no microphone or refused it. */
export const noMicrophone = createStore(() => false);
