import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { pluralOf } from '../../money';
import { type SortOption, sortOptions } from '../records';

type Props = {
  /** Unknown until the list has come */
  totalItem?: number;
  sortOrder?: SortOption;
  setSortOrder: (option: SortOption) => void;
};

/** How many products there are, and in which order. */
export const ProductFilter = ({ totalItem, sortOrder, setSortOrder }: Props) => {
  const t = useText();
  return (
    <View style={styles.filter}>
      <Text role="status" style={textStyles.text}>
        {t('Market.productFilter.found')}
        <Text style={styles.count}>{totalItem}</Text>
        {t('Market.productFilter.product', pluralOf(totalItem))}
      </Text>
      <TranslatedText tx="Market.productFilter.sorted" style={textStyles.text} />
      <View role="radiogroup" style={styles.chips}>
        {sortOptions.map((option) => {
          const isChosen = option.id === sortOrder?.id;
          return (
            <Pressable
              key={option.id}
              role="radio"
              aria-checked={isChosen}
              onPress={() => setSortOrder(option)}
              style={[styles.chip, isChosen && styles.chosen]}
            >
              <TranslatedText tx={option.title} style={[styles.sort, isChosen && styles.white]} />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
};

const TEAL = '#19B3A3';

const styles = StyleSheet.create({
  filter: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  count: { ...textStyles.link, color: Colors.accent_50 },
  chips: { flexDirection: 'row', gap: 12 },
  chip: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: TEAL,
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
  },
  chosen: { backgroundColor: TEAL },
  sort: { ...textStyles.link, color: TEAL },
  white: { color: Colors.white },
});
