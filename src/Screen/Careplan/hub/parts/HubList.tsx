/*
 * Keeps one list mounted while its pages and row renderer are exchanged, so the header stays in
 * place. Pulling down runs the caller's refresh, and nearing the end asks for the next page.
 */
import { FlashList } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';
import { RefreshControl } from 'react-native';
import { fetchMore, type Pages } from '../../../../api/pages';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { LoadFailed } from '../../../../Components/lists/LoadFailed';
import { PageEnd, pageSpinner } from '../../../../Components/lists/PageEnd';

type Props<Row> = {
  /** Stays while tabs change and when their rows don't come. */
  header: ReactElement;
  onRefresh: () => Promise<unknown>;
  /** A tab without rows has neither of them. */
  pages?: Pages<Row>;
  renderRow?: (row: Row) => ReactElement;
};

export const HubList = <Row extends { id: number }>({
  header,
  onRefresh,
  pages,
  renderRow,
}: Props<Row>) => {
  // Kept apart from pages.isFetching, so the pull spinner turns for a pull and not for other
  // loading.
  const [isRefreshing, setRefreshing] = useState(false);

  const refresh = () => {
    setRefreshing(true);
    void onRefresh().finally(() => setRefreshing(false));
  };

  // Shown only while there are no rows. Loaded pages come first, so an empty answer isn't taken
  // for a failure; fetching comes before the error, so a retry shows the spinner.
  const empty = () => {
    if (!pages) return null;
    if (pages.rows) return <EmptyList />;
    if (pages.isFetching) return pageSpinner;
    return pages.isError ? <LoadFailed onReload={() => void pages.refetch()} /> : null;
  };

  return (
    <FlashList
      data={pages?.rows ?? []}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => renderRow?.(item) ?? null}
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReached={() => pages && fetchMore(pages)}
      onEndReachedThreshold={0.8}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      ListHeaderComponent={header}
      ListEmptyComponent={empty()}
      ListFooterComponent={pages ? <PageEnd pages={pages} /> : null}
      contentContainerStyle={{ paddingBottom: 48 }}
    />
  );
};
