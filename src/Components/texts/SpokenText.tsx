import { StyleSheet, Text } from 'react-native';

type Props = { text: string; role?: 'heading' };

/** For a screen reader alone, where the eye has a place, a colour or a sign */
export const SpokenText = ({ text, role }: Props) => (
  <Text role={role} style={styles.unseen}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  unseen: {
    color: 'transparent',
    height: 1,
    overflow: 'hidden',
    position: 'absolute',
    width: 1,
  },
});
