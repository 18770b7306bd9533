/*
 * Shows a live stream in a browser's video element, which playStream feeds for as long as the
 * address stays the same. Events of the element and refusals to play meet in tell, which reports
 * to the caller whether the stream is ready and decides whether a cover with a play button lies
 * over the picture. The caller steers through playerRef: loading anew, stopping and figures go to
 * the opened stream, the rest to the video element.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import { Colors } from '../utils/colors';
import { playStream } from './playStream';
import type { StreamPlayerProps } from './streamPlayerProps';
import { useIsOnPhone } from './useIsOnPhone';

/** An iPhone's browser fills the screen with nothing but a video, by a way of its own. */
type PhoneVideo = HTMLVideoElement & { webkitEnterFullscreen?(): void };

/** What a room shows to its viewers, live. */
export const StreamPlayer = ({ url, hasControls, style, ...props }: StreamPlayerProps) => {
  const { onReadyChange, playerRef } = props;
  const t = useText();
  const video = useRef<HTMLVideoElement>(null);
  const stream = useRef<ReturnType<typeof playStream>>(undefined);
  const isOnPhone = useIsOnPhone();
  const [isHeldBack, setHeldBack] = useState(false);
  // The effect below runs once for each address and keeps the holdBack of that render. Through
  // this ref, even that old function reaches the newest onReadyChange.
  const latest = useRef(onReadyChange);
  latest.current = onReadyChange;

  // With waitsForTap left out, the cover goes away, so playing, waiting and emptied all remove it.
  const tell = (isReady: boolean, waitsForTap = false) => {
    setHeldBack(waitsForTap);
    latest.current?.(isReady);
  };
  // Counts as ready although nothing moves: what is missing is a tap, not the stream.
  const holdBack = () => tell(true, true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one player for each address
  useEffect(() => {
    if (!video.current) return;
    const opened = playStream(video.current, url, holdBack);
    stream.current = opened;
    // React calls this before it opens the next address and when the player goes away, so two
    // streams never share the element.
    return opened.end;
  }, [url]);

  // A browser may refuse to play without a tap, and the promise then fails; the cover comes back
  // and offers one.
  const resume = () => void video.current?.play().catch(holdBack);

  useImperativeHandle(playerRef, () => ({
    openFullScreen() {
      const view: PhoneVideo | null = video.current;
      if (view?.requestFullscreen) view.requestFullscreen().catch(() => {});
      else view?.webkitEnterFullscreen?.();
    },
    startAnew: () => stream.current?.startAnew(),
    stop: () => stream.current?.stop(),
    pause: () => video.current?.pause(),
    resume,
    seekBy: (seconds) => {
      // Relative to the present place: at 30 seconds, -10 leads to 20.
      if (video.current) video.current.currentTime += seconds;
    },
    setVolume: (volume) => {
      if (video.current) video.current.volume = volume;
    },
    // Until a stream is opened, there are no figures, and the caller gets an empty object instead
    // of undefined.
    readFigures: () => stream.current?.readFigures() ?? {},
  }));

  // A video with controls has a play button of its own, so a pause there brings no cover. Without
  // controls, the cover is the viewer's only way to go on, and each pause brings it.
  return (
    <View style={[styles.box, style]}>
      <video
        ref={video}
        playsInline
        controls={hasControls}
        muted={isOnPhone}
        onPlaying={() => tell(true)}
        onPause={hasControls ? undefined : holdBack}
        onWaiting={() => tell(false)}
        onEmptied={() => tell(false)}
        style={{ height: '100%', width: '100%' }}
      />
      {isHeldBack ? (
        <Pressable
          role="button"
          aria-label={t('Channel.play')}
          onPress={resume}
          style={[StyleSheet.absoluteFill, styles.cover]}
        >
          <Image source={Images.PLAY_VIDEO} resizeMode="contain" style={styles.play} />
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { backgroundColor: Colors.black },
  cover: { alignItems: 'center', justifyContent: 'center' },
  play: { height: 60, width: 60 },
});
