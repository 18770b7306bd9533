import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { moment } from '../../utils/dates';
import { useChannelContext } from '../channel/ChannelContext';
import { Icon } from '../icons/Icon';
import type { MessageRow } from '../messageList/messageRows';
import { useChatClient } from '../root/ChatContext';
import { useTheme } from '../root/theme';
import { Avatar } from './Avatar';
import { MessageFiles } from './MessageFiles';
import { MessageText } from './MessageText';

const AVATAR = 32;

type Props = { row: MessageRow; isGroup: boolean };

/** One message with its sender, its time and what has become of it */
export const Message = memo(({ row, isGroup }: Props) => {
  const { colors } = useTheme().theme;
  const client = useChatClient();
  const { message, groupStyle } = row;
  const { type, user, attachments, quoted_message } = message;
  if (type === 'system') return <SystemLine row={row} />;

  const isOwn = user?.id === client.userID;
  const isFirst = groupStyle === 'top' || groupStyle === 'single';
  const isLast = groupStyle === 'bottom' || groupStyle === 'single';
  return (
    <View style={[styles.row, isOwn && styles.own, isLast && styles.last]}>
      {isOwn ? null : (
        <View style={styles.avatar}>
          {isLast ? <Avatar image={user?.image} name={user?.name} size={AVATAR} /> : null}
        </View>
      )}
      <View style={[styles.column, isOwn && styles.ownColumn]}>
        {isGroup && !isOwn && isFirst ? (
          <Text style={[styles.name, { color: colors.grey }]}>{user?.name}</Text>
        ) : null}
        <View
          style={[
            styles.bubble,
            {
              backgroundColor: isOwn ? colors.blue_alice : colors.white,
              borderColor: colors.border,
            },
          ]}
        >
          {type === 'deleted' ? (
            <TranslatedText
              tx="Channel.messageDeleted"
              style={[styles.deleted, { color: colors.grey }]}
            />
          ) : (
            <>
              {quoted_message ? (
                <View style={[styles.quote, { borderLeftColor: colors.accent_blue }]}>
                  <MessageText message={quoted_message} />
                </View>
              ) : null}
              <MessageFiles attachments={attachments} />
              <MessageText message={message} />
            </>
          )}
        </View>
        {isLast || message.status === 'failed' ? <Footer row={row} isOwn={isOwn} /> : null}
      </View>
    </View>
  );
});

const SystemLine = ({ row: { message } }: { row: MessageRow }) => (
  <View style={styles.system}>
    <MessageText message={message} />
  </View>
);

const Footer = ({ row, isOwn }: { row: MessageRow; isOwn: boolean }) => {
  const { colors } = useTheme().theme;
  const { retrySendMessage } = useChannelContext();
  const { message, readBy } = row;
  if (message.status === 'failed')
    return (
      <Pressable role="button" onPress={() => void retrySendMessage(message)} style={styles.retry}>
        <Icon name="Error" pathFill={colors.accent_red} width={16} height={16} />
        <TranslatedText tx="Channel.resend" style={[styles.time, { color: colors.accent_red }]} />
      </Pressable>
    );
  return (
    <View style={styles.footer}>
      <Text style={[styles.time, { color: colors.grey }]}>
        {moment(message.created_at).format('HH:mm')}
      </Text>
      {isOwn ? <Status status={message.status} isRead={readBy > 0} /> : null}
    </View>
  );
};

const Status = ({ status, isRead }: { status?: string; isRead: boolean }) => {
  const { colors } = useTheme().theme;
  const small = { width: 16, height: 16 };
  if (status === 'sending') return <Icon name="Time" pathFill={colors.grey} {...small} />;
  return isRead ? (
    <Icon name="CheckAll" pathFill={colors.accent_blue} {...small} />
  ) : (
    <Icon name="Check" pathFill={colors.grey} {...small} />
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 8, paddingVertical: 1 },
  own: { justifyContent: 'flex-end' },
  last: { paddingBottom: 8 },
  avatar: { justifyContent: 'flex-end', marginRight: 8, paddingBottom: 20, width: AVATAR },
  column: { alignItems: 'flex-start', maxWidth: '78%' },
  ownColumn: { alignItems: 'flex-end' },
  name: { fontFamily: FontPicker.bold, fontSize: 12, marginBottom: 2, marginLeft: 12 },
  bubble: { borderRadius: 16, borderWidth: 1, paddingHorizontal: 12, paddingVertical: 7 },
  deleted: { fontFamily: FontPicker.normal, fontSize: 14, fontStyle: 'italic' },
  quote: { borderLeftWidth: 3, marginVertical: 4, opacity: 0.7, paddingLeft: 8 },
  footer: { alignItems: 'center', flexDirection: 'row', gap: 4, height: 20, paddingHorizontal: 4 },
  retry: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 44 },
  time: { fontFamily: FontPicker.normal, fontSize: 12 },
  system: { alignItems: 'center', padding: 12 },
});
