/*
 * Loads a recording into a player that is never started here, so the video view serves as a still
 * picture. The player's status chooses between a spinner and the arrow, and a press anywhere on
 * the box hands the same `media` to the full-screen page.
 */
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { ActivityIndicator, Image, StyleSheet } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';

/** The first picture of a recording, which opens it. */
export const RecordingPreview = ({ media }: { media: { uri: string } }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const player = useVideoPlayer(media.uri);
  // The player's present status is the starting value, since an event sent before the subscription
  // wouldn't arrive. A status of `error` isn't loading, so the arrow appears then too.
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  // A browser's player says nothing before it can play.
  const isLoading = status === 'idle' || status === 'loading';
  return (
    <Touchable
      aria-label={t('Conference.recording')}
      onPress={() => navigate('VideoFullScreen', { media })}
      style={styles.box}
    >
      <VideoView player={player} nativeControls={false} contentFit="contain" style={styles.video} />
      {isLoading ? (
        <ActivityIndicator size="large" color={Colors.white} />
      ) : (
        <Image source={Images.NEXT} resizeMode="contain" style={styles.play} />
      )}
    </Touchable>
  );
};

/**
 * The video lies absolutely behind the spinner or arrow, which the box centres. With
 * `pointerEvents` off, touches pass through it to the `Touchable`.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: Colors.black,
    borderRadius: 12,
    height: 180,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  video: {
    height: '100%',
    opacity: 0.7,
    pointerEvents: 'none',
    position: 'absolute',
    width: '100%',
  },
  play: { height: 40, width: 60 },
});
