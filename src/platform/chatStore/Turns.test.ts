import type { PendingTask, WaitingTask } from './PendingTask';
import { Turns } from './Turns';

const task = (messageId: string, type: PendingTask['type'], hasFiles = 0) =>
  ({ channelId: 'ward', messageId, type, hasFiles }) as WaitingTask;

test('texts wait a minute for a film that goes up, on a line that holds; what else he does does not', () => {
  jest.useFakeTimers();
  const client = { connection: { isHealthy: true }, line: {} };
  const onLate = jest.fn();
  const turns = new Turns(client as never, onLate);
  const film = task('film', 'send-message', 1);
  const waiting = [task('first', 'send-message'), film, task('urgent', 'send-message')];
  const next = (...tasks: WaitingTask[]) => turns.next(tasks)?.messageId;

  expect(next(...waiting)).toBe('first');
  expect(next(...waiting.slice(1))).toBeUndefined();
  expect(next(...waiting.slice(1), task('wrong', 'delete-message'))).toBe('wrong');
  expect(next(...waiting.slice(1), task('urgent', 'send-reaction'))).toBeUndefined();

  jest.advanceTimersByTime(50_000);
  client.line = {};
  expect(next(...waiting.slice(1))).toBeUndefined();
  jest.advanceTimersByTime(50_000);
  expect(onLate).not.toHaveBeenCalled();
  jest.advanceTimersByTime(10_000);
  expect(onLate).toHaveBeenCalledWith('ward');
  expect(next(...waiting.slice(1))).toBe('urgent');
});
