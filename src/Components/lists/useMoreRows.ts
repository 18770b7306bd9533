import { useEffect, useState } from 'react';
import { fetchMore, type Pages } from '../../api/pages';

/**
 * For the end of a list. Who gets there while the rows are being read anew, or couldn't be, has the
 * next ones once that is done: the list doesn't say a second time that its end is reached, and new
 * rows would make the old ones look new.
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

  return () => {
    if (isOld) setWaiting(true);
    else if (pages) fetchMore(pages);
  };
};
