/*
 * Lists the members of a room and lets those entitled change roles, remove members and answer join
 * requests. Pressing a member's button stores that member in state, which opens the role sheet;
 * the choice made there goes to the server through the room's member mutation. Join requests sit
 * above the list in a component of their own, with their own query and mutation, and appear only
 * for the owner.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MdtCheckin, MdtMember, MdtRoom } from '../../../../api/records/mdtRooms';
import { unlessGone } from '../../../../api/unlessGone';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { useMovedRows } from '../../../../Components/lists/useMovedRows';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useDoctorId } from '../../../../session/useDoctorId';
import { alert } from '../../../../utils/alert';
import { Colors } from '../../../../utils/colors';
import { MemberRow } from '../../parts/MemberRow';
import { useJoinRequests, useMemberChange } from '../../queries';
import { ABSENT, isOwnerOf, mayChangeRole, mayRemove, memberName, roleNames } from '../../records';
import { MemberRoleSheet } from './MemberRoleSheet';
import { SectionTitle } from './SectionTitle';

/**
 * Check-ins may be undefined while they load; the list is shown regardless, with nobody marked
 * absent.
 */
type Props = { room: MdtRoom; members: Loading<MdtMember[]>; checkins?: MdtCheckin[] };

/** Who belongs to the room, who wants to, and what each may do there */
export const MemberSection = ({ room, members, checkins }: Props) => {
  const t = useText();
  const doctorId = useDoctorId();
  // Doubles as the sheet's visibility: a member opens it, undefined closes it.
  const [chosen, setChosen] = useState<MdtMember>();
  const { mutate: change, isPending } = useMemberChange(room.id);
  // Matches by doctor_id, since a member's own id belongs to the membership. Unlike the page's
  // test for the doctor's own absence, this one doesn't look at the date.
  const isAbsent = (member: MdtMember) =>
    checkins?.some(({ doctor_id, status }) => doctor_id === member.doctor_id && status === ABSENT);

  // JoinRequests is mounted for the owner alone, so for others its query never starts.
  return (
    <View style={styles.section}>
      <SectionTitle tx="DisciplinaryDetailScreen.participantList" />
      {isOwnerOf(room, doctorId) ? <JoinRequests roomId={room.id} /> : null}
      <Loaded isPart query={members}>
        {(list) => (
          <View>
            <Text style={styles.count}>
              {t('DisciplinaryDetailScreen.invitedMember')} ({list.length})
            </Text>
            {list.map((member) => (
              <MemberRow
                key={member.id}
                member={member}
                note={roleNames[member.role]}
                isAbsent={isAbsent(member)}
              >
                {mayChangeRole(room, member, doctorId) ? (
                  <IconButton
                    icon={Images.EXTENSION}
                    label={`${t('DisciplinaryDetailScreen.changeRole')}: ${memberName(member)}`}
                    onPress={() => setChosen(member)}
                  />
                ) : null}
              </MemberRow>
            ))}
          </View>
        )}
      </Loaded>
      <MemberRoleSheet
        visible={!!chosen}
        name={chosen ? memberName(chosen) : ''}
        isRemovable={!chosen || mayRemove(chosen, doctorId)}
        onClose={() => setChosen(undefined)}
        onSelectRole={(role) => {
          if (!chosen) return;
          // The two calls need different ids: a role change names the doctor within the room,
          // while a removal names the membership itself. Both are taken out before the sheet
          // closes and clears the choice.
          const { id, doctor_id } = chosen;
          // The mutation is given a function that picks the server call. Only the removal passes
          // its failure through unlessGone, as a member who is already gone leaves nothing to
          // remove.
          change((back) =>
            role
              ? back.changeRoleMember(room.id, { doctor_id, role })
              : back.removeMember(id).catch(unlessGone),
          );
        }}
      />
      {isPending ? <LoadingOverlay /> : null}
    </View>
  );
};

/**
 * Shows nothing for an empty list, heading included. One pending answer disables the buttons of
 * every row, which prevents a second answer from being sent meanwhile.
 */
const JoinRequests = ({ roomId }: { roomId: number }) => {
  const t = useText();
  const requests = useJoinRequests(roomId);
  useMovedRows(requests.data ?? [], ({ id }) => id);
  const { mutate: change, isPending } = useMemberChange(roomId);

  // Admitting asks for confirmation first, whereas rejecting acts at once.
  const admit = (member: MdtMember) => {
    // Only the closing words are trimmed and given a space, so the opening text must bring its
    // own: "Allow ", "An" and " to join " make "Allow An to join".
    const rest = t('DisciplinaryDetailScreen.joinMdtRoom').trim();
    alert('', `${t('DisciplinaryDetailScreen.youAllow')}${memberName(member)} ${rest}`, [
      { text: t('CircleDetail.goBack'), style: 'cancel' },
      { text: t('common.ok'), onPress: () => change((back) => back.acceptJoinMember(member.id)) },
    ]);
  };

  return (
    <Loaded isPart query={requests}>
      {(list) =>
        list.length ? (
          <View>
            <Text style={styles.count}>
              {t('DisciplinaryDetailScreen.askingMember')} ({list.length})
            </Text>
            {list.map((member) => (
              <MemberRow key={member.id} member={member}>
                <PrimaryButton
                  tx="common.ok"
                  disabled={isPending}
                  onPress={() => admit(member)}
                  customStyle={styles.admit}
                />
                <IconButton
                  icon={Images.CLOSE_BLACK}
                  label={`${t('CareplanPending.reject')}: ${memberName(member)}`}
                  disabled={isPending}
                  onPress={() =>
                    change((back) => back.rejectJoinMember(member.id).catch(unlessGone))
                  }
                />
              </MemberRow>
            ))}
          </View>
        ) : null
      }
    </Loaded>
  );
};

const styles = StyleSheet.create({
  section: { gap: 12 },
  count: { ...textStyles.strong, color: Colors.gray_500, paddingBottom: 4 },
  admit: { alignSelf: 'center', minHeight: 44 },
});
