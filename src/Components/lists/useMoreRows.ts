import { useEffect, useState } from 'react';
import { fetchMore, type Pages } from '../../api/pages';

/**
 * For the end of a list. Who gets there while the rows are being read anew has the next ones once
 * that is done: the list doesn't say a second time that its end is reached.
 */
export const useMoreRows = <Row>(pages?: Pages<Row>) => {
  const [isWaiting, setWaiting] = useState(false);
  const isBusy = !!pages?.isFetching && !pages.isFetchingNextPage;

  useEffect(() => {
    if (!isWaiting || isBusy || !pages) return;
    setWaiting(false);
    fetchMore(pages);
  }, [isWaiting, isBusy, pages]);

  return () => {
    if (isBusy) setWaiting(true);
    else if (pages) fetchMore(pages);
  };
};
