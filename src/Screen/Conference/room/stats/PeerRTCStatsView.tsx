/*
 * Turns the figures of one picture and one sound into short labelled lines. Missing sizes, frame
 * rates and bitrates become 0, while an unknown jitter or reason leaves its line out.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { TrackFigures } from '../../../../platform/videoRooms/trackFigures';
import { FontPicker } from '../../../../utils/FontPicker';
import { layerNames } from '../layerNames';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

type Props = { videoTrackStats?: TrackFigures; audioTrackStats?: TrackFigures };

/** 0 for a track that isn't being sent; nothing if the jitter isn't known. */
const jitterOf = (figures?: TrackFigures) => (figures ? figures.jitter?.toFixed(2) : '0.00');

/**
 * Unlike the jitter, a bitrate that isn't known yet is also shown as 0.00.
 */
const bitrateOf = (figures?: TrackFigures) => (figures?.bitrate ?? 0).toFixed(2);

export const PeerRTCStatsView = ({ videoTrackStats: video, audioTrackStats: audio }: Props) => {
  // The lines appear in the order of these keys. Frame rates are cut, not rounded: 29.97 gives 29.
  const lines = {
    Width: video?.resolution?.width ?? 0,
    Height: video?.resolution?.height ?? 0,
    FPS: Math.trunc(video?.frameRate ?? 0),
    'Bitrate(V)': bitrateOf(video),
    'Bitrate(A)': bitrateOf(audio),
    'Jitter(V)': jitterOf(video),
    'Jitter(A)': jitterOf(audio),
    Reason: video?.qualityLimitationReasons?.reason,
  };
  // Only undefined drops a line, so that a 0 stays visible. The size's name stands on top if the
  // figures have a layer.
  return (
    <View style={styles.block}>
      {video?.layer ? (
        <Text style={[styles.text, styles.layer]}>{layerNames[video.layer]}</Text>
      ) : null}
      {Object.entries(lines).map(([label, value]) =>
        value === undefined ? null : (
          <Text key={label} style={styles.text}>{`${label} ${value}`}</Text>
        ),
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { padding: 8 },
  text: { ...roomTexts.caption, color: roomColors.text },
  layer: { fontFamily: FontPicker.bold },
});
