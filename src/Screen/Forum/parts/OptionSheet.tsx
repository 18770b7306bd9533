/*
 * Shows pages of any kind of row as a searchable list of checkboxes in a bottom sheet. The sheet
 * keeps no state of its own: the search text and the chosen options belong to the caller, which
 * hears of typing through onSearch and of a press through onToggle, and must pass the new values
 * back for the ticks and the field to change. Rows stay generic because optionOf turns each into a
 * TopicOption, from which ticks, titles and keys are read.
 */
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { Pages } from '../../../api/pages';
import { IconButton } from '../../../Components/buttons/IconButton';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { SearchField } from '../../../Components/forms/SearchField';
import { PagedList } from '../../../Components/lists/PagedList';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import type { TopicOption } from '../records';

type Props<Row> = {
  tx: TextKey;
  pages: Pages<Row>;
  search: string;
  onSearch: (text: string) => void;
  /** The keyboard's own button */
  onSubmit?: () => void;
  /**
   * Called more than once for the same row, for drawing it and for its key, so it has to give the
   * same value each time, and a different one for each row.
   */
  optionOf: (row: Row) => TopicOption;
  pictureOf?: (row: Row) => ReactElement;
  chosen: TopicOption[];
  onToggle: (option: TopicOption) => void;
  onClose: () => void;
};

/** A long list to choose several from, with a search. */
export const OptionSheet = <Row,>(props: Props<Row>) => {
  const { tx, pages, search, onSearch, onSubmit, optionOf, pictureOf } = props;
  const { chosen, onToggle, onClose } = props;
  const t = useText();

  const renderRow = (row: Row) => {
    const option = optionOf(row);
    // Compared by value, not by object, as optionOf may build a new option at each call: with
    // value 3 among the chosen, the row that yields value 3 is ticked, even if its title differs.
    const isChosen = chosen.some(({ value }) => value === option.value);
    return (
      <PressableRow
        role="checkbox"
        aria-checked={isChosen}
        aria-label={option.title}
        onPress={() => onToggle(option)}
      >
        {pictureOf?.(row)}
        <TranslatedText
          numberOfLines={1}
          text={option.title}
          style={[textStyles.text, styles.title]}
        />
        <Image
          source={isChosen ? Images.CHECKED_CIRCLE : Images.UNCHECKED_CIRCLE}
          style={styles.tick}
        />
      </PressableRow>
    );
  };

  return (
    <BottomSheet visible onClose={onClose} label={t(tx)} ownScroll style={styles.sheet}>
      <View style={styles.head}>
        <TranslatedText role="heading" tx={tx} style={[textStyles.heading, styles.title]} />
        <IconButton icon={Images.CLOSE_BLACK} label={t('common.close')} onPress={onClose} />
      </View>
      <SearchField text={search} onChange={onSearch} onSubmit={onSubmit} style={styles.search} />
      <PagedList pages={pages} renderRow={renderRow} keyOf={(row) => optionOf(row).value} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { height: '70%' },
  head: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  search: { margin: 16, marginBottom: 8 },
  title: { flex: 1 },
  tick: { height: 24, width: 24 },
});
