import { useEffect, useRef } from 'react';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { getChatList } from '../../../store/actions';
import { store, useAppSelector } from '../../../store/store';
import { Constant } from '../../../utils/Constant';

export const OLDER_CHATS = ['older-chats'];

/** A refusal may come in the place of the list. */
const isList = (answer: object = {}) => 'direct' in answer || 'group' in answer;

const getChats = () =>
  new Promise((resolve, reject) => {
    const onSuccess = (list?: object) =>
      isList(list) ? resolve(list) : reject(new Error('No list'));
    store.dispatch(getChatList({ onSuccess, onError: reject }));
  });

/** Whether the service of the older chat can be asked. */
export const useIsConnected = () =>
  useAppSelector(
    ({ chatReducer }) => chatReducer.statusConnectChat === Constant.TWILIOCHAT_CONNECTION.CONNECTED,
  );

/**
 * The doctor's conversations of the older chat, kept in the store and read anew whenever a screen
 * opens that needs them.
 */
export const useChat = () => {
  const listChat = useAppSelector(({ chatReducer }) => chatReducer.listChat);
  const query = useScreenQuery({ queryKey: OLDER_CHATS, queryFn: getChats });

  // What was written while the service was away reaches the list only this way.
  const { refetch } = query;
  const isConnected = useIsConnected();
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (isConnected && !wasConnected.current) void refetch();
    wasConnected.current = isConnected;
  }, [isConnected, refetch]);

  const isKnown = !!query.data || !!listChat.direct || !!listChat.group;
  return {
    listChat,
    /** Fills in the list. */
    query: { ...query, data: isKnown ? listChat : undefined },
  };
};
