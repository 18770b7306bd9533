/*
 * Draws a round button that calls `onPress`, with a badge for the channel's unread messages.
 * Without a channel the count falls back to 0, and at 0 only the badge goes: the button itself
 * stays.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { Icon } from '../icons/Icon';

type Props = { channel?: ChatChannel; onPress: () => void };

/** The way back for who reads further up; it counts what has come to the channel meanwhile. */
export const NewestButton = ({ channel, onPress }: Props) => {
  const t = useText();
  const unread = useHeard(channel, () => channel?.countUnread() ?? 0);
  return (
    <View style={styles.place}>
      <Pressable
        role="button"
        aria-label={t('Channel.toNewest')}
        onPress={onPress}
        style={[styles.button, { backgroundColor: colors.white }]}
      >
        <Icon name="Down" />
      </Pressable>
      {unread > 0 ? (
        <Text style={[styles.count, { backgroundColor: colors.accent_blue }]}>{unread}</Text>
      ) : null}
    </View>
  );
};

/**
 * `place` has no height, so the button takes no room from its neighbours and hangs upwards from
 * that line. It reaches from 12 to 56 points above it; the badge begins at 46 and so overlaps the
 * button's top by 10.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'flex-end', height: 0, right: 16 },
  button: {
    alignItems: 'center',
    borderRadius: 22,
    bottom: 12,
    boxShadow: '0 2px 8px rgba(16, 24, 40, 0.2)',
    height: 44,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    width: 44,
  },
  count: {
    ...chatTexts.badge,
    borderRadius: 9,
    bottom: 46,
    minWidth: 18,
    overflow: 'hidden',
    paddingHorizontal: 5,
    position: 'absolute',
    right: 0,
  },
});
