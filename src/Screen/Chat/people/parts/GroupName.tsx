/*
 * Lets a member edit the group's name in place. The field shows the typed text while there is one
 * and otherwise the channel's own name, so a change made elsewhere appears as long as nobody is
 * typing here. Saving sends the trimmed name and drops the typed text on success; after a failure
 * it stays for another try.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../../../../chat-kit/base/theme';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { KitButton } from '../../../../chat-kit/icons/KitButton';
import { useText } from '../../../../i18n/useText';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import { repeatable, useChatChange } from '../useChatChange';
import { GroupNameField } from './GroupNameField';

/** The group's name, which any member may change. */
export const GroupName = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const name = useHeard(channel, () => channel.data.name ?? '');
  // Undefined means that nothing is being edited. An emptied field is '' and counts as typed, so
  // the old name doesn't jump back in.
  const [typed, setTyped] = useState<string>();
  // The service replaces the whole record by what it is given.
  const { mutate, isPending } = useChatChange(
    repeatable((newName: string) => channel.update({ ...channel.data, name: newName })),
  );
  const text = typed ?? name;
  const newName = text.trim();
  const save = () => {
    // A blank or unchanged name isn't sent: " Team " is trimmed to "Team", and if that is the name
    // already, nothing happens.
    if (newName && newName !== name) mutate(newName, { onSuccess: () => setTyped(undefined) });
  };

  return (
    <GroupNameField
      label={t('Channel.addGroupName')}
      value={text}
      editable={!isPending}
      onChangeText={setTyped}
      onSubmitEditing={save}
      style={styles.row}
    >
      {text !== name ? (
        <KitButton
          icon="CircleClose"
          label={t('common.cancel')}
          color={colors.grey}
          onPress={() => setTyped(undefined)}
        />
      ) : null}
      {newName && text !== name ? (
        <KitButton
          icon="Check"
          label={t('common.save')}
          color={colors.accent_blue}
          onPress={save}
        />
      ) : null}
    </GroupNameField>
  );
};

const styles = StyleSheet.create({
  row: { borderBottomColor: colors.border, borderBottomWidth: 1 },
});
