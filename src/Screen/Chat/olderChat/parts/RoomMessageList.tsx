import { LegendList } from '@legendapp/list/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchMore, type Pages } from '../../../../api/pages';
import { PageEnd } from '../../../../Components/lists/PageEnd';
import type { RoomEntry } from '../records';

type Props = {
  entries: RoomEntry[];
  pages: Pages<unknown>;
  renderRow: (entry: RoomEntry, older?: RoomEntry) => ReactElement;
};

const keyOf = ({ _id }: RoomEntry) => _id;
const kindOf = ({ medias }: RoomEntry) => (medias.length > 0 ? 'files' : 'text');

/** The newest message stands at the bottom; older ones come in at the top while one reads. */
export const RoomMessageList = ({ entries, pages, renderRow }: Props) => (
  <LegendList
    data={entries}
    keyExtractor={keyOf}
    getItemType={kindOf}
    renderItem={({ item, index }) => renderRow(item, entries[index - 1])}
    estimatedItemSize={90}
    initialScrollAtEnd
    alignItemsAtEnd
    maintainVisibleContentPosition
    maintainScrollAtEnd
    onStartReached={() => fetchMore(pages)}
    onStartReachedThreshold={0.8}
    ListHeaderComponent={<PageEnd pages={pages} />}
    ListFooterComponent={<View style={styles.end} />}
    style={styles.list}
  />
);

const styles = StyleSheet.create({ list: { flex: 1 }, end: { height: 50 } });
