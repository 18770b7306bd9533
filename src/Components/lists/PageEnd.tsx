import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { Pages } from '../../api/pages';
import { getColor } from '../../utils/colors';
import { LoadFailed } from './LoadFailed';

export const pageSpinner = (
  <ActivityIndicator color={getColor('main-color')} style={{ margin: 16 }} />
);

type Props<Row> = { pages: Pages<Row>; spinner?: ReactNode };

/**
 * Below the last row: a spinner while the next page is loading, or a button to retry when that
 * failed. In a browser, the keyboard waits here for the next page, see `rowsToCome`.
 */
export const PageEnd = <Row,>({ pages, spinner = pageSpinner }: Props<Row>) => {
  if (!pages.hasNextPage) return null;
  if (!pages.isError || pages.isFetching)
    return (
      <View aria-busy={pages.isFetchingNextPage}>{pages.isFetchingNextPage ? spinner : null}</View>
    );
  const reload = pages.isFetchNextPageError ? pages.fetchNextPage : pages.refetch;
  return <LoadFailed error={pages.error} onReload={() => void reload()} />;
};
