import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { RefreshControl, type StyleProp, type ViewStyle } from 'react-native';
import { fetchMore, type Pages } from '../../api/pages';
import { isNetworkFailure } from '../../api/request';
import { EmptyList } from './EmptyList';
import { LoadFailed } from './LoadFailed';
import { NoConnectionView } from './NoConnectionView';
import { PageEnd, pageSpinner } from './PageEnd';

type Props<Row> = {
  pages: Pages<Row>;
  keyOf: (row: Row) => string | number;
  renderRow: (row: Row, index: number) => ReactElement;
  emptyLabel?: string;
  emptyComponent?: ReactElement;
  header?: ReactElement;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A list of `usePages`: fetches on at its end, reloads on pulling, says when it is empty. */
export const PagedList = <Row,>({
  pages,
  keyOf,
  renderRow,
  emptyLabel,
  emptyComponent,
  header,
  contentStyle,
}: Props<Row>) => {
  const { rows, error, isPending, isRefetching, isFetchingNextPage } = pages;
  const reload = () => void pages.refetch();

  if (!rows && (pages.isPaused || isNetworkFailure(error)))
    return <NoConnectionView onReload={reload} />;
  if (!rows && error) return <LoadFailed onReload={reload} />;

  const isReloading = isRefetching && !isFetchingNextPage;

  return (
    <FlashList
      data={rows ?? []}
      keyExtractor={(row) => String(keyOf(row))}
      renderItem={({ item, index }) => renderRow(item, index)}
      // Rows that come in at the top are the newest: they are to be seen.
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReached={() => fetchMore(pages)}
      onEndReachedThreshold={0.5}
      refreshControl={<RefreshControl refreshing={isReloading} onRefresh={reload} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        isPending ? pageSpinner : (emptyComponent ?? <EmptyList label={emptyLabel} />)
      }
      ListFooterComponent={<PageEnd pages={pages} />}
      contentContainerStyle={contentStyle}
    />
  );
};
