/*
 * Draws one sound with a play button, a bar to seek in and a time. The playing state lives in the
 * shared sound store, so a row only reads from it by its address and sends its orders to
 * playSound, pauseSound and seekSound.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { useText } from '../../i18n/useText';
import { clock } from '../../utils/clock';
import { windowWidth } from '../../utils/window';
import { chatTexts } from '../base/chatTexts';
import type { AttachmentProps } from './MessageFiles';
import { PlayButton } from './PlayButton';
import { ProgressControl } from './ProgressControl';
import { pauseSound, playSound, seekSound, sound } from './sound';

/** So that the time beside it has room on small phones */
const WIDTH = Math.min(120, windowWidth * 0.3);

/** A long name keeps its ending, which tells what it is. */
const shortName = (name: string) =>
  name.length > 22 ? `${name.slice(0, 12)}...${name.slice(name.lastIndexOf('.'))}` : name;

/** A sound to be played in its message, or before it is sent */
export const AudioAttachment = ({ attachment }: Pick<AttachmentProps, 'attachment'>) => {
  const t = useText();
  const { asset_url: uri = '', title = '', duration: stored = 0 } = attachment;
  const track = useStore(sound, ({ tracks }) => tracks[uri]);
  // The store has one current address: a row with another one counts as paused, even while that
  // other sound plays.
  const isPaused = useStore(sound, (state) => state.isPaused || state.uri !== uri);
  // A track whose length is still 0 also falls back to the stored length. If both are 0, the bar
  // stays at 0 instead of dividing by zero.
  const duration = track?.duration || stored;
  const position = track?.position ?? 0;
  return (
    <View style={styles.row}>
      <PlayButton isPaused={isPaused} onPress={() => (isPaused ? playSound(uri) : pauseSound())} />
      <View>
        <Text numberOfLines={1} style={chatTexts.strong}>
          {shortName(title)}
        </Text>
        <View style={styles.line}>
          <ProgressControl
            width={WIDTH}
            progress={duration ? position / duration : 0}
            label={t('Channel.playedPart')}
            onSeekStart={pauseSound}
            onSeek={(progress) => {
              // The bar reports a share of the whole: 0.25 of a length of 80 seeks to 20. Seeking
              // comes before playing, as onSeekStart has paused the sound.
              seekSound(uri, progress * duration);
              playSound(uri);
            }}
          />
          <Text style={styles.time}>{clock(position || duration)}</Text>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 52 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  time: { ...chatTexts.caption, fontVariant: ['tabular-nums'] },
});
