/*
 * Shows a muted film standing still behind a play picture; a press hands its address to the screen
 * 'VideoFullScreen'. The player made here is for the picture only: nothing in this component
 * starts it, and the full screen gets the uri, not the player.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import { Image, StyleSheet } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { useFilmShape } from './useFilmShape';

/** Films often begin with a black picture. */
const SHOWN_SECOND = 1;

/** A film's picture, which plays it over the whole screen. */
export const FilmPreview = ({ uri }: { uri: string }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The setup moves the new player to second 1, so that the still picture isn't the film's first
  // one.
  const player = useVideoPlayer(uri, (created) => {
    created.muted = true;
    created.currentTime = SHOWN_SECOND;
  });
  return (
    <Touchable
      aria-label={t('Forum.playVideo')}
      onPress={() => navigate('VideoFullScreen', { media: { uri } })}
      style={styles.box}
    >
      <VideoView
        player={player}
        nativeControls={false}
        contentFit="contain"
        style={[styles.film, { aspectRatio: useFilmShape(player) }]}
      />
      <Image source={Images.PLAY_VIDEO} resizeMode="contain" style={styles.play} />
    </Touchable>
  );
};

/**
 * The film lets presses through, so that they reach the Touchable around it.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: Colors.black,
    borderRadius: 12,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  film: { opacity: 0.7, pointerEvents: 'none', width: '100%' },
  play: { height: 60, position: 'absolute', width: 60 },
});
