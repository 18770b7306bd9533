/*
 * Makes the objects the chat screens share and provides them through ChatContext. The client, the
 * encryption and the store may arrive after the first render, so what is derived from them is made
 * anew when its source changes.
 */
import { type ReactNode, useEffect, useMemo } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import type { EThree } from '../../platform/encryption/EThree';
import { ChatContext, type OpenFile } from './ChatContext';
import { PagedChannels } from './PagedChannels';
import { useAppSettings } from './useAppSettings';
import { useHeard } from './useHeard';
import { useIsOnline } from './useIsOnline';
import { useKeysAhead } from './useKeysAhead';
import { useKeysForNewcomers } from './useKeysForNewcomers';
import { useUnchanged } from './useUnchanged';
import { useUnkeptQuestion } from './useUnkeptQuestion';

type Props = {
  /** Absent until the doctor is signed in to the chat. */
  client?: ChatClient;
  /** Absent until his encryption has started. */
  encryption?: EThree;
  offlineStore?: ChatStore;
  openFile: OpenFile;
  children: ReactNode;
};

/**
 * One array for all renders: a fresh [] each time would count as a different value.
 */
const NONE: never[] = [];

/** Stands around all screens that show something of the chat. */
export const Chat = ({ client, encryption, offlineStore, openFile, children }: Props) => {
  const isOnline = useIsOnline(client);
  const decryptedTexts = useMemo(() => encryption && new DecryptedTexts(encryption), [encryption]);
  // Runs when the connection returns, and also when the encryption starts while the chat is
  // already connected.
  useEffect(() => {
    if (isOnline) decryptedTexts?.tryAgain();
  }, [isOnline, decryptedTexts]);
  useUnkeptQuestion(offlineStore);
  useKeysAhead(client, decryptedTexts);
  useKeysForNewcomers(client, decryptedTexts);
  // A list belongs to one client and one store; if either changes, a new list takes over.
  const paged = useMemo(
    () => client && new PagedChannels(client, offlineStore),
    [client, offlineStore],
  );
  // start() returns its own stop function, which React calls before the next list starts and on
  // unmounting.
  useEffect(() => paged?.start(), [paged]);
  const context = useUnchanged({
    client,
    paged,
    offlineStore,
    openFile,
    isOnline,
    appSettings: useAppSettings(client, isOnline, offlineStore),
    mutedUsers: useHeard(client, () => client?.mutedUsers ?? NONE),
    decryptedTexts,
  });

  return <ChatContext value={context}>{children}</ChatContext>;
};
