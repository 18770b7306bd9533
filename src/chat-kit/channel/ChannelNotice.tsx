import { StyleSheet } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from './ChannelContext';

/** In the place of a conversation that has ended */
export const ChannelEnded = () => <TranslatedText tx="Channel.gone" style={styles.ended} />;

/** Above the composer of a conversation in which nobody can write */
export const FrozenNotice = () => {
  const { channel } = useChannelContext();
  const isFrozen = useHeard(channel, () => !!channel.data.frozen);
  if (!isFrozen) return null;
  return (
    <TranslatedText
      tx="Channel.frozen"
      style={[styles.frozen, { backgroundColor: colors.grey_whisper, color: colors.grey_dark }]}
    />
  );
};

const styles = StyleSheet.create({
  ended: { ...chatTexts.reading, color: colors.grey, padding: 32, textAlign: 'center' },
  frozen: { ...chatTexts.text, padding: 8, textAlign: 'center' },
});
