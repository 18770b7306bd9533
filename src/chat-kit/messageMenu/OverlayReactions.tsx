/*
 * Shows a panel with the people in `latest_reactions`, each with avatar, name and a small bubble
 * for the reaction. `OverlayReactions` drops unsupported types and works out how many columns fit;
 * `Reacted` draws one entry and finds its icon again by type. The sizes below feed both the column
 * count and the styles, so they have to change together.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage, ChatReaction } from '../../platform/chat/records';
import { useAppWidth } from '../../utils/useAppWidth';
import { useClient } from '../base/ChatContext';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { Avatar } from '../message/Avatar';
import { supportedReactions } from '../message/reactions';
import { kitText } from '../texts/kitText';

const AVATAR = 64;
const PADDING = 8;
const SIDE = 12;
/**
 * 64 + 2 * 8 = 80, the full width of an entry. `ROW` adds 36 for the name and comes to 116, so the
 * list is at most 145 high.
 */
const ITEM = AVATAR + 2 * PADDING;
/** A row with names of two lines */
const ROW = ITEM + 36;

/**
 * One user can appear with several types, so the user's id alone would not be unique.
 */
const keyOf = ({ user_id, type }: ChatReaction) => `${user_id} ${type}`;

/** Who has reacted to a message, and how */
export const OverlayReactions = ({ message }: { message: ChatMessage }) => {
  const width = useAppWidth();
  // A width of 390 leaves 390 - 16 - 24 = 350, which holds 4 columns of 80. The 16 is the
  // `paddingHorizontal` of the overlay around the panel and must follow it. The count is also the
  // list's `key`, because a `FlatList` can't change `numColumns` without being mounted anew.
  const columns = Math.max(1, Math.floor((width - 2 * PADDING - 2 * SIDE) / ITEM));
  const types = supportedReactions.map(({ type }) => type);
  // Filtered before the list sees them, since an entry that renders nothing would still take up a
  // column.
  const reactions = (message.latest_reactions ?? []).filter(({ type }) => types.includes(type));
  return (
    <View style={[styles.panel, { backgroundColor: colors.white }]}>
      <Text role="heading" style={styles.title}>
        {kitText('Message Reactions')}
      </Text>
      <FlatList
        key={columns}
        data={reactions}
        keyExtractor={keyOf}
        numColumns={columns}
        renderItem={({ item }) => <Reacted reaction={item} />}
        // A part of the second row shows that there is more.
        style={{ maxHeight: ROW * 1.25 }}
        contentContainerStyle={styles.grid}
      />
    </View>
  );
};

const Reacted = ({ reaction: { type, user, user_id } }: { reaction: ChatReaction }) => {
  const t = useText();
  const { userID } = useClient();
  const isOwn = user_id === userID;
  const supported = supportedReactions.find((entry) => entry.type === type);
  if (!supported) return null;
  return (
    <View style={styles.item}>
      <Avatar image={user?.image} name={user?.name || user_id} size={AVATAR} />
      <View
        role="img"
        aria-label={t(supported.name)}
        style={[
          styles.bubble,
          isOwn ? styles.left : styles.right,
          {
            backgroundColor: isOwn ? colors.white : colors.grey_gainsboro,
            borderColor: isOwn ? colors.grey_gainsboro : colors.white,
          },
        ]}
      >
        <Icon name={supported.icon} pathFill={colors.accent_blue} width={14} height={14} />
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {user?.name || user_id}
      </Text>
    </View>
  );
};

/**
 * The bubble starts at 8 + 64 - 22 = 50 and ends at 76, so it hangs 4 below the avatar, which ends
 * at 72. `left` and `right` let it stand out by 4 at the side too.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', borderRadius: 16, marginTop: 8, width: '100%' },
  title: { ...chatTexts.heading, marginTop: 16 },
  grid: { paddingBottom: 12, paddingHorizontal: SIDE, paddingTop: 8 },
  item: { padding: PADDING, width: ITEM },
  bubble: {
    alignItems: 'center',
    borderRadius: 13,
    borderWidth: 2,
    height: 26,
    justifyContent: 'center',
    position: 'absolute',
    top: PADDING + AVATAR - 22,
    width: 26,
  },
  left: { left: PADDING - 4 },
  right: { right: PADDING - 4 },
  name: {
    ...chatTexts.caption,
    color: colors.black,
    marginTop: 6,
    textAlign: 'center',
  },
});
