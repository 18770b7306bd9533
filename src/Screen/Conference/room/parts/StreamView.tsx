import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { StreamPlayer } from '../../../../meeting/StreamPlayer';
import { roomColors } from '../roomColors';

/** The room as its viewers have it: one picture, some seconds late */
export default function StreamView({ url }: { url?: string | null }) {
  return (
    <View style={styles.view}>
      {url ? (
        <StreamPlayer url={url} style={styles.player} />
      ) : (
        <Text role="status" style={styles.text}>
          Waiting for the Streaming to start...
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, justifyContent: 'center' },
  player: { aspectRatio: 16 / 9, maxHeight: '100%', width: '100%' },
  text: {
    color: roomColors.text,
    fontFamily: FontPicker.normal,
    fontSize: 16,
    textAlign: 'center',
  },
});
