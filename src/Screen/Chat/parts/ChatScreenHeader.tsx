import { useChatContext } from '../../../chat-kit/base/ChatContext';
import { ChannelHeaderNetworkIndicator } from './ChannelHeaderNetworkIndicator';
import { ScreenHeader } from './ScreenHeader';

/** The header of the chat tab while the chat is starting */
export const ChatScreenHeader = () => {
  const { isOnline } = useChatContext();
  return (
    <ScreenHeader
      titleText="Chat"
      Title={isOnline === false ? <ChannelHeaderNetworkIndicator titleSize="large" /> : undefined}
      LeftContent={null}
    />
  );
};
