/*
 * Shows the number of products found and a row of chips for the sort order. It keeps no state of
 * its own: the chosen option comes in as `sortOrder`, and a press hands the whole option to
 * `setSortOrder`, leaving the parent to load the list anew.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ChoiceChip } from '../../../../Components/forms/ChoiceChip';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { pluralOf } from '../../../../utils/counts';
import { type SortOption, sortOptions } from '../records';

type Props = {
  /** Unknown until the list has come */
  totalItem?: number;
  /**
   * Undefined as long as no order has been chosen; then no chip is marked.
   */
  sortOrder?: SortOption;
  setSortOrder: (option: SortOption) => void;
};

/** How many products there are, and in which order. */
export const ProductFilter = ({ totalItem, sortOrder, setSortOrder }: Props) => {
  // The count falls back on a dash with `??`, so a search that finds 0 products shows 0, and the
  // dash is kept for an unknown total. Options are compared by id, so an equal copy of an option
  // is marked as well.
  const t = useText();
  return (
    <View style={styles.filter}>
      <Text role="status" style={textStyles.text}>
        {t('Market.productFilter.found')}
        <Text style={styles.count}>{totalItem ?? '–'}</Text>
        {t('Market.productFilter.product', pluralOf(totalItem))}
      </Text>
      <TranslatedText tx="Market.productFilter.sorted" style={textStyles.text} />
      <View role="radiogroup" style={styles.chips}>
        {sortOptions.map((option) => (
          <ChoiceChip
            key={option.id}
            text={t(option.title)}
            isChosen={option.id === sortOrder?.id}
            onChoose={() => setSortOrder(option)}
            color={Colors.teal_430}
            style={styles.chip}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  filter: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  count: { ...textStyles.link, color: Colors.accent_50 },
  chips: { flexDirection: 'row', gap: 12 },
  chip: { flex: 1 },
});
