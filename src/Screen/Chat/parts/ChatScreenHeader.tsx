import { useChatContext } from '../../../chat-kit/root/ChatContext';
import { ChannelHeaderNetworkIndicator } from './ChannelHeaderNetworkIndicator';
import { ScreenHeader } from './ScreenHeader';

/** The header of the chat tab while the chat is starting */
export const ChatScreenHeader = ({ title = 'Chat' }: { title?: string }) => {
  const { isOnline } = useChatContext();
  return (
    <ScreenHeader
      inSafeArea
      titleText={title}
      Title={isOnline === false ? <ChannelHeaderNetworkIndicator titleSize="large" /> : undefined}
      LeftContent={null}
    />
  );
};
