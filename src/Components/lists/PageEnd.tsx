import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import type { PlainPages } from '../../api/pages';
import { getColor } from '../../utils/colors';
import { LoadFailed } from './LoadFailed';

export const pageSpinner = (
  <ActivityIndicator color={getColor('main-color')} style={{ margin: 16 }} />
);

type Props<Row> = { pages: PlainPages<Row>; spinner?: ReactNode };

/**
 * Below the last row: a spinner while the next page is loading, or a button to retry when that
 * failed.
 */
export const PageEnd = <Row,>({ pages, spinner = pageSpinner }: Props<Row>) => {
  if (pages.isFetchingNextPage) return spinner;
  if (!pages.isError || !pages.hasNextPage || pages.isFetching) return null;
  const reload = pages.isFetchNextPageError ? pages.fetchNextPage : pages.refetch;
  return <LoadFailed error={pages.error} onReload={() => void reload()} />;
};
