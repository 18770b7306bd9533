/*
 * Keeps a change of membership waiting until it is confirmed. `ask` and `askToLeave` store a
 * question together with the function to run; `confirm` clears both and hands the function to
 * `change`, while `close` just drops them. Letting in and taking out compare the list with the
 * back end, the one after a failure and the other beforehand.
 */
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { Circle, CircleMember } from '../../../api/records/circles';
import { thenReload } from '../../../api/reload';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import {
  admitMember,
  endMembership,
  reloadCircle,
  reloadCircleList,
  useReadMembership,
} from '../queries';
import { CircleMemberStatus } from '../records';
import { memberTexts } from '../shared/memberTexts';
import { useCircleChange } from '../shared/useCircleChange';

export type MemberAction = 'accept' | 'reject' | 'revoke' | 'delete';

/** What stands before and after the member's name */
const questions: Record<MemberAction, [before: TextKey, after: TextKey]> = {
  accept: ['CircleDetail.acceptMember', 'CircleDetail.joinCircle'],
  reject: ['CircleDetail.rejectMember', 'CircleDetail.joinCircle'],
  revoke: ['CircleDetail.notInviteMember', 'CircleDetail.joinCircle2'],
  delete: ['CircleDetail.removeMember', 'CircleDetail.fromCircle'],
};

export type Question = { before: string; name?: string; after?: string };

type Asked = { question: Question; run: () => Promise<unknown> };

/** Asks before a member is let in or taken out, or before the doctor leaves. */
export const useMemberAction = ({ id, name }: Circle) => {
  const t = useText();
  const screen = useOwnScreen();
  const readOwn = useReadMembership();
  const { isBusy, change } = useCircleChange({ matter: 'CircleDetail.title', name }, () =>
    reloadCircle(id),
  );
  const [asked, setAsked] = useState<Asked>();
  const circle = `"${name}"`;

  /** A refusal is no failure if a colleague has just admitted him. */
  const letIn = async ({ id: memberId, user_id }: CircleMember) => {
    try {
      await admitMember(memberId);
    } catch (failure) {
      // A failed lookup counts as not found, so what is thrown in the end is the refusal itself
      // and not the error of the lookup.
      const known =
        user_id &&
        (await backEnd()
          .getMemberCircle(id, user_id)
          .catch(() => null));
      if (!known || known.status !== CircleMemberStatus.joined) throw failure;
    }
  };

  /**
   * Checks the status first: the list may be out of date, and a colleague may have just admitted
   * him.
   */
  const takeOut = async ({ id: memberId, user_id, status }: CircleMember) => {
    // Unlike in letIn, a failed lookup isn't caught, so the membership isn't ended then.
    const known = user_id && (await backEnd().getMemberCircle(id, user_id));
    // If the list shows `asked` but the back end says `joined`, the doctor gets an alert and the
    // membership stays. Without a known membership there is nothing to compare, and it is ended.
    if (known && known.status !== status) return showAlert('CircleDetail.memberChanged');
    await endMembership(memberId);
  };

  const ask = (action: MemberAction, member: CircleMember) => {
    const [before, after] = questions[action];
    setAsked({
      question: { before: t(before), name: memberTexts(member).name, after: t(after) },
      // Reject, revoke and delete all end the membership and differ only in their questions.
      // `member` is the one from the moment of asking, so its status is what the doctor saw.
      run: () => (action === 'accept' ? letIn(member) : takeOut(member)),
    });
  };

  const leave = async () => {
    const own = await readOwn(id);
    // Awaited, so the message and the way back come only after it. Without a membership of his own
    // there is nothing to end, and the doctor goes straight on to them.
    if (own) await thenReload(endMembership(own.id), reloadCircleList);
    tell(`${t('CircleDetail.leftCircle')} ${circle}`, { at: 'bottom' });
    screen.goBack();
  };

  return {
    isBusy,
    question: asked?.question,
    ask,
    // The circle's name is already part of `before`, so no `name` is given.
    askToLeave: () =>
      setAsked({
        question: { before: `${t('CircleDetail.leaveCircle')} ${circle}?` },
        run: leave,
      }),
    close: () => setAsked(undefined),
    confirm: () => {
      // Closes the dialog before the change runs. `asked` still holds this render's value on the
      // next line, so the function isn't lost.
      setAsked(undefined);
      if (asked) void change(asked.run);
    },
  };
};
