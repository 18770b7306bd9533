import { navigateToChannel } from '../navigation/navigateToChannel';
import { navigate } from '../navigation/navigationService';
import { whenAppIsOpen } from '../navigation/whenAppIsOpen';
import type { OpenHandler } from '../platform/push/localNotificationService';
import type { OpenedNotice, PushData } from '../platform/push/records';
import { type NoticeRoute, noticeRoute } from '../Screen/Notification/noticeKinds';
import { offerCallBack } from '../session/calls/offerCallBack';
import { refreshScreens } from '../utils/refreshScreens';

const CONVERSATION_DELAY = 800;

let conversationTimer: ReturnType<typeof setTimeout> | undefined;

const openConversation = ({ conversation_sid, conversation_title }: PushData) => {
  navigate('ChatStack');
  navigate('TwilioChatRoom', {
    isFromNotice: true,
    channelId: conversation_sid,
    channelName: conversation_title,
  });
};

/** A push has its texts in the data or beside them, a notice of the app has them in itself. */
const textsOf = ({ data, notification, title, message }: OpenedNotice) => ({
  data,
  title: notification?.title ?? title,
  message: notification?.body ?? message,
});

const openNoticeRoute = ({ name, params }: NoticeRoute) => {
  navigate(name, params);
  // The screen may have been open already, without the news.
  refreshScreens();
};

/** Opens the screen of a push message or a local notice that the doctor has tapped. */
export const routeNotification: OpenHandler = (_text, _origin, notice) => {
  const { data = {} } = notice;
  const { channel_id } = data;
  if (channel_id) {
    whenAppIsOpen(() => navigateToChannel(channel_id));
    return;
  }
  if (data.conversation_sid) {
    // Of several that are tapped in a row only the last one opens.
    clearTimeout(conversationTimer);
    conversationTimer = setTimeout(
      () => whenAppIsOpen(() => openConversation(data)),
      CONVERSATION_DELAY,
    );
    return;
  }
  const { missed_call } = data;
  if (missed_call) {
    const { title, message } = textsOf(notice);
    whenAppIsOpen(() => void offerCallBack(missed_call, title, message));
    return;
  }
  const route = noticeRoute(data.class, textsOf(notice));
  if (route) whenAppIsOpen(() => openNoticeRoute(route));
};
