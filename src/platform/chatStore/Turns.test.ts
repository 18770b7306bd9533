/*
 * Asks one `Turns` again and again which task may go, with a bare client whose `line` is swapped
 * to act as a new connection. The order of the calls matters, since asking is what starts an
 * upload's minute.
 */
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
  // The reaction waits because its own message is still ahead of it in the queue.
  expect(next(...waiting.slice(1), task('urgent', 'send-reaction'))).toBeUndefined();

  jest.advanceTimersByTime(50_000);
  // Another object drops the 50 seconds so far. The next call starts the minute again, so the film
  // is late after 110 seconds, not 60.
  client.line = {};
  expect(next(...waiting.slice(1))).toBeUndefined();
  jest.advanceTimersByTime(50_000);
  expect(onLate).not.toHaveBeenCalled();
  jest.advanceTimersByTime(10_000);
  expect(onLate).toHaveBeenCalledWith('ward');
  expect(next(...waiting.slice(1))).toBe('urgent');
});

test('a photo that the service does not take holds up nothing, the next film still does', () => {
  const client = { connection: { isHealthy: true }, line: {} };
  const turns = new Turns(client as never, () => {});
  const [photo, film] = [task('photo', 'send-message', 1), task('film', 'send-message', 1)];
  const text = task('text', 'send-message');
  expect(turns.next([photo, text])).toBeUndefined();
  // Marks the photo alone, so a film asked about later still holds the text.
  turns.letPass(photo);
  expect(turns.next([photo, text])).toBe(text);
  expect(turns.next([photo, film, text])).toBeUndefined();
  turns.stop();
});
