import { type NotificationTaskPayload, registerTaskAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

const TASK = 'push-messages';

type Payload = Exclude<NotificationTaskPayload, { actionIdentifier: string }>;

/** Hears of pushes also while the app is away. The phone lets it work until `work` is done. */
export const onPushTask = (work: (push: Payload, isAway: boolean) => unknown) => {
  defineTask<NotificationTaskPayload>(TASK, async ({ data, executionInfo }) => {
    // Taps are reported elsewhere.
    if ('actionIdentifier' in data) return;
    await work(data, executionInfo.appState === 'background');
  });
  registerTaskAsync(TASK).catch(() => {});
};
