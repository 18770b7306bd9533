import type { UseQueryResult } from '@tanstack/react-query';
import { Fragment, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { LoadFailed } from '../../../../Components/lists/LoadFailed';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors, getColor } from '../../../../utils/colors';

/** A list of the server's, which loads and may fail on its own. */
export type LoadedList<Row> = Pick<
  UseQueryResult<Row[]>,
  'data' | 'isPending' | 'fetchStatus' | 'isError' | 'refetch'
>;

type Props<Row> = {
  tx: TextKey;
  list: LoadedList<Row>;
  renderRow: (row: Row) => ReactElement;
  /** Stands in for the rows when there are none. */
  empty?: TextKey;
};

export const DetailList = <Row extends { id: number }>({
  tx,
  list,
  renderRow,
  empty,
}: Props<Row>) => {
  const { data, isError, isPending, fetchStatus, refetch } = list;

  const content = () => {
    if (data?.length) return data.map((row) => <Fragment key={row.id}>{renderRow(row)}</Fragment>);
    if (isError && !data) return <LoadFailed onReload={() => void refetch()} />;
    // One that nobody asks for is idle.
    if (isPending && fetchStatus !== 'idle')
      return <ActivityIndicator color={getColor('main-color')} />;
    return empty ? <TranslatedText tx={empty} style={styles.empty} /> : null;
  };

  return (
    <View style={styles.card}>
      <TranslatedText role="heading" tx={tx} style={styles.title} />
      {content()}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    backgroundColor: '#FCFCFD',
    borderColor: Colors.gray_300,
    borderRadius: 24,
    borderWidth: 1,
    gap: 16,
    padding: 16,
  },
  title: { color: Colors.blue_primary, fontFamily: FontPicker.Inter.bold, fontSize: 20 },
  empty: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: 14 },
});
