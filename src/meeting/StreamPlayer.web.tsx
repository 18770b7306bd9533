import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { playStream } from './playStream';
import type { StreamPlayerProps } from './streamPlayerProps';

/** What a room shows to its viewers, live. */
export const StreamPlayer = ({ url, onPlayingChange, playerRef, style }: StreamPlayerProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => (video.current ? playStream(video.current, url) : undefined), [url]);

  useImperativeHandle(playerRef, () => ({
    openFullScreen: () => void video.current?.requestFullscreen?.().catch(() => {}),
  }));

  return (
    <View style={[styles.box, style]}>
      {/* biome-ignore lint/a11y/useMediaCaption: nobody writes captions for a live talk */}
      <video
        ref={video}
        autoPlay
        playsInline
        onPlaying={() => onPlayingChange(true)}
        onWaiting={() => onPlayingChange(false)}
        onEmptied={() => onPlayingChange(false)}
        style={{ height: '100%', width: '100%' }}
      />
    </View>
  );
};

const styles = StyleSheet.create({ box: { backgroundColor: '#000' } });
