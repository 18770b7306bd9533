/*
 * Draws a round button that switches between playing and pausing. It keeps no state: `isPaused`
 * picks both the icon and the spoken label, which name what a press will do, so the owner has to
 * change it in `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../Components/buttons/Touchable';
import { useText } from '../../i18n/useText';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';

type Props = { isPaused: boolean; onPress: () => void };

export const PlayButton = ({ isPaused, onPress }: Props) => {
  const t = useText();
  return (
    <Touchable
      aria-label={t(isPaused ? 'Channel.play' : 'Channel.pause')}
      onPress={onPress}
      style={styles.reach}
    >
      <View style={[styles.disc, { backgroundColor: colors.white }]}>
        <Icon name={isPaused ? 'Play' : 'Pause'} width={18} height={18} pathFill={colors.black} />
      </View>
    </Touchable>
  );
};

/**
 * The touch area of 44 points reaches 4 points beyond the 36-point disc on each side.
 */
const styles = StyleSheet.create({
  reach: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  disc: {
    alignItems: 'center',
    borderRadius: 18,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
});
