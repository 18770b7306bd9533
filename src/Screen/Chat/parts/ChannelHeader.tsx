import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { useChannelPreviewDisplayName } from '../../../chat-kit/channelList/displayName';
import { useChatClient, useChatContext } from '../../../chat-kit/root/ChatContext';
import { useTheme } from '../../../chat-kit/root/theme';
import { useHeard } from '../../../chat-kit/root/useHeard';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { checkAndroidPermissionOnTop } from '../../../platform/permissions/checkAndroidPermissionOnTop';
import { startTwilioVoiceCall } from '../../../session/calls/startTwilioVoiceCall';
import { useChannelMembersStatus } from '../useChannelMembersStatus';
import { ChannelHeaderNetworkIndicator } from './ChannelHeaderNetworkIndicator';
import { ScreenHeader } from './ScreenHeader';

/** Says whose conversation it is, who is there, and calls a single colleague. */
export const ChannelHeader = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const { colors } = useTheme().theme;
  const client = useChatClient();
  const { isOnline } = useChatContext();
  const name = useChannelPreviewDisplayName(channel, 30);
  const status = useChannelMembersStatus(channel);
  const other = useHeard(channel, () =>
    channel.data.member_count === 2
      ? Object.values(channel.state.members).find(({ user_id }) => user_id !== client.userID)
      : undefined,
  );

  const call = () =>
    checkAndroidPermissionOnTop(() => {
      const { name: calledName = '', image = null } = other?.user ?? {};
      startTwilioVoiceCall(`BS${other?.user_id}`, calledName, image);
    });

  return (
    <ScreenHeader
      inSafeArea
      Title={
        <View style={styles.titles}>
          <Text role="heading" numberOfLines={1} style={[styles.name, { color: colors.black }]}>
            {name}
          </Text>
          {isOnline === false ? (
            <ChannelHeaderNetworkIndicator />
          ) : (
            <Text numberOfLines={1} style={[styles.status, { color: colors.grey }]}>
              {status}
            </Text>
          )}
        </View>
      }
      RightContent={
        other ? (
          <IconButton
            icon={Images.CHAT_PHONE}
            label={t('WorkspaceMemberDetail.voiceCall')}
            onPress={call}
          />
        ) : null
      }
    />
  );
};

const styles = StyleSheet.create({
  titles: { alignItems: 'center', gap: 2 },
  name: { fontFamily: FontPicker.Inter.semiBold, fontSize: 16 },
  status: { fontFamily: FontPicker.normal, fontSize: 12 },
});
