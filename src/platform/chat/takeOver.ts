import type { Listenable } from './Listenable';
import type { ChatEvent } from './records';

type Follower = Pick<Listenable, 'on'> & { follow(event: ChatEvent): void };

/**
 * Waits for an answer, has it taken over, and then lets the channels follow once more what has
 * happened since it was asked for: the answer may be older than that.
 */
export const takeOver = async <Answer>(
  follower: Follower,
  request: Promise<Answer>,
  take: (answer: Answer) => void,
) => {
  const heard: ChatEvent[] = [];
  const subscription = follower.on((event) => {
    // What this phone tells of its own messages may be out of date by then.
    if (!event.message?.status) heard.push(event);
  });
  try {
    const answer = await request;
    take(answer);
    for (const event of heard) follower.follow(event);
    return answer;
  } finally {
    subscription.unsubscribe();
  }
};
