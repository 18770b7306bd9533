import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { KitButton } from '../../../../chat-kit/icons/KitButton';
import { useText } from '../../../../i18n/useText';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import { useChatChange } from '../useChatChange';

/** The group's name, which any member may change. */
export const GroupName = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const name = useHeard(channel, () => channel.data.name ?? '');
  const [typed, setTyped] = useState<string>();
  // The service replaces the whole record by what it is given.
  const { mutate, isPending } = useChatChange((newName: string) =>
    channel.update({ ...channel.data, name: newName }),
  );
  const text = typed ?? name;
  const newName = text.trim();
  const save = () => {
    if (newName && newName !== name) mutate(newName, { onSuccess: () => setTyped(undefined) });
  };

  return (
    <View style={[styles.row, { borderBottomColor: colors.border }]}>
      <Text style={styles.label}>{t('Channel.toName')}</Text>
      <TextInput
        aria-label={t('Channel.addGroupName')}
        placeholder={t('Channel.addGroupName')}
        placeholderTextColor={colors.grey}
        value={text}
        editable={!isPending}
        onChangeText={setTyped}
        onSubmitEditing={save}
        style={styles.input}
      />
      {text !== name ? (
        <>
          <KitButton
            icon="CircleClose"
            label={t('common.cancel')}
            color={colors.grey}
            onPress={() => setTyped(undefined)}
          />
          {newName ? (
            <KitButton
              icon="Check"
              label={t('common.save')}
              color={colors.accent_blue}
              onPress={save}
            />
          ) : null}
        </>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 56,
    paddingLeft: 16,
  },
  label: { ...chatTexts.caption, marginRight: 12 },
  input: {
    ...chatTexts.strong,
    flex: 1,
    minHeight: 44,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
