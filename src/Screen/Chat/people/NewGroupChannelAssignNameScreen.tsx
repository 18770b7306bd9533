/*
 * Asks for the name of a new group, shows the users chosen in the step before, and creates the
 * group. The users come from the store of groupChoice, so removing one here also changes the first
 * step. The check button runs the change, which builds the channel, sends it and then opens the
 * conversation. Nothing is reset on failure, so the user can simply try again.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { useClient } from '../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { Icon } from '../../../chat-kit/icons/Icon';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDraft } from '../../../session/useDraft';
import { newUUID } from '../../../utils/newUUID';
import { RoundButton } from '../parts/RoundButton';
import { ScreenHeader } from '../parts/ScreenHeader';
import { toggleUser, useGroupChoice } from './groupChoice';
import { GroupNameField } from './parts/GroupNameField';
import { UserRow } from './parts/UserRow';
import { useChatChange } from './useChatChange';

const NewGroup = () => {
  const t = useText();
  const client = useClient();
  const screen = useOwnScreen();
  const users = useGroupChoice();
  const [name, setName] = useDraft('name of a new group', '');
  // The id of the last attempt and the data it was made for. A ref outlasts renders without
  // causing any, and nothing on the screen depends on it.
  const last = useRef({ id: '', key: '' });
  const { mutate, isPending } = useChatChange(async () => {
    // The own id is added here because the group needs its maker as a member too. The order counts
    // for the key below: the same people chosen in another order give a new one.
    const members = [...users.map(({ id }) => id), client.userID ?? ''];
    const data = { members, name: name.trim() };
    // Users a and b, the own id c and the name ' Ward ' give
    // {"members":["a","b","c"],"name":"Ward"}. A second try with the same data finds this key and
    // keeps its id, while the name 'Ward 2' gives another key and so a new id.
    const key = JSON.stringify(data);
    // Only the answer may have got lost: the same group isn't made twice.
    if (last.current.key !== key) last.current = { id: newUUID(), key };
    // The conversation opens only after the query has succeeded. If it fails, this screen stays
    // with its name and users, and the next press uses the same id.
    const channel = client.channel('messaging', last.current.id, data);
    await channel.query({});
    screen.navigateVia('ChatStack', 'ChannelScreen', { channelId: channel.id });
  }, 'Channel.notCreated');

  // A name of spaces doesn't count. The users are checked here again, since pressing the rows
  // below can remove the last of them. While a change is pending, the button is off, so a second
  // press can't start another.
  const canCreate = !!name.trim() && users.length > 0 && !isPending;
  return (
    <>
      <ScreenHeader
        titleText={t('Channel.nameGroupChat')}
        RightContent={
          <RoundButton label={t('common.save')} disabled={!canCreate} onPress={() => mutate()}>
            <Icon name="Check" pathFill={canCreate ? colors.accent_blue : colors.grey} />
          </RoundButton>
        }
      />
      <KeyboardSpace style={styles.body}>
        <GroupNameField
          autoFocus
          label={t('Channel.chooseGroupName')}
          value={name}
          onChangeText={setName}
        />
        <Text style={[styles.count, { backgroundColor: colors.white_smoke, color: colors.grey }]}>
          {`${users.length} ${t('Channel.members')}`}
        </Text>
        <ScrollView keyboardShouldPersistTaps="handled">
          {users.map((user) => (
            <UserRow
              key={user.id}
              user={user}
              mark={<Icon name="Close" />}
              onPress={() => toggleUser(user)}
            />
          ))}
        </ScrollView>
      </KeyboardSpace>
      {isPending ? <LoadingOverlay /> : null}
    </>
  );
};

/** The second step to a new group */
export default function NewGroupChannelAssignNameScreen() {
  return (
    <ScreenFrame>
      <NewGroup />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  count: { ...chatTexts.caption, paddingHorizontal: 16, paddingVertical: 6 },
});
