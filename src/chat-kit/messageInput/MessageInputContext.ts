import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { useStore } from 'zustand';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { createKitContext, useProvided } from '../base/kitContext';
import type { Composer } from '../composer/Composer';
import type { ComposerState } from '../composer/composerState';

export type MessageInputContextValue = {
  channel: ChatChannel;
  composer: Composer;
  inputBox: RefObject<TextInputInstance | null>;
  /** Nobody may write now. */
  disabled: boolean;
  onChange(text: string): void;
  sendMessage(): Promise<void>;
};

export const MessageInputContext = createKitContext<MessageInputContextValue>();

/** The composer and what it can do; none of this changes while the doctor types. */
export const useMessageInputContext = () =>
  useProvided(MessageInputContext, 'MessageInputContext', 'Channel');

/** Something of what is being written. The caller is drawn again only when that changes. */
export const useComposerState = <Value>(select: (state: ComposerState) => Value) =>
  useStore(useMessageInputContext().composer.store, select);
