/*
 * Gathers the client, the connection's state, settings, muted users and decryption into one
 * context value and provides it, with the theme, to everything inside. Client and encryption may
 * both be absent at first, and the children are rendered all the same.
 */
import { type ReactNode, useEffect, useMemo } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import type { EThree } from '../../platform/encryption/EThree';
import { ChatContext } from './ChatContext';
import { ThemeProvider, type ThemeStyle } from './theme';
import { useAppSettings } from './useAppSettings';
import { useHeard } from './useHeard';
import { useIsOnline } from './useIsOnline';
import { useUnchanged } from './useUnchanged';

type Props = {
  /** Absent until the doctor is signed in to the chat. */
  client?: ChatClient;
  /** Absent until his encryption has started. */
  encryption?: EThree;
  offlineStore?: ChatStore;
  closeConnectionOnBackground?: boolean;
  style?: ThemeStyle;
  children: ReactNode;
};

/**
 * One array for all renders; a new `[]` each time would differ by identity although nothing
 * changed.
 */
const NONE: never[] = [];

/** Stands around all screens that show something of the chat. */
export const Chat = ({
  client,
  encryption,
  offlineStore,
  closeConnectionOnBackground,
  style,
  children,
}: Props) => {
  const { isOnline, connectionRecovering } = useIsOnline(client, closeConnectionOnBackground);
  // The hooks inside this object run in the order written and must stay unconditional.
  // `DecryptedTexts` is made anew only when `encryption` changes.
  const context = useUnchanged({
    client,
    offlineStore,
    isOnline,
    connectionRecovering,
    appSettings: useAppSettings(client, isOnline, offlineStore),
    mutedUsers: useHeard(client, () => client?.mutedUsers ?? NONE),
    decryptedTexts: useMemo(() => encryption && new DecryptedTexts(encryption), [encryption]),
  });

  useEffect(() => {
    // Only the presence of a store counts here, and the client is told again when either changes.
    client?.configure({ keepUserOnConnectFailure: !!offlineStore });
  }, [client, offlineStore]);

  return (
    <ChatContext value={context}>
      <ThemeProvider style={style}>{children}</ThemeProvider>
    </ChatContext>
  );
};
