/*
 * Decides what stands in the place of the messages: the list, an error, a wheel or, in an empty
 * channel, the encryption notice. Messages that are already here outrank an error, which then
 * merely adds a bar with a retry.
 */
import { StyleSheet, View } from 'react-native';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from '../channel/ChannelContext';
import type { Place } from '../channel/useMessagePages';
import { EncryptionNotice } from './EncryptionNotice';
import { LoadingErrorIndicator } from './LoadingErrorIndicator';
import { LoadingIndicator } from './LoadingIndicator';
import { Messages } from './Messages';
import { NotUpToDateIndicator } from './NotUpToDateIndicator';
import { useFirstTexts } from './useFirstTexts';

/** The messages of the channel around it */
export const MessageList = () => {
  const { channel, error, place, reload } = useChannelContext();
  const hasMessages = useHeard(channel, () => channel.state.messages.length > 0);
  // The key makes a new place mount the list afresh; Messages reads its starting position just
  // once, at mounting.
  if (hasMessages && place)
    return (
      <View style={styles.list}>
        <Opened key={place.number} place={place} />
        {error ? <NotUpToDateIndicator retry={reload} /> : null}
      </View>
    );
  if (error) return <LoadingErrorIndicator listType="message" retry={reload} />;
  // Comes after the error, or a failed first loading would show the wheel instead of the retry.
  if (!place) return <LoadingIndicator />;
  return (
    <View style={styles.list}>
      <EncryptionNotice />
    </View>
  );
};

/**
 * Draws nothing until useFirstTexts agrees, so Messages mounts, and chooses its starting position,
 * after that.
 */
const Opened = ({ place }: { place: Place }) => {
  const { channel } = useChannelContext();
  return useFirstTexts(channel, place.id) ? <Messages place={place} /> : null;
};

const styles = StyleSheet.create({ list: { flex: 1 } });
