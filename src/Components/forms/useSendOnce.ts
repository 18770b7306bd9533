import { mayHaveArrived } from '../../api/lostAnswers';
import type { RequestFailure } from '../../api/records/reply';
import { useKept } from '../../session/useKept';
import { askToSendBoth } from '../../utils/askToSendBoth';
import { isSame } from '../../utils/isSame';

type Options<Thing, Stored> = {
  /** The form's own name: under it an unanswered send outlives an expired session, as its draft does. */
  draft: string;
  /** `since` is when the doctor first sent the thing. */
  send: (thing: Thing, since: Date) => Promise<Stored>;
  /** The thing on the server, if it has arrived after all. */
  find: (thing: Thing, since: Date) => Promise<Stored | undefined>;
  /** Makes the one on the server what the doctor wants by now. Without it he is asked. */
  edit?: (stored: NonNullable<Stored>, thing: Thing) => Promise<unknown>;
  /** Where not every change can be made. */
  canEdit?: (former: Thing, thing: Thing) => boolean;
  /** The form writes one after the other: the changed one may be the next, and he is asked. */
  isForMany?: boolean;
};

type Sent<Thing, Stored> = {
  thing: Thing;
  since: Date;
  /** Found on the server, where it may have been changed since. */
  stored?: NonNullable<Stored>;
};

/**
 * Sends what a form must not bring to the server twice. Only the answer may have got lost: whoever
 * tries again, with the same entries or changed ones, gets the one that is there already. While
 * nobody can tell whether there is one, nothing more is sent.
 */
export const useSendOnce = <Thing, Stored>(options: Options<Thing, Stored>) => {
  const { draft, send, find, edit, canEdit = () => true, isForMany = false } = options;
  const unanswered = useKept<Sent<Thing, Stored>>(`${draft} sent`);
  const remember = unanswered.write;

  /** The former one as the doctor wants it now, or nothing when there is none or he wants both. */
  const settle = async (former: Sent<Thing, Stored>, thing: Thing) => {
    const isChanged = !isSame(former.thing, thing);
    const stored = former.stored ?? (await find(former.thing, former.since));
    if (!stored || !(isChanged || former.stored)) return stored;
    const change = edit && canEdit(former.thing, thing) ? edit : undefined;
    if (isChanged && (isForMany || !change) && (await askToSendBoth(!!change))) return undefined;
    if (!change) return stored;
    // This answer may get lost, too, and nobody would find it by its former words.
    remember({ ...former, thing, stored });
    await change(stored, thing).catch((failure: RequestFailure) => {
      if (failure.response?.status === 404) remember();
      throw failure;
    });
    return stored;
  };

  const sendNew = async (thing: Thing, former?: Sent<Thing, Stored>) => {
    const since = former && isSame(former.thing, thing) ? former.since : new Date();
    // Before it goes: the session may end, and the form with it, before the answer comes.
    remember({ thing, since });
    return send(thing, since).catch((failure) => {
      if (!mayHaveArrived(failure)) remember(former);
      throw failure;
    });
  };

  return async (thing: Thing): Promise<Stored> => {
    const former = unanswered.read();
    const stored = (former && (await settle(former, thing))) ?? (await sendNew(thing, former));
    remember();
    return stored;
  };
};
