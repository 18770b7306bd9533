/*
 * Draws an icon on a round disc, both scaled from one number: size 40 gives a radius of 20 and an
 * icon of 22.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';

/** The same picture for every group */
export const GroupAvatar = ({ size }: { size: number }) => (
  <View style={[styles.disc, { borderRadius: size / 2, height: size, width: size }]}>
    <Icon name="Group" width={size * 0.55} height={size * 0.55} pathFill={colors.grey} />
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', backgroundColor: colors.grey_disc, justifyContent: 'center' },
});
