import { taskQueue } from '../../utils/taskQueue';
import { JsonString } from '../../utils/text';
import { phoneStorage } from './phoneStorage';

type Failure = { response?: { status: number } };

/** A refusal, as of a session that has ended, would be the same the next time. */
const isRefusal = ({ response }: Failure) => !!response && response.status < 500;

/**
 * Requests that must reach a server some day, after a sign-out too: until they have an answer they
 * wait, sealed, on the phone.
 */
export const owedRequests = <Entry>(key: string, send: (entry: Entry) => Promise<unknown>) => {
  const inTurn = taskQueue();
  const read = async () => JsonString<Entry[]>(await phoneStorage.getItem(key)) ?? [];
  const write = (entries: Entry[]) =>
    entries.length > 0
      ? phoneStorage.setItem(key, JSON.stringify(entries))
      : phoneStorage.removeItem(key);

  /** Resolves with whether there were any. */
  const sendAll = async () => {
    const entries = await read();
    const areOwed = entries.length > 0;
    while (entries[0]) {
      await send(entries[0]).catch((failure: Failure) => {
        if (!isRefusal(failure)) throw failure;
      });
      entries.shift();
      await write(entries);
    }
    return areOwed;
  };

  return {
    add: (entry: Entry) =>
      inTurn(async () => {
        await write([...(await read()), entry]);
        await sendAll();
      }),
    sendAll: () => inTurn(sendAll),
    /** Sends what makes these needless: none of them may arrive after it. */
    replace: (isNeedless: (entry: Entry) => boolean, work: () => Promise<unknown>) =>
      inTurn(async () => {
        await work();
        const entries = await read();
        if (entries.some(isNeedless)) await write(entries.filter((entry) => !isNeedless(entry)));
      }),
  };
};
