import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { ActivityIndicator, RefreshControl, type StyleProp, type ViewStyle } from 'react-native';
import type { Pages } from '../api/pages';
import { isNetworkFailure } from '../api/request';
import { getColor } from '../utils/colors';
import { EmptyList } from './EmptyList';
import { LoadFailed } from './LoadFailed';
import { NoConnectionView } from './NoConnectionView';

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
  const {
    rows,
    error,
    isPending,
    isRefetching,
    isFetchingNextPage,
    isFetchNextPageError,
    hasNextPage,
  } = pages;
  const reload = () => void pages.refetch();

  if (!rows && (pages.isPaused || isNetworkFailure(error)))
    return <NoConnectionView onReload={reload} />;
  if (!rows && error) return <LoadFailed onReload={reload} />;

  const fetchOn = () => void pages.fetchNextPage();
  const more = () => {
    if (hasNextPage && !pages.isFetching && !isFetchNextPageError) fetchOn();
  };
  const isReloading = isRefetching && !isFetchingNextPage;
  const spinner = <ActivityIndicator color={getColor('main-color')} style={{ margin: 16 }} />;

  return (
    <FlashList
      data={rows ?? []}
      keyExtractor={(row) => String(keyOf(row))}
      renderItem={({ item, index }) => renderRow(item, index)}
      // Rows that come in at the top are the newest: they are to be seen.
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReached={more}
      onEndReachedThreshold={0.5}
      refreshControl={<RefreshControl refreshing={isReloading} onRefresh={reload} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        isPending ? spinner : (emptyComponent ?? <EmptyList label={emptyLabel} />)
      }
      ListFooterComponent={
        <>
          {isFetchingNextPage ? spinner : null}
          {isFetchNextPageError ? <LoadFailed onReload={fetchOn} /> : null}
        </>
      }
      contentContainerStyle={contentStyle}
    />
  );
};
