import type { ChatMessage, MessageToSend, Time } from '../chat/records';

/** Something that the doctor has done and the service hasn't confirmed, or has refused. */
export type PendingTask = {
  channelId: string;
  channelType: string;
  messageId: string;
} & (
  | { type: 'send-message'; payload: [] }
  // With the last correction that the doctor had before him
  | { type: 'delete-message'; payload: [corrected?: Time] }
  | { type: 'update-message'; payload: [MessageToSend & { id: string }, corrected?: Time] }
  | {
      type: 'send-reaction';
      payload: [{ type: string }, { enforce_unique?: boolean }, corrected?: Time];
    }
  | { type: 'delete-reaction'; payload: [type: string] }
);

export type WaitingTask = PendingTask & {
  createdAt: string;
  /** Its message waits for files that only this phone has; 0 or 1. */
  hasFiles: number;
  /** Only of a task that isn't stored: the message as it will be afterwards */
  message?: ChatMessage;
};

export const taskKey = ({ messageId, type, createdAt }: WaitingTask) => [
  messageId,
  type,
  createdAt,
];

export const idOf = (task: WaitingTask) => taskKey(task).join();
