/*
 * Shows the player of a live stream on a black area, or a spinner or a notice while there is no
 * picture. Two sources are combined: the room says whether it is being streamed, and the player
 * reports through onReadyChange whether it has a picture.
 */
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { StreamPlayer } from '../../../../meeting/StreamPlayer';
import type { StreamPlayerRef } from '../../../../meeting/streamPlayerProps';
import { Colors } from '../../../../utils/colors';
import { useHasLasted } from '../../../../utils/useHasLasted';

/** Milliseconds without a picture until the doctor is told to wait */
const PATIENCE = 10_000;

type Props = {
  url?: string;
  logo?: string;
  /** Whether the room is being streamed, as it reports itself */
  isStreamed: boolean;
  /**
   * Without it the notice stays away, even when nothing is streamed.
   */
  isInside: boolean;
  playerRef: Ref<StreamPlayerRef>;
  style: StyleProp<ViewStyle>;
};

/** The picture of the stream, or what has become of it. */
export const StreamArea = ({ url, logo, isStreamed, isInside, playerRef, style }: Props) => {
  // The player is mounted only while this screen is in front, so moving to another screen takes it
  // down and coming back starts a new one.
  const isFocused = useIsFocused();
  const [isReady, setReady] = useState(false);
  // A stream is said to be running but the player has not reported a picture. With a missing url
  // this holds too, since no player is there to report.
  const isAwaited = isStreamed && !isReady;
  const hasWaited = useHasLasted(isAwaited, PATIENCE);
  // Take a streamed room without a picture: for the first 10 seconds there is a spinner, after
  // that the notice for a doctor who is inside. If the room isn't streamed at all, the notice
  // comes at once. The player stays mounted behind it, so a late picture can still arrive.
  const isMissing = isInside && (!isStreamed || hasWaited);

  return (
    <View style={[styles.area, style]}>
      {isStreamed && isFocused && url ? (
        <>
          <StreamPlayer
            url={url}
            playerRef={playerRef}
            onReadyChange={setReady}
            style={StyleSheet.absoluteFill}
          />
          {logo ? (
            <View style={styles.logo}>
              <Avatar path={logo} fallback={Images.AVATAR} size={44} />
            </View>
          ) : null}
        </>
      ) : null}
      {isMissing ? (
        <View role="status" style={styles.wait}>
          <TranslatedText tx="LiveStream.notReady" style={styles.large} />
          <TranslatedText tx="LiveStream.waitLiveStart" style={styles.text} />
        </View>
      ) : null}
      {isAwaited && !hasWaited ? <ActivityIndicator color={Colors.white} size="large" /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {
    backgroundColor: Colors.black,
    justifyContent: 'center',
  },
  logo: { left: 10, position: 'absolute', top: 10 },
  wait: { gap: 8, paddingHorizontal: 24 },
  large: { ...whiteTexts.large, textAlign: 'center' },
  text: { ...whiteTexts.text, textAlign: 'center' },
});
