import { StyleSheet, View } from 'react-native';
import { Icon } from '../icons/Icon';

/** The same picture for every group */
export const GroupAvatar = ({ size }: { size: number }) => (
  <View style={[styles.disc, { borderRadius: size / 2, height: size, width: size }]}>
    <Icon name="Group" width={size * 0.55} height={size * 0.55} pathFill="#7A7A7A" />
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', backgroundColor: '#ececec', justifyContent: 'center' },
});
