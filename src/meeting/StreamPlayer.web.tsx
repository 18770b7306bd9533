import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import { playStream } from './playStream';
import type { StreamPlayerProps } from './streamPlayerProps';
import { useIsOnPhone } from './useIsOnPhone';

/** What a room shows to its viewers, live. */
export const StreamPlayer = ({ url, onReadyChange, playerRef, style }: StreamPlayerProps) => {
  const t = useText();
  const video = useRef<HTMLVideoElement>(null);
  const isOnPhone = useIsOnPhone();
  const [isHeldBack, setHeldBack] = useState(false);
  const latest = useRef(onReadyChange);
  latest.current = onReadyChange;

  const tell = (isReady: boolean, waitsForTap = false) => {
    setHeldBack(waitsForTap);
    latest.current?.(isReady);
  };
  const holdBack = () => tell(true, true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one player for each address
  useEffect(() => (video.current ? playStream(video.current, url, holdBack) : undefined), [url]);

  useImperativeHandle(playerRef, () => ({
    openFullScreen: () => void video.current?.requestFullscreen?.().catch(() => {}),
  }));

  return (
    <View style={[styles.box, style]}>
      <video
        ref={video}
        playsInline
        muted={isOnPhone}
        onPlaying={() => tell(true)}
        onPause={holdBack}
        onWaiting={() => tell(false)}
        onEmptied={() => tell(false)}
        style={{ height: '100%', width: '100%' }}
      />
      {isHeldBack ? (
        <Pressable
          role="button"
          aria-label={t('Channel.play')}
          onPress={() => void video.current?.play().catch(holdBack)}
          style={[StyleSheet.absoluteFill, styles.cover]}
        >
          <Image source={Images.PLAY_VIDEO} resizeMode="contain" style={styles.play} />
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { backgroundColor: '#000' },
  cover: { alignItems: 'center', justifyContent: 'center' },
  play: { height: 60, width: 60 },
});
