import type { Ref } from 'react';

export type WebChatViewRef = {
  /** One page back in the chat's own history */
  goBack(): void;
};

export type WebChatViewProps = {
  ref: Ref<WebChatViewRef>;
  address: string;
  /** The page may post anything. */
  onMessage: (data: unknown) => void;
  /** The page, and with it its own way back, isn't there. */
  onFailure: () => void;
};
