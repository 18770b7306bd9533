/*
 * Lays out one row of the conversation: the sender's picture, the bubble with its reactions, the
 * way to the answers and the footer. Message sends system messages to a plain component of their
 * own and the others to MessageSimple, which works out from the row and the channel which parts
 * appear. The row is drawn again by its parent only if looksAlike finds a difference, so a new
 * field of MessageRow that is used here has to be compared there too. The message is compared by
 * identity: one changed in place would go unnoticed. What the hooks listen to gets past that
 * comparison.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { isWaiting } from '../../platform/chat/isWaiting';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from '../channel/ChannelContext';
import { useThreadId } from '../channel/ThreadContext';
import { Icon } from '../icons/Icon';
import { Avatar } from './Avatar';
import { MessageContent } from './MessageContent';
import { MessageFooter } from './MessageFooter';
import { MessageReplies } from './MessageReplies';
import { MessageSystem } from './MessageSystem';
import { MessageTouch } from './MessageTouch';
import type { MessageRow } from './messageRows';
import { ReactionList, RISE } from './ReactionList';
import { SenderName } from './SenderName';
import { useGoTo } from './useGoTo';
import { useMessageText } from './useMessageText';
import { useOpenMessage } from './useOpenMessage';

/**
 * Also the width of the column that holds the picture, so bubbles of a run stay aligned where the
 * picture is left out.
 */
const AVATAR = 32;

type Props = { row: MessageRow; isGroup: boolean };

/** The list makes its rows anew whenever one of them changes. */
const looksAlike = (before: Props, { row, isGroup }: Props) =>
  before.isGroup === isGroup &&
  before.row.message === row.message &&
  before.row.groupStyle === row.groupStyle &&
  before.row.readBy === row.readBy &&
  before.row.readAnewBy === row.readAnewBy;

/** One message with its sender, its time, what was answered and what has become of it */
export const Message = memo(
  (props: Props) =>
    props.row.message.type === 'system' ? (
      <MessageSystem message={props.row.message} />
    ) : (
      <MessageSimple {...props} />
    ),
  looksAlike,
);

/**
 * Apart from Message so that its hooks don't run for system messages. The flags worked out first
 * decide which parts are drawn below.
 */
const MessageSimple = ({ row, isGroup }: Props) => {
  const { channel } = useChannelContext();
  const { message, groupStyle, readBy, readAnewBy } = row;
  const { latest_reactions, pinned, quoted_message, refused, reply_count, status, type, user } =
    message;
  // Within a thread the row that leads to the answers is left out, whatever their number.
  const isInThread = !!useThreadId();
  const { openActions, openReactions, openText } = useOpenMessage(message);

  const isOwn = channel.isOwn(message);
  // The sign of a correction comes with the readable text, not with the message's own fields. In
  // the middle of a run with readBy 1 and readAnewBy 0, a corrected message gets a footer of its
  // own, which is given the 0 and says "sent".
  const { isEdited } = useMessageText(message);
  // What has been read of its run says nothing about a correction.
  const isUnseen = isOwn && isEdited && readAnewBy < readBy;
  // A 'single' message is a run of one and so its end as well. The picture, the space below, the
  // pointed corner and the usual footer depend on this.
  const isLast = groupStyle === 'bottom' || groupStyle === 'single';
  // Pin, reactions and the jump to the quoted message are held back by this, even if the record
  // still carries them.
  const isDeleted = type === 'deleted';
  const isPinned = !isDeleted && pinned;
  // The hook is called for every message drawn here, as hooks must be; only its argument varies. A
  // tap on a failed message opens the actions instead of going there.
  const goToQuoted = useGoTo(isDeleted ? undefined : quoted_message);
  const hasReactions = !isDeleted && !!latest_reactions?.length;
  // The first answer may have failed.
  const hasFailed = useHeard(channel, () => channel.state.hasFailedIn(message.id));
  // With a reply_count of 0 and one failed answer the row is still drawn. It then follows the
  // bubble, which loses its pointed corner.
  const hasReplies = !isInThread && (!!reply_count || hasFailed);
  return (
    <View style={isPinned && { backgroundColor: colors.targetedMessageBackground }}>
      {isPinned ? <MessagePinnedHeader message={message} isOwn={isOwn} /> : null}
      <View style={[styles.row, isOwn && styles.own, isLast && styles.last]}>
        {isOwn ? null : (
          <View style={styles.avatar}>
            {isLast ? (
              <Avatar image={user?.image} name={user?.name || user?.id} size={AVATAR} />
            ) : null}
          </View>
        )}
        <View style={[styles.column, isOwn && styles.ownColumn]}>
          <SenderName message={message} isOwn={isOwn} />
          <View style={[styles.content, hasReactions && styles.reacted]}>
            <MessageTouch
              isOwn={isOwn}
              name={user?.name}
              onOpen={openActions}
              onPress={status === 'failed' ? openActions : goToQuoted}
            >
              <MessageContent
                message={message}
                isOwn={isOwn}
                isLast={isLast && !hasReplies}
                onLongPress={openActions}
                onReadOn={openText}
              />
              {hasReactions ? (
                <ReactionList
                  message={message}
                  isOwn={isOwn}
                  onPress={openReactions}
                  onLongPress={openActions}
                />
              ) : null}
            </MessageTouch>
          </View>
          {hasReplies ? (
            <MessageReplies message={message} isOwn={isOwn} hasFailed={hasFailed} />
          ) : null}
          {isLast || isUnseen || isWaiting(message) || refused || status === 'failed' ? (
            <MessageFooter
              message={message}
              readBy={isEdited ? readAnewBy : readBy}
              isOwn={isOwn}
              isGroup={isGroup}
            />
          ) : null}
        </View>
      </View>
    </View>
  );
};

/**
 * Its side follows who wrote the message, not who pinned it.
 */
const MessagePinnedHeader = ({ message, isOwn }: { message: ChatMessage; isOwn: boolean }) => {
  const t = useText();
  const { channel } = useChannelContext();
  const { pinned_by } = message;
  // A pinner without a name leaves only the words before it.
  const name = pinned_by?.id === channel.ownId ? t('common.you') : (pinned_by?.name ?? '');
  return (
    <View style={[styles.pinned, isOwn && styles.own]}>
      <Icon name="PinHeader" pathFill={colors.grey} width={16} height={16} />
      <Text style={chatTexts.caption}>{`${t('Channel.pinnedBy')} ${name}`}</Text>
    </View>
  );
};

/**
 * The 20 below the picture equals the height of the footer's line, so that the picture ends beside
 * the bubble and not beside the time. The margin of reacted makes room for the reactions, which
 * rise above the bubble.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 8, paddingVertical: 1 },
  own: { justifyContent: 'flex-end' },
  last: { paddingBottom: 8 },
  avatar: { justifyContent: 'flex-end', marginRight: 8, paddingBottom: 20, width: AVATAR },
  column: { alignItems: 'flex-start', maxWidth: '78%' },
  ownColumn: { alignItems: 'flex-end' },
  // Long words would run off the screen.
  content: { maxWidth: '100%' },
  reacted: { marginTop: RISE + 2 },
  pinned: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 12,
    paddingTop: 5,
  },
});
