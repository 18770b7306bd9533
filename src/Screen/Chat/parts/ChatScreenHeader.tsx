import { useChatContext } from '../../../chat-kit/base/ChatContext';
import { ChannelHeaderNetworkIndicator } from './ChannelHeaderNetworkIndicator';
import { ScreenHeader } from './ScreenHeader';

/** The header of the list of chats while the chat is starting */
export const ChatScreenHeader = ({ showBack }: { showBack: boolean }) => {
  const { isOnline } = useChatContext();
  return (
    <ScreenHeader
      titleText="Chat"
      Title={isOnline === false ? <ChannelHeaderNetworkIndicator titleSize="large" /> : undefined}
      LeftContent={showBack ? undefined : null}
    />
  );
};
