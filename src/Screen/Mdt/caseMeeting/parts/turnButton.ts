import { StyleSheet } from 'react-native';
import { Colors } from '../../../../utils/colors';

const styles = StyleSheet.create({
  button: {
    backgroundColor: Colors.stage_80,
    borderRadius: 22,
    bottom: 14,
    height: 44,
    position: 'absolute',
    width: 44,
  },
  corner: { right: 14 },
  middle: { alignSelf: 'center' },
  icon: { tintColor: Colors.white },
});

const look = { size: 20, iconStyle: styles.icon };

/** How the button looks that turns a room on its side, and back: clear of the dots below a picture */
export const turnButton = { ...look, style: [styles.button, styles.corner] };

/** The same between the two buttons that turn the slides */
export const turnBetweenSlides = { ...look, style: [styles.button, styles.middle] };
