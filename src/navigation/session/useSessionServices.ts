/*
 * Connects the chats and reports the visit for each online session. Offline the session is null,
 * so a reconnection runs all of it again.
 */
import { useEffect } from 'react';
import { request } from '../../api/request';
import { chatConnection } from '../../platform/chat/chatConnection';
import { TwilioService } from '../../platform/olderChat/TwilioService';
import { useOnlineSession } from './useOnlineSession';

/**
 * Handles its own failure, since the effect doesn't wait for it.
 */
const trackVisit = () =>
  request()
    .trackPatientVisit()
    .catch((failure: Error) => console.log('err trackUserVisit:', failure.message));

/** Joins the doctor to the chats, again whenever the network is back. */
export const useSessionServices = () => {
  const session = useOnlineSession();
  useEffect(() => {
    if (!session) return;
    chatConnection.switchUser(session);
    // A client that already exists is kept on reconnection.
    if (!TwilioService.chatClient) TwilioService.getInstance().initializeChatClient(session);
    trackVisit();
  }, [session]);
};
