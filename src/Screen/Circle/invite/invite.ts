import { backEnd } from '../../../api/backEnd';
import type { CircleMember, CircleUser } from '../../../api/records/circles';
import type { GivenId } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import { admitMember } from '../queries';
import { CircleMemberStatus } from '../records';
import { memberTexts } from '../shared/memberTexts';

const { asked, invited, joined } = CircleMemberStatus;

/** An address to invite, with the doctor whom it belongs to. */
export type Invited = Partial<CircleUser> & { email: string; index: number };

/**
 * Invites doctors by their addresses, and admits those who have asked to join. Resolves with the
 * texts to show.
 */
export const invite = async (circleId: GivenId, emails: string[]) => {
  const members = emails.map((email) => ({ email }));
  const answered = await backEnd().sendInviteCircle(circleId, { members });
  if (!answered) throw new Error('No invitation came back');
  // Some answers only confirm that the invitations were sent.
  if (!Array.isArray(answered)) return [translate('AddMemberToCircle.alertSend')];
  // An address may have been entered twice.
  const all = [...new Map(answered.map((member) => [member.id, member])).values()];
  const having = (status: CircleMember['status']) => all.filter((one) => one.status === status);
  await Promise.all(having(asked).map(({ id }) => admitMember(id)));

  const namesOf = (status: CircleMember['status']) => ({
    value: having(status)
      .map((member) => memberTexts(member).name)
      .join(', '),
  });
  return [
    having(invited).length && translate('AddMemberToCircle.alertSend'),
    having(asked).length && translate('AddMemberToCircle.alertAdmitted', namesOf(asked)),
    having(joined).length && translate('AddMemberToCircle.alertMember', namesOf(joined)),
  ].filter((text) => typeof text === 'string');
};
