import { StyleSheet, Text } from 'react-native';

/** For a screen reader alone, where the eye has a place, a colour or a sign */
export const SpokenText = ({ text }: { text: string }) => <Text style={styles.unseen}>{text}</Text>;

const styles = StyleSheet.create({
  unseen: {
    color: 'transparent',
    height: 1,
    overflow: 'hidden',
    position: 'absolute',
    width: 1,
  },
});
