import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../Components/buttons/IconButton';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useSilenceInCalls } from '../../platform/calls/useSilenceInCalls';
import { Colors } from '../../utils/colors';
import type { ConferenceParams } from './routes';

const VOLUME = 0.5;

/** Plays a recorded video over the whole screen. */
export default function VideoFullScreen() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const { top } = useSafeAreaInsets();
  const { media } = useRoute<RouteProp<ConferenceParams, 'VideoFullScreen'>>().params;
  const player = useVideoPlayer(media.uri, (created) => {
    created.volume = VOLUME;
  });
  // In an effect, because browsers only play a video that is already in the page.
  useEffect(() => player.play(), [player]);
  const isInFront = useIsFocused();
  useEffect(() => {
    if (!isInFront) player.pause();
  }, [player, isInFront]);
  useSilenceInCalls(() => player.pause());
  const { status } = useEvent(player, 'statusChange', { status: player.status });

  const retry = async () => {
    await player.replaceAsync(media.uri);
    player.play();
  };

  return (
    <View style={styles.screen}>
      {status === 'error' ? (
        <View style={styles.failure}>
          <LoadFailed onReload={() => void retry()} />
        </View>
      ) : (
        <VideoView
          player={player}
          contentFit="contain"
          fullscreenOptions={{ enable: false }}
          style={styles.video}
        />
      )}
      {status === 'loading' ? (
        <ActivityIndicator size="large" color={Colors.white} style={styles.spinner} />
      ) : null}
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

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.black, flex: 1, justifyContent: 'center' },
  video: { height: '100%', width: '100%' },
  failure: { backgroundColor: Colors.white },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  close: { position: 'absolute', right: 16 },
});
