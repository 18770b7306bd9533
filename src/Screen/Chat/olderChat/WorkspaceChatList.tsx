/*
 * Switches between the list of conversations and the picker for a new message, which takes the
 * place of header and list while it is open. The chat query feeds the list and also serves its
 * refresh, and the tab's name is put into the store whenever the screen gains focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { Loaded } from '../../../Components/lists/Loaded';
import { setTabStack } from '../../../store/actions';
import { useAppDispatch } from '../../../store/store';
import { ConversationList } from './parts/ConversationList';
import { NewMessagePicker } from './parts/NewMessagePicker';
import { WorkspaceHeader } from './parts/WorkspaceHeader';
import { useChat } from './useChat';
import { useUnreadCounts } from './useUnreadCounts';

/** The chat tab of doctors who only attend conferences: the conversations of the older chat. */
export default function WorkspaceChatList() {
  const dispatch = useAppDispatch();
  const [isPicking, setPicking] = useState(false);
  const { query } = useChat();
  useUnreadCounts();

  // useFocusEffect needs a stable callback, or it would run again after each render; void keeps
  // the dispatch's result from being taken for a cleanup function.
  useFocusEffect(useCallback(() => void dispatch(setTabStack('ChatScreen')), [dispatch]));
  const closePicker = useCallback(() => setPicking(false), []);

  return (
    <ScreenFrame>
      {isPicking ? (
        <NewMessagePicker onClose={closePicker} />
      ) : (
        <>
          <WorkspaceHeader />
          <Loaded query={query}>
            {(list) => (
              <ConversationList
                list={list}
                onRefresh={query.refetch}
                onNewMessage={() => setPicking(true)}
              />
            )}
          </Loaded>
        </>
      )}
    </ScreenFrame>
  );
}
