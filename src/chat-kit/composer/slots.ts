/*
 * Types the parts of the composer as React components. Those without props must get their data by
 * themselves; CooldownTimer is handed its seconds.
 */
import type { ComponentType } from 'react';

/** What the composer is made of */
export type ComposerSlots = {
  AttachButton: ComponentType;
  AutoCompleteSuggestionList: ComponentType;
  CooldownTimer: ComponentType<{ seconds: number }>;
  FileUploadPreview: ComponentType;
  ImageUploadPreview: ComponentType;
  InputEditingStateHeader: ComponentType;
  InputReplyStateHeader: ComponentType;
  SendButton: ComponentType;
  SendMessageDisallowedIndicator: ComponentType;
  ShowThreadMessageInChannelButton: ComponentType;
};
