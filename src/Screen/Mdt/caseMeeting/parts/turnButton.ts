import { StyleSheet } from 'react-native';
import { Colors } from '../../../../utils/colors';

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    backgroundColor: Colors.stage_80,
    borderRadius: 22,
    bottom: 14,
    height: 44,
    position: 'absolute',
    width: 44,
  },
  icon: { tintColor: Colors.white },
});

/** How the button looks that turns a room on its side, and back */
export const turnButton = { size: 20, style: styles.button, iconStyle: styles.icon };
