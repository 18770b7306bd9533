import { useEffect, useRef, useState } from 'react';
import { fetchMore, type Pages } from '../../api/pages';

/**
 * For the end of a list. Who gets there while the rows are being read anew, or couldn't be, has the
 * next ones once that is done: the list doesn't say a second time that its end is reached, and new
 * rows would make the old ones look new. Nor does it say so when a page has brought nothing to show.
 */
export const useMoreRows = <Row>(pages?: Pages<Row>) => {
  const [isWaiting, setWaiting] = useState(false);
  const isOld =
    !!pages && (pages.isRefetchError || (pages.isFetching && !pages.isFetchingNextPage));

  useEffect(() => {
    if (!isWaiting || isOld || !pages) return;
    setWaiting(false);
    fetchMore(pages);
  }, [isWaiting, isOld, pages]);

  const loaded = pages?.data?.pages.length ?? 0;
  const shown = pages?.rows?.length ?? 0;
  const before = useRef({ loaded: 0, shown: 0 });
  useEffect(() => {
    if (loaded > before.current.loaded && shown <= before.current.shown) setWaiting(true);
    before.current = { loaded, shown };
  }, [loaded, shown]);

  return () => {
    if (isOld) setWaiting(true);
    else if (pages) fetchMore(pages);
  };
};
