/*
 * Shows the members, the name and the settings of a group, and lets a user leave it. OpenedChannel
 * hands the channel to Details, which draws the header itself because title and status depend on
 * that channel. AppOverlayProvider stands around it all, so the parts inside can ask for its
 * sheets. Leaving goes from the link through a question to the change, and then on to the list of
 * chats.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { isOut } from '../../../chat-kit/channel/useHasEnded';
import { useChannelPreviewDisplayName } from '../../../chat-kit/channelList/displayName';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { alert } from '../../../utils/alert';
import { ScreenHeader } from '../parts/ScreenHeader';
import type { ChatParams } from '../routes';
import { useChannelMembersStatus } from '../useChannelMembersStatus';
import { AppOverlayProvider } from './AppOverlayProvider';
import { AddMemberModal } from './parts/AddMemberModal';
import { ChannelFilesLinks } from './parts/ChannelFilesLinks';
import { DetailLink, DetailSwitch } from './parts/DetailRow';
import { GroupMembers, ownerOf } from './parts/GroupMembers';
import { GroupName } from './parts/GroupName';
import { OpenedChannel } from './parts/OpenedChannel';
import { useChannelMute } from './useChannelMute';
import { useChatChange } from './useChatChange';

/**
 * The owner stays: nobody else can look after the group. A circle's chat is left with the circle;
 * no other groups have come here from the older chat.
 */
const LeaveGroup = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const { ownId = '' } = channel;
  const screen = useOwnScreen();
  const { mutate, isPending } = useChatChange(async () => {
    // A failed removal is checked by watching the channel. If that works, the user is still a
    // member and the first failure is thrown. If it fails in a way that isOut accepts, the user is
    // out and the change counts as done. With any other error the first failure is thrown too.
    await channel.removeMembers([ownId]).catch(async (failure) => {
      // Whoever is out already has only lost the answer.
      if (!(await channel.watch().then(() => false, isOut))) throw failure;
    });
    // Reached only when the user is out. The list takes the place of this screen, so the way back
    // doesn't lead to the details of a group just left.
    screen.replace('ChatStack');
  });
  // Stands below the hooks because its result can differ between renders, while React needs the
  // same hooks in each.
  if (ownerOf(channel) === ownId || channel.data.twillioId) return null;

  // Nothing is removed until the second button is pressed. The link doesn't ask again while a
  // removal is running.
  const ask = () =>
    alert(t('Channel.leaveGroup'), t('Channel.wantLeaveGroup'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('Channel.leaveGroup'), style: 'destructive', onPress: () => mutate() },
    ]);
  return (
    <DetailLink
      isAction
      icon="UserMinus"
      tx="Channel.leaveGroup"
      onPress={() => {
        if (!isPending) ask();
      }}
    />
  );
};

const Details = ({ channel }: { channel: ChatChannel }) => {
  const { addMembers } = useRoute<RouteProp<ChatParams, 'GroupChannelDetailsScreen'>>().params;
  // The route only gives the first value: with addMembers set, the screen opens with the modal on
  // top. Closing changes this state and leaves the route as it is.
  const [isAdding, setAdding] = useState(addMembers);
  const name = useChannelPreviewDisplayName(channel, 30);
  const status = useChannelMembersStatus(channel);
  const { isMuted, isBusy, toggle } = useChannelMute(channel);
  return (
    <>
      <ScreenHeader titleText={name} subtitleText={status} />
      <KeyboardSpace style={{ flex: 1 }}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <GroupMembers channel={channel} />
          <GroupName channel={channel} />
          <DetailSwitch
            icon="Mute"
            tx="Channel.muteGroup"
            isOn={isMuted}
            isBusy={isBusy}
            onSwitch={toggle}
          />
          <ChannelFilesLinks channelId={channel.id ?? ''} />
          <LeaveGroup channel={channel} />
        </ScrollView>
      </KeyboardSpace>
      {isAdding ? <AddMemberModal channel={channel} onClose={() => setAdding(false)} /> : null}
    </>
  );
};

/** The members and settings of a group */
export default function GroupChannelDetailsScreen() {
  return (
    <ScreenFrame>
      <AppOverlayProvider>
        <OpenedChannel header={<ScreenHeader />}>
          {(channel) => <Details channel={channel} />}
        </OpenedChannel>
      </AppOverlayProvider>
    </ScreenFrame>
  );
}
