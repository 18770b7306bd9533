import type { EThree } from './EThree';
import type { Cards } from './records';

/**
 * Asks the server for people's public keys: for all who are wanted in the same moment at once, and
 * for nobody again while the answer is under way.
 */
export class CardRequests {
  private readonly client: Pick<EThree, 'findUsers'>;
  private wanted = new Set<string>();
  private readonly asked = new Map<string, Promise<Cards>>();
  private answer?: Promise<Cards>;

  constructor(client: Pick<EThree, 'findUsers'>) {
    this.client = client;
  }

  /** The answer may hold others, too. */
  find(identity: string) {
    const asked = this.asked.get(identity);
    if (asked) return asked;
    this.wanted.add(identity);
    this.answer ??= new Promise((resolve) => setTimeout(resolve)).then(() => {
      const identities = [...this.wanted];
      this.wanted = new Set();
      this.answer = undefined;
      return this.client.findUsers(identities);
    });
    const answer = this.answer.finally(() => this.asked.delete(identity));
    this.asked.set(identity, answer);
    return answer;
  }
}
