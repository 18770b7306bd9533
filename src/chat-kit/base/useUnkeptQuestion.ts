import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { useUnloadQuestion } from '../../utils/useUnloadQuestion';

const nothing = createStore<{ names: string[] }>(() => ({ names: [] }));

/** Before the page goes: whether to lose what the doctor has written and a full browser can't keep */
export const useUnkeptQuestion = (offlineStore?: ChatStore) =>
  useUnloadQuestion(useStore(offlineStore?.unkept ?? nothing, ({ names }) => names.length > 0));
