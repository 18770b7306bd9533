import { useVideoPlayer, VideoView } from 'expo-video';
import { Image, StyleSheet } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';

/** The first picture of a recording, which opens it. */
export const RecordingPreview = ({ media }: { media: { uri: string } }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <Touchable
      aria-label={t('Conference.recording')}
      onPress={() => navigate('VideoFullScreen', { media })}
      style={styles.box}
    >
      <VideoView
        player={useVideoPlayer(media.uri)}
        nativeControls={false}
        contentFit="contain"
        style={styles.video}
      />
      <Image source={Images.NEXT} resizeMode="contain" style={styles.play} />
    </Touchable>
  );
};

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
