/*
 * Shows the name, activity status and avatar of one group member in a sheet. The member given at
 * opening serves as a key into the channel's state, from which the current record is read.
 */
import { StyleSheet, View } from 'react-native';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { Avatar } from '../../../../chat-kit/message/Avatar';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import type { ChatMember } from '../../../../platform/chat/records';
import { getUserActivityStatus } from '../../records';
import { SheetTitle } from './SheetTitle';

type Props = { channel: ChatChannel; member: ChatMember };

/** Says who a member of a group is. */
export const UserInfoOverlay = ({ channel, member }: Props) => {
  // Somebody who leaves while the sheet is open is no longer in the state; the record passed in
  // then keeps the sheet filled.
  const { user_id, user } =
    useHeard(channel, () => channel.state.members[member.user_id]) ?? member;
  return (
    <View style={styles.sheet}>
      <SheetTitle title={user?.name || user_id} details={user ? getUserActivityStatus(user) : ''} />
      <Avatar size={64} image={user?.image} name={user?.name} online={user?.online} />
    </View>
  );
};

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: 16, paddingBottom: 16, paddingHorizontal: 16 },
});
