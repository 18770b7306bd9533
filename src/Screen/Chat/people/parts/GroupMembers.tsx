/*
 * Lists the members of a group, at first only a few of them, with a row beneath that unfolds the
 * others. The members are read from the channel's state through useHeard, and whether the list is
 * unfolded is worked out from the member count kept at that press. A touch on somebody else puts
 * the userInfo overlay into AppOverlayContext; one's own row can't be pressed.
 */
import { use, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { Icon } from '../../../../chat-kit/icons/Icon';
import { useText } from '../../../../i18n/useText';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import { AppOverlayContext } from '../../AppOverlayContext';
import { getUserActivityStatus } from '../../records';
import { UserRow } from './UserRow';

/** Shown at first */
const FEW = 3;

/**
 * The creator's id, taken from the plain field first and otherwise from the user record. Undefined
 * if the channel has neither.
 */
export const ownerOf = ({ data }: ChatChannel) => data.created_by_id ?? data.created_by?.id;

export const GroupMembers = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const setOverlay = use(AppOverlayContext);
  const members = Object.values(useHeard(channel, () => channel.state.members));
  /** How many there were when he unfolded the list. It folds up when somebody joins or leaves. */
  const [unfoldedAt, setUnfoldedAt] = useState<number>();
  // Setting state while rendering makes React render again at once, before the children. The
  // condition is false the second time, so it doesn't loop.
  if (unfoldedAt && unfoldedAt !== members.length) setUnfoldedAt(undefined);
  const shown = unfoldedAt ? members : members.slice(0, FEW);
  // How many stay hidden: with 8 members folded up, 8 - 3 = 5. With 3 or fewer it is 0 and the row
  // for more is left out.
  const memberLength = members.length - shown.length;

  return (
    <View style={[styles.members, { borderBottomColor: colors.white_smoke }]}>
      {shown.map((member) => {
        // A member may come without a user record; the id alone is then enough for a row.
        const { user_id, user = { id: user_id } } = member;
        return (
          <UserRow
            key={user_id}
            user={user}
            details={getUserActivityStatus(user)}
            mark={user_id === ownerOf(channel) ? <Text style={chatTexts.quiet}>owner</Text> : null}
            onPress={
              user_id === channel.ownId
                ? undefined
                : () => setOverlay({ name: 'userInfo', channel, member })
            }
          />
        );
      })}
      {memberLength > 0 ? (
        <Pressable role="button" onPress={() => setUnfoldedAt(members.length)} style={styles.more}>
          <Icon name="Down" pathFill={colors.grey} />
          <Text style={chatTexts.quiet}>{t('Channel.more', { memberLength })}</Text>
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  members: { borderBottomWidth: 8, paddingTop: 8 },
  more: { alignItems: 'center', flexDirection: 'row', gap: 16, minHeight: 52, paddingLeft: 24 },
});
