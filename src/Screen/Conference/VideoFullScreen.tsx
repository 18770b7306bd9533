/*
 * Plays the film given by the route's `media` and offers to reload it after a failure. The screen
 * owns the attempt counter and the close button; `Film` owns the player and what happens to it. A
 * reload raises the counter, which is the key of `Film`, so React drops the old component with its
 * player and mounts a new one.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../Components/buttons/IconButton';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { SpokenText } from '../../Components/texts/SpokenText';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePageTitle } from '../../navigation/usePageTitle';
import { useSilenceInCalls } from '../../platform/calls/useSilenceInCalls';
import { Colors } from '../../utils/colors';
import type { ConferenceParams } from './routes';

/**
 * Half of the player's range, which runs from 0 to 1.
 */
const VOLUME = 0.5;

/** Plays a recorded video over the whole screen. */
export default function VideoFullScreen() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const { top } = useSafeAreaInsets();
  const { media } = useRoute<RouteProp<ConferenceParams, 'VideoFullScreen'>>().params;
  const [attempt, setAttempt] = useState(1);
  const title = t('Channel.video');
  usePageTitle(title);
  return (
    <View style={styles.screen}>
      <SpokenText role="heading" text={title} />
      {/* Each attempt has a player of its own: in a browser, one that has failed stays so. */}
      <Film key={attempt} uri={media.uri} onReload={() => setAttempt(attempt + 1)} />
      <IconButton
        icon={Images.CLEAR_INPUT}
        label={t('common.close')}
        onPress={goBack}
        size={28}
        style={[styles.close, { top: top + 12 }]}
      />
    </View>
  );
}

const Film = ({ uri, onReload }: { uri: string; onReload: () => void }) => {
  // The callback sets up the player when it is created, so the volume is in place before the
  // effect below starts playback.
  const player = useVideoPlayer(uri, (created) => {
    created.volume = VOLUME;
  });
  // In an effect, because browsers only play a video that is already in the page.
  useEffect(() => player.play(), [player]);
  const isInFront = useIsFocused();
  // Leaving the screen in the background pauses the film, and coming back does not start it again.
  // This effect stands after the one that plays, so a film mounted behind another screen ends up
  // paused.
  useEffect(() => {
    if (!isInFront) player.pause();
  }, [player, isInFront]);
  useSilenceInCalls(() => player.pause());
  // The player's present status is used until the first change is reported.
  const { status } = useEvent(player, 'statusChange', { status: player.status });

  // This early return has to stay below all the hooks, since React needs them called in the same
  // order on each render.
  if (status === 'error')
    return (
      <View style={styles.failure}>
        <LoadFailed onReload={onReload} />
      </View>
    );
  return (
    <>
      <VideoView
        player={player}
        contentFit="contain"
        fullscreenOptions={{ enable: false }}
        style={styles.video}
      />
      {status === 'loading' ? (
        <ActivityIndicator size="large" color={Colors.white} style={styles.spinner} />
      ) : null}
    </>
  );
};

/**
 * The wheel lies over the whole video, so it lets touches through to the controls beneath. The
 * failure message gets a white ground of its own on the black screen.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.black, flex: 1, justifyContent: 'center' },
  video: { height: '100%', width: '100%' },
  failure: { backgroundColor: Colors.white },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  close: { position: 'absolute', right: 16 },
});
