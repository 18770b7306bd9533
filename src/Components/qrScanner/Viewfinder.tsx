/*
 * Draws a scanning frame from plain views: dark bands above, below and at both sides leave a
 * square open in the middle, with four small pieces marking its corners.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { windowWidth } from '../../utils/window';

/**
 * Worked out once, when the module loads: a window 400 wide gives a square of 320 and, if the view
 * spans the window, side bands of 40.
 */
const SIDE = windowWidth * 0.8;
/**
 * These names are also keys of `styles`, so each needs a style of the same name.
 */
const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

/** A clear square with marked corners in a darkened picture. */
export const Viewfinder = () => (
  <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
    <View style={styles.dark} />
    <View style={styles.row}>
      <View style={styles.dark} />
      <View style={styles.window}>
        {corners.map((corner) => (
          <View key={corner} style={[styles.corner, styles[corner]]} />
        ))}
      </View>
      <View style={styles.dark} />
    </View>
    <View style={styles.dark} />
  </View>
);

const BAR = 2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: SIDE },
  dark: { backgroundColor: Colors.backdrop, flex: 1 },
  window: { width: SIDE },
  corner: { borderColor: Colors.white, height: 25, position: 'absolute', width: 25 },
  topLeft: { borderLeftWidth: BAR, borderTopWidth: BAR, left: 0, top: 0 },
  topRight: { borderRightWidth: BAR, borderTopWidth: BAR, right: 0, top: 0 },
  bottomLeft: { borderBottomWidth: BAR, borderLeftWidth: BAR, bottom: 0, left: 0 },
  bottomRight: { borderBottomWidth: BAR, borderRightWidth: BAR, bottom: 0, right: 0 },
});
