import type { LegendListRef } from '@legendapp/list/react-native';
import type { ReactElement, RefObject } from 'react';
import { RefreshControl, type StyleProp, type ViewStyle } from 'react-native';
import type { Pages } from '../../api/pages';
import { useIsOld } from '../../api/useIsOld';
import { EmptyList } from './EmptyList';
import { Loaded } from './Loaded';
import { BelowNote, NotRefreshed } from './NotRefreshed';
import { PageEnd } from './PageEnd';
import { RowList } from './RowList';
import { useMoreRows } from './useMoreRows';
import { useMovedRows } from './useMovedRows';
import { usePull } from './usePull';
import { type ReadingPlace, useReadingPlace } from './useReadingPlace';

type Props<Row> = {
  ref?: RefObject<LegendListRef | null>;
  /** For who asks where the doctor is reading; it has the `ref`. */
  place?: ReadingPlace;
  /** Absent on a page that has only a header. */
  pages?: Pages<Row>;
  keyOf?: (row: Row) => string | number;
  renderRow?: (row: Row, index: number, former?: Row) => ReactElement;
  emptyLabel?: string;
  emptyComponent?: ReactElement;
  /** Stands where rows are on their way. */
  spinner?: ReactElement;
  /** Stays while the rows change and when they don't come. */
  header?: ReactElement;
  /** What is read anew besides the rows. */
  onRefresh?: () => unknown;
  /** The doctor has come to the last row. */
  onEnd?: () => void;
  /** The first row that is on the screen, each time it is another one. */
  onTopRow?: (row: Row) => void;
  contentStyle?: StyleProp<ViewStyle>;
  /** Rows stand side by side. */
  columns?: number;
  /** The doctor chooses one of the rows. */
  role?: 'radiogroup';
};

const idOf = (row: unknown) => (row as { id: number }).id;

const noRows: never[] = [];

/** A list of `usePages`: fetches on at its end, reloads on pulling, says when it is empty. */
export const PagedList = <Row,>({
  ref,
  place: given,
  pages,
  keyOf = idOf,
  renderRow,
  emptyLabel,
  emptyComponent = <EmptyList label={emptyLabel} />,
  spinner,
  header,
  onRefresh,
  onEnd,
  onTopRow,
  contentStyle,
  columns,
  role,
}: Props<Row>) => {
  const fetchOn = useMoreRows(pages);
  const refetch = () => Promise.allSettled([pages?.refetch(), onRefresh?.()]);

  // Not set when only the next page has failed: `PageEnd` says so at the end of the list.
  const isOld = useIsOld({
    error: pages?.rows?.length && pages.isRefetchError ? pages.error : null,
    isFetching: !!pages?.isFetching,
    dataUpdatedAt: pages?.dataUpdatedAt,
  });

  const own = useReadingPlace(ref);
  const place = given ?? own;
  const pull = usePull(refetch);
  const rows = pages?.rows ?? noRows;
  useMovedRows(rows, keyOf);

  return (
    <>
      {pages && isOld ? (
        <NotRefreshed
          error={pages.error}
          isFetching={pages.isFetching}
          onReload={() => void refetch()}
          onPush={place.onPush}
        />
      ) : null}
      <BelowNote isOld={isOld}>
        <RowList
          {...place.props}
          rows={rows}
          numColumns={columns}
          role={role}
          // Rows without an id aren't copies of each other.
          keyExtractor={(row, index) => String(keyOf(row) || `row ${index}`)}
          renderRow={(row, index, former) => renderRow?.(row, index, former) ?? null}
          onEndReached={() => {
            onEnd?.();
            fetchOn();
          }}
          onFirstVisibleItemChanged={({ item }) => onTopRow?.(item)}
          refreshControl={<RefreshControl {...pull} />}
          header={header}
          empty={
            // While there is a next page, `PageEnd` shows its state.
            pages && !pages.hasNextPage ? (
              <Loaded isPart spinner={spinner} query={{ ...pages, data: pages.rows, refetch }}>
                {() => emptyComponent}
              </Loaded>
            ) : null
          }
          ListFooterComponent={pages && <PageEnd pages={pages} spinner={spinner} />}
          contentStyle={contentStyle}
        />
      </BelowNote>
    </>
  );
};
