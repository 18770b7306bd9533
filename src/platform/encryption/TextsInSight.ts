import type { Channel, DecryptedText, Message } from './DecryptedTexts';
import { isMissingKey } from './missingKey';
import { isUnreachable } from './unreachable';

type Reader = { message: Message; channel: Channel; onChange: () => void };

type Texts = {
  read(message: Message, channel: Channel): DecryptedText | undefined;
  decrypt(message: Message, channel: Channel): Promise<unknown>;
};

/** In milliseconds, before each further try; the last one repeats */
const PAUSES = [2000, 4000, 8000, 15_000];

/** For some old messages the keys are lost, so texts that failed for another reason wait longer. */
const OTHERS_EVERY = 4;

/** The network comes back by itself, and a colleague's phone hands a key over when it is opened. */
const isForNow = (failure: Error) => isUnreachable(failure) || isMissingKey(failure);

/**
 * Keeps trying to decrypt the messages that are on the screen, and tells their components when one
 * can be read.
 */
export class TextsInSight {
  private readonly readers = new Set<Reader>();
  private readonly texts: Texts;
  private timer?: ReturnType<typeof setTimeout>;
  private tries = 0;

  constructor(texts: Texts) {
    this.texts = texts;
  }

  /** Adds a message that is being shown. Returns a function that removes it. */
  add(reader: Reader) {
    this.readers.add(reader);
    const result = this.texts.read(reader.message, reader.channel);
    if (!result) void this.texts.decrypt(reader.message, reader.channel);
    else if ('failure' in result) this.tryLater();
    return () => void this.readers.delete(reader);
  }

  tell({ id }: Message, result: DecryptedText) {
    for (const { message, onChange } of [...this.readers]) if (message.id === id) onChange();
    if (!('failure' in result)) return;
    this.begin();
    this.tryLater();
  }

  /** Call this when the connection is back or keys have arrived. */
  async tryAgain() {
    this.begin();
    await this.decryptAll(() => true);
    this.tryLater();
  }

  private begin() {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.tries = 0;
  }

  private tryLater() {
    if (this.timer || this.unreadable().length === 0) return;
    const pause = PAUSES[Math.min(this.tries, PAUSES.length - 1)];
    this.timer = setTimeout(async () => {
      this.timer = undefined;
      this.tries += 1;
      const isTimeForAll = this.tries % OTHERS_EVERY === 0;
      await this.decryptAll((failure) => isTimeForAll || isForNow(failure));
      this.tryLater();
    }, pause);
  }

  private unreadable() {
    return [...this.readers].flatMap(({ message, channel }) => {
      const result = this.texts.read(message, channel);
      return result && 'failure' in result ? { message, channel, failure: result.failure } : [];
    });
  }

  private decryptAll(isWorthIt: (failure: Error) => boolean) {
    const chosen = this.unreadable().filter(({ failure }) => isWorthIt(failure));
    return Promise.all(chosen.map(({ message, channel }) => this.texts.decrypt(message, channel)));
  }
}
