/*
 * Lists the entries of a room from the bottom up and requests a further page when the reader nears
 * the top.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchMore, type Pages } from '../../../../api/pages';
import { PageEnd } from '../../../../Components/lists/PageEnd';
import { RowList } from '../../../../Components/lists/RowList';
import type { RoomEntry } from '../records';

type Props = {
  entries: RoomEntry[];
  pages: Pages<unknown>;
  renderRow: (entry: RoomEntry, index: number, older?: RoomEntry) => ReactElement;
};

/**
 * Older entries are put in at the top and shift every index, so rows are known by their _id, which
 * stays the same. Standing outside the component, the function also keeps its identity between
 * renders.
 */
const keyOf = ({ _id }: RoomEntry) => _id;

/** The newest message stands at the bottom; older ones come in at the top while one reads. */
export const RoomMessageList = ({ entries, pages, renderRow }: Props) => (
  <RowList
    rows={entries}
    keyExtractor={keyOf}
    renderRow={renderRow}
    estimatedItemSize={90}
    initialScrollAtEnd
    alignItemsAtEnd
    maintainVisibleContentPosition
    maintainScrollAtEnd
    onStartReached={() => fetchMore(pages)}
    onStartReachedThreshold={0.8}
    header={<PageEnd pages={pages} />}
    ListFooterComponent={<View style={styles.end} />}
  />
);

const styles = StyleSheet.create({ end: { height: 50 } });
