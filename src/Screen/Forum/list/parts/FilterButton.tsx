import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { sizeOf, type TopicFilter } from '../../records';

type Props = { filter: TopicFilter; onPress: () => void };

/** Tells how many labels and authors the list is narrowed to. */
export const FilterButton = ({ filter, onPress }: Props) => {
  const t = useText();
  const count = sizeOf(filter);
  const shown = count > 99 ? '99+' : String(count);
  return (
    <View>
      <IconButton
        icon={Images.FILTER_QA_CIRCLE}
        label={count ? `${t('common.filter')} (${shown})` : t('common.filter')}
        onPress={onPress}
      />
      {count ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{shown}</Text>
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.error,
    borderRadius: 9,
    height: 18,
    justifyContent: 'center',
    minWidth: 18,
    paddingHorizontal: 4,
    pointerEvents: 'none',
    position: 'absolute',
    right: -6,
    top: -4,
  },
  count: { color: Colors.white, fontFamily: FontPicker.bold, fontSize: 11 },
});
