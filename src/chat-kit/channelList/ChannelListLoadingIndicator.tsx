import { StyleSheet, View } from 'react-native';
import { useSlot } from '../root/slots';
import { useTheme } from '../root/theme';

const rows = Array.from({ length: 6 }, (_, index) => `skeleton_${index}`);

export const ChannelListLoadingIndicator = () => {
  const { colors } = useTheme().theme;
  const Skeleton = useSlot('Skeleton');
  return (
    <View
      role="progressbar"
      aria-busy
      style={[styles.list, { backgroundColor: colors.white_snow }]}
    >
      {rows.map((row) => (
        <Skeleton key={row} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
