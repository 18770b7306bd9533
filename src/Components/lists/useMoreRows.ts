import { useEffect, useRef, useState } from 'react';
import { fetchMore, type Pages } from '../../api/pages';

/**
 * Returns the `onEndReached` handler of a paged list. The list reports its end only once. So if the
 * rows are being refreshed at that moment, or couldn't be, or a refresh cancels the next page, that
 * page is loaded afterwards; and if one has added no visible row, the one after it is loaded as well.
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
  const isLoadingMore = !!pages?.isFetchingNextPage;
  const hasFailed = !!pages?.isFetchNextPageError;
  const before = useRef({ loaded: 0, shown: 0, isLoadingMore: false });
  useEffect(() => {
    const former = before.current;
    const hasEnded = former.isLoadingMore && !isLoadingMore;
    const isCancelled = hasEnded && !hasFailed && loaded === former.loaded;
    if (isCancelled || (loaded > former.loaded && shown <= former.shown)) setWaiting(true);
    before.current = { loaded, shown, isLoadingMore };
  }, [loaded, shown, isLoadingMore, hasFailed]);

  return () => {
    if (isOld) setWaiting(true);
    else if (pages) fetchMore(pages);
  };
};
