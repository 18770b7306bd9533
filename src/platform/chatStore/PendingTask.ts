import type { ChatMessage, MessageToSend } from '../chat/records';

/** Something that the doctor has done and the service hasn't confirmed, or has refused. */
export type PendingTask = {
  channelId: string;
  channelType: string;
  messageId: string;
} & (
  | { type: 'send-message'; payload: [] }
  | { type: 'delete-message'; payload: [] }
  // With the text that the doctor had before him
  | { type: 'update-message'; payload: [MessageToSend & { id: string }, before: string] }
  | {
      type: 'send-reaction';
      payload: [{ type: string }, { enforce_unique?: boolean }, before: string];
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
