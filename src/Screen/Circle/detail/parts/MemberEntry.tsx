/*
 * Draws one row of the member list with the buttons that fit the current tab. A press on the row
 * leads to the detail screen, while a button only reports its action and the member through
 * `onAct`, so nothing about the membership is changed here.
 */
import type { CircleMember } from '../../../../api/records/circles';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { CircleMemberTab } from '../../records';
import { CircleMemberItem } from '../../shared/CircleMemberItem';
import { doctorIdOf } from '../../shared/memberTexts';
import type { MemberAction } from '../useMemberAction';
import { RowButton } from './RowButton';

type Props = {
  /**
   * 'members' and 'admins' show the role and offer no buttons; for the other tabs it is the other
   * way round.
   */
  tab: CircleMemberTab;
  member: CircleMember;
  /**
   * Matters only in 'specialists' and 'patients', where it keeps the delete button off that row.
   */
  isSelf: boolean;
  onAct: (action: MemberAction, member: CircleMember) => void;
};

/** A member with what can be done about him in this tab. */
export const MemberEntry = ({ tab, member, isSelf, onAct }: Props) => {
  const { navigate } = useOwnScreen();
  const doctor_id = doctorIdOf(member);
  return (
    <CircleMemberItem
      item={member}
      isDoctor={!!doctor_id}
      onPress={() => navigate('WorkspaceMemberDetail', { doctor_id })}
      showRole={tab === 'members' || tab === 'admins'}
    >
      {(tab === 'specialists' || tab === 'patients') && !isSelf ? (
        <RowButton look="remove" tx="circle.del" onPress={() => onAct('delete', member)} />
      ) : null}
      {tab === 'invited' ? (
        <RowButton
          look="remove"
          tx="CircleDetail.restore"
          onPress={() => onAct('revoke', member)}
        />
      ) : null}
      {tab === 'asked' ? (
        <>
          <RowButton look="accept" text="Đồng ý" onPress={() => onAct('accept', member)} />
          <RowButton look="refuse" text="Từ chối" onPress={() => onAct('reject', member)} />
        </>
      ) : null}
    </CircleMemberItem>
  );
};
