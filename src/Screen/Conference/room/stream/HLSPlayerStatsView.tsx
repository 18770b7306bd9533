/*
 * Shows the figures of a player in a box with a button to close it. An interval copies them from
 * the player into state, which draws the lines again. The player is asked anew at each reading,
 * and the interval ends with the component.
 */
import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import type { StreamFigures, StreamPlayerRef } from '../../../../meeting/streamPlayerProps';
import { Colors } from '../../../../utils/colors';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

/**
 * Sets the order of the lines as well as their labels; the names are checked against the figures'
 * type.
 */
const labels: [keyof StreamFigures, string][] = [
  ['bandwidthEstimate', 'Bandwidth Estimate: '],
  ['totalBytesLoaded', 'Total Bytes Loaded: '],
  ['bufferedDuration', 'Buffered Duration: '],
  ['distanceFromLive', 'Distance From Live: '],
  ['droppedFrameCount', 'Dropped Frame Count: '],
  ['averageBitrate', 'Average Bitrate: '],
  ['videoHeight', 'Video Height: '],
  ['videoWidth', 'Video Width: '],
];

type Props = { player: RefObject<StreamPlayerRef | null>; onClosePress: () => void };

/** The stream's statistics, read every second */
export const HLSPlayerStatsView = ({ player, onClosePress }: Props) => {
  const t = useText();
  const [figures, setFigures] = useState<StreamFigures>({});

  useEffect(() => {
    // The ref is read on each tick, so a player that is set later is picked up. Without a player
    // the figures become empty, and old values don't linger.
    const read = () => setFigures(player.current?.readFigures() ?? {});
    // Without this call the box would stay empty for the first second.
    read();
    const timer = setInterval(read, 1000);
    return () => clearInterval(timer);
  }, [player]);

  return (
    <View style={styles.box}>
      <View style={styles.lines}>
        {labels.map(([name, label]) => {
          // A figure that the player doesn't give has no line, but a 0 has one. Fractions are
          // rounded: 2.6 is shown as 3.
          const value = figures[name];
          return value === undefined ? null : (
            <Text key={name} style={styles.text}>
              {label}
              {Math.round(value)}
            </Text>
          );
        })}
      </View>
      <IconButton icon={Images.CLOSE_SIGN_W} label={t('common.close')} onPress={onClosePress} />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'flex-start',
    backgroundColor: Colors.panel_85,
    flexDirection: 'row',
    left: 0,
    minWidth: '50%',
    position: 'absolute',
    top: 0,
  },
  lines: { flexGrow: 1, padding: 8 },
  text: { ...roomTexts.caption, color: roomColors.text },
});
