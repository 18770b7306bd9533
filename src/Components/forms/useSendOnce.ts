import { mayHaveArrived } from '../../api/lostAnswers';
import type { RequestFailure } from '../../api/records/reply';
import { unlessGone } from '../../api/unlessGone';
import { useKept } from '../../session/useKept';
import { isSame } from '../../utils/isSame';
import { askToSendBoth } from './askToSendBoth';

type Options<Thing, Stored> = {
  /**
   * The form's draft key. Like the draft, the record of a send without an answer survives an
   * expired session.
   */
  draft: string;
  /** `since` is when the doctor first sent the thing. */
  send: (thing: Thing, since: Date) => Promise<Stored>;
  /**
   * Looks on the server for a thing whose answer was lost: the doctor's own, as a colleague may have
   * sent one like it.
   */
  find: (thing: Thing, since: Date) => Promise<Stored | undefined>;
  /**
   * Changes the stored thing into what the doctor has typed since. Without it he is asked what to
   * do.
   */
  edit?: (stored: NonNullable<Stored>, thing: Thing) => Promise<unknown>;
  /** Whether `edit` can make this change; by default it can make all. */
  canEdit?: (former: Thing, thing: Thing) => boolean;
  /** Takes back what can't be edited, so that the new thing takes its place. */
  withdraw?: (stored: NonNullable<Stored>) => Promise<unknown>;
  /** Whether the new thing can stand beside the former; by default it always can. */
  canAdd?: (former: Thing, thing: Thing) => boolean;
  /** How the doctor recognises what has arrived. A text speaks for itself. */
  describe?: (thing: Thing) => string;
  /**
   * The form stays open for the next thing (a chat, a list of entries), so changed text may be a
   * new one: ask the doctor.
   */
  isForMany?: boolean;
};

type Sent<Thing, Stored> = {
  thing: Thing;
  since: Date;
  /** Set once we have found it on the server and begun to edit it there. */
  stored?: NonNullable<Stored>;
};

/**
 * Sends something that must not be stored twice. If the answer to a send was lost, the next try
 * first looks whether the thing has arrived, and then keeps or edits that one instead of sending
 * again. While the server can't be asked, nothing is sent.
 */
export const useSendOnce = <Thing, Stored>(options: Options<Thing, Stored>) => {
  const { draft, send, find, edit, withdraw, isForMany = false } = options;
  const { canEdit = () => true, canAdd = () => true, describe } = options;
  const unanswered = useKept<Sent<Thing, Stored>>(`${draft}/sent`);
  const remember = unanswered.write;

  /**
   * Deals with an earlier send that got no answer. Returns the stored thing, or nothing if it never
   * arrived or the doctor wants to send another one besides.
   */
  const settle = async (former: Sent<Thing, Stored>, thing: Thing) => {
    const isChanged = !isSame(former.thing, thing);
    const stored = former.stored ?? (await find(former.thing, former.since));
    if (!stored || !(isChanged || former.stored)) return stored;
    // An edit that got no answer is made again.
    const change = edit && (!isChanged || canEdit(former.thing, thing)) ? edit : undefined;
    const answer =
      isChanged && (isForMany || !change)
        ? await askToSendBoth({
            first: typeof former.thing === 'string' ? former.thing : describe?.(former.thing),
            canReplace: !!(change ?? withdraw),
            canAdd: canAdd(former.thing, thing),
          })
        : 'replace';
    if (answer === 'both') return undefined;
    if (answer === 'keep') return stored;
    if (!change) {
      await withdraw?.(stored).catch(unlessGone);
      return undefined;
    }
    // The answer to this edit may get lost as well, and then `find` with the old text would no
    // longer find it.
    remember({ ...former, thing, stored });
    await change(stored, thing).catch((failure: RequestFailure) => {
      if (failure.response?.status === 404) remember();
      throw failure;
    });
    return stored;
  };

  const sendNew = async (thing: Thing, former?: Sent<Thing, Stored>) => {
    const since = former && isSame(former.thing, thing) ? former.since : new Date();
    // Remember it before sending: the session, and with it the form, may end before the answer
    // comes.
    remember({ thing, since });
    return send(thing, since).catch((failure) => {
      if (!mayHaveArrived(failure)) remember(former);
      throw failure;
    });
  };

  return async (thing: Thing): Promise<Stored> => {
    const former = unanswered.read();
    const stored = (former && (await settle(former, thing))) ?? (await sendNew(thing, former));
    unanswered.end();
    return stored;
  };
};
