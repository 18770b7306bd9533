/*
 * Draws a card with a heading and the rows of one query, which loads and fails apart from the rest
 * of the page. The caller decides how a row looks through `renderRow`, while `Loaded` decides
 * whether rows are shown at all.
 */
import { Fragment, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../../../Components/frame/Card';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

type Props<Row> = {
  tx: TextKey;
  /** Loads and may fail on its own. */
  list: Loading<Row[]>;
  /**
   * Needs to set no key: the result is wrapped in a Fragment keyed by the row's `id`, which must
   * therefore be unique within the list.
   */
  renderRow: (row: Row) => ReactElement;
  /** Stands in for the rows when there are none. */
  empty?: TextKey;
};

/**
 * Without an `empty` key, undefined is passed on to `Loaded` instead of a text.
 */
export const DetailList = <Row extends { id: number }>({
  tx,
  list,
  renderRow,
  empty,
}: Props<Row>) => (
  <Card style={styles.card}>
    <TranslatedText role="heading" tx={tx} style={styles.title} />
    <Loaded
      isPart
      query={list}
      empty={empty && <TranslatedText tx={empty} style={textStyles.quiet} />}
    >
      {(rows) => rows.map((row) => <Fragment key={row.id}>{renderRow(row)}</Fragment>)}
    </Loaded>
  </Card>
);

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.gray_30, gap: 16 },
  title: { ...textStyles.large, color: Colors.blue_primary },
});
