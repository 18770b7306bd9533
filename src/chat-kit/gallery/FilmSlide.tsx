/*
 * Shows one film of the gallery, with its controls, and lets it be pulled down to close. The outer
 * component handles gestures, failure and retry; the inner one owns the playback state and exists
 * only while the slide is shown. Playback is steered by `isPaused` alone, and the player's
 * callbacks report loading, position and end back into the state.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useDragToClose } from '../../Components/dialogs/useDragToClose';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { Photo } from '../../Components/pictures/Photo';
import { useText } from '../../i18n/useText';
import { useSilenceInCalls } from '../../platform/calls/useSilenceInCalls';
import { clock } from '../../utils/clock';
import { PlayButton } from '../attachments/PlayButton';
import { ProgressControl } from '../attachments/ProgressControl';
import type { GalleryPhoto } from '../attachments/photosOf';
import { pauseSound } from '../attachments/sound';
import { chatTexts } from '../base/chatTexts';
import { nativeHandlers, type PlayerRef } from '../base/nativeHandlers';
import { colors } from '../base/theme';
import { Spinner } from '../icons/Spinner';

/**
 * `onPull` gets each new value of the vertical shift while the slide moves; `onPullDown` is handed
 * to the drag hook as its closing action.
 */
type Props = {
  photo: GalleryPhoto;
  /** Whether it is the one on the screen: a film that is left stops. */
  isShown: boolean;
  /** Where its controls stand, above the gallery's own; hidden together with them */
  controlsAt?: number;
  onTap: () => void;
  onPullDown: () => void;
  onPull: (way: number) => void;
};

export const FilmSlide = ({ photo, isShown, controlsAt, onTap, onPullDown, onPull }: Props) => {
  // Serves as the key of `Film`, so each attempt starts with fresh state: paused, busy and at 0.
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const { panHandlers, transform, translateY } = useDragToClose(onPullDown);
  // Lets the listener call the newest `onPull` without being removed and added again at each
  // render.
  const tellPull = useEffectEvent(onPull);
  useEffect(() => {
    const id = translateY.addListener(({ value }) => tellPull(value));
    return () => translateY.removeListener(id);
  }, [translateY]);
  const { thumb_url } = photo.attachment;
  // Stands after the hooks, which must run in the same order at each render. Leaving the slide
  // unmounts `Film`, so its position is lost too: coming back starts it paused at 0. Until then
  // the still picture, if there is one, holds the place.
  if (!isShown)
    return thumb_url ? (
      <Photo alt="" source={thumb_url} contentFit="contain" style={StyleSheet.absoluteFill} />
    ) : null;

  const retry = () => {
    setFailed(false);
    setAttempt(attempt + 1);
  };
  return (
    <Animated.View {...panHandlers} style={[styles.slide, { transform }]}>
      <Pressable aria-label={photo.attachment.title} onPress={onTap} style={styles.slide}>
        {hasFailed ? (
          <LoadFailed onReload={retry} />
        ) : (
          <Film
            key={attempt}
            uri={photo.uri}
            controlsAt={controlsAt}
            onError={() => setFailed(true)}
          />
        )}
      </Pressable>
    </Animated.View>
  );
};

type FilmProps = { uri: string; controlsAt?: number; onError: () => void };

const Film = ({ uri, controlsAt, onError }: FilmProps) => {
  const t = useText();
  const player = useRef<PlayerRef>(null);
  const [isPaused, setPaused] = useState(true);
  // Busy from the start, so the spinner shows until `onLoad`; after that `onBuffer` decides.
  const [isBusy, setBusy] = useState(true);
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);
  // Only pauses. Nothing here resumes the film after a call; that takes another press of the
  // button.
  useSilenceInCalls(() => setPaused(true));
  const { Video } = nativeHandlers;
  // Without a video player for this device nothing is drawn. The check has to follow the hooks
  // above.
  if (!Video) return null;

  const toggle = () => {
    // A sound message that is playing would otherwise be heard together with the film.
    if (isPaused) pauseSound();
    // A film that has run to its end starts over: at 12 of 12 seconds it seeks to 0. While the
    // duration is still 0, meaning unknown, no comparison is possible and it just plays on.
    if (isPaused && duration && position >= duration) player.current?.seek(0);
    setPaused(!isPaused);
  };
  const time = (seconds: number) => <Text style={styles.time}>{clock(seconds)}</Text>;
  return (
    <>
      <Video
        uri={uri}
        paused={isPaused}
        videoRef={player}
        resizeMode="contain"
        style={styles.film}
        onLoad={(media) => {
          setDuration(media.duration);
          setBusy(false);
        }}
        onBuffer={({ isBuffering }) => setBusy(isBuffering)}
        onProgress={({ currentTime }) => setPosition(currentTime)}
        onEnd={() => {
          setPaused(true);
          // Now it is known in any case.
          setDuration(duration || position);
          // The last progress report may come short of the end. With 11.8 of 12 seconds reported,
          // this sets 12, so the bar is full and the next press rewinds. If the duration was
          // unknown and the position 7.5, both become 7.5.
          setPosition(duration || position);
        }}
        onSilenced={() => setPaused(true)}
        onError={onError}
      />
      {isBusy ? (
        <View style={styles.busy}>
          <Spinner size={40} />
        </View>
      ) : null}
      {controlsAt === undefined ? null : (
        <View style={[styles.controls, { backgroundColor: colors.white, bottom: controlsAt }]}>
          <PlayButton isPaused={isPaused} onPress={toggle} />
          {time(position)}
          <ProgressControl
            width={180}
            progress={duration ? position / duration : 0}
            label={t('Channel.playedPart')}
          />
          {duration ? time(duration) : <View style={styles.unknown} />}
        </View>
      )}
    </>
  );
};

/** In a browser two fingers would enlarge the whole page. */
const sideways = { touchAction: 'pan-x' } as ViewStyle;

/**
 * `busy` lets touches through, so the spinner doesn't block the tap on the film beneath it.
 * `unknown` keeps a space where the total time will stand, and equally wide digits keep the row
 * from shaking as the seconds pass.
 */
const styles = StyleSheet.create({
  slide: { flex: 1, justifyContent: 'center', ...sideways },
  film: { height: '100%', width: '100%' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  controls: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 0,
    paddingHorizontal: 10,
    position: 'absolute',
    right: 0,
  },
  unknown: { width: 36 },
  time: { ...chatTexts.strong, fontVariant: ['tabular-nums'] },
});
