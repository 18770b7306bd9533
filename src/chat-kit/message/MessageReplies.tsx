/*
 * Draws the row below a bubble that leads into its thread: a curved line, up to two pictures of
 * those who answered, and the number of answers. Message shows it when there are answers or when
 * one has failed. A failure turns the label red and adds an icon, which is put into words for
 * screen readers.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useChannelContext } from '../channel/ChannelContext';
import { Icon } from '../icons/Icon';
import { isSingular } from '../texts/isSingular';
import { Avatar } from './Avatar';

type Props = {
  message: ChatMessage;
  isOwn: boolean;
  /** Whether one of the doctor's own answers couldn't be sent */
  hasFailed: boolean;
};

/** How many have answered in the thread of a message, and the way there */
export const MessageReplies = ({ message, isOwn, hasFailed }: Props) => {
  const t = useText();
  const { openThread } = useChannelContext();
  // Both may be absent when the only answer has failed, and slice would throw without the empty
  // list.
  const { reply_count = 0, thread_participants = [] } = message;
  // Counts what reply_count knows: if the first answer fails, this says 0, and the failure is told
  // beside it.
  const label = `${reply_count} ${t(isSingular(reply_count) ? 'Channel.threadReply' : 'Channel.threadReplies')}`;
  return (
    <Pressable
      role="button"
      aria-label={hasFailed ? `${label}, ${t('Channel.unsent')}` : undefined}
      onPress={() => openThread(message)}
      style={[styles.row, isOwn && styles.own]}
    >
      <View
        style={[styles.curve, isOwn && styles.ownCurve, { borderColor: colors.grey_gainsboro }]}
      />
      <View style={styles.avatars}>
        {thread_participants.slice(-2).map(({ id, image, name }, index) => (
          <View key={id} style={index > 0 && styles.second}>
            <Avatar image={image} name={name} size={18} />
          </View>
        ))}
      </View>
      <Text
        style={[
          styles.label,
          isOwn && styles.ownLabel,
          { color: hasFailed ? colors.accent_red : colors.accent_blue },
        ]}
      >
        {label}
      </Text>
      {hasFailed ? <Icon name="Error" width={16} height={16} pathFill={colors.accent_red} /> : null}
    </Pressable>
  );
};

/**
 * The curve is a box with two borders and one round corner; its 23 reach about the middle of the
 * 44 high row. ownCurve must also undo the left border and corner, as it is laid over curve. The
 * second picture overlaps the first by 8, so two of 18 take 28.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 44, paddingHorizontal: 16 },
  own: { flexDirection: 'row-reverse' },
  curve: {
    alignSelf: 'flex-start',
    borderBottomLeftRadius: 16,
    borderBottomWidth: 1,
    borderLeftWidth: 1,
    height: 23,
    width: 16,
  },
  ownCurve: {
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 16,
    borderLeftWidth: 0,
    borderRightWidth: 1,
  },
  avatars: { flexDirection: 'row' },
  second: { marginLeft: -8 },
  label: { ...chatTexts.link, flexShrink: 1 },
  ownLabel: { textAlign: 'right' },
});
