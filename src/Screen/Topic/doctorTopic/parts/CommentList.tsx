/*
 * Draws the comments below a given header and loads further pages as the reader nears the end. The
 * caller supplies the query and the row renderer; the footer shows either loading or failure,
 * never both.
 */
import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { RefreshControl } from 'react-native';
import type { DoctorTopicComment } from '../../../../api/records/topics';
import { LoadFailed } from '../../../../Components/lists/LoadFailed';
import type { useComments } from '../queries';
import { StatusRow } from './StatusRow';

type Props = {
  comments: ReturnType<typeof useComments>;
  header: ReactElement;
  renderComment: (comment: DoctorTopicComment) => ReactElement;
  onReload: () => void;
};

/** Scrolls the thread. Its topic stays readable when the comments don't load. */
export const CommentList = ({ comments, header, renderComment, onReload }: Props) => {
  const { rows, hasNextPage, isLoading, isFetchingNextPage, isRefetching, isError } = comments;
  // Covers the first load and further pages, but not a refresh, which has its own spinner.
  const isFetchingOn = isLoading || isFetchingNextPage;
  const fetchOn = () => void comments.fetchNextPage();
  return (
    <FlashList
      data={rows}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => renderComment(item)}
      // A new answer comes in at the top and is to be seen.
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReached={() => {
        // After an error, scrolling asks for nothing more, which prevents a loop of failing
        // requests. The footer's button retries instead: the next page if rows exist, otherwise
        // the caller's full reload.
        if (hasNextPage && !isFetchingOn && !isError) fetchOn();
      }}
      refreshControl={
        <RefreshControl refreshing={isRefetching && !isFetchingNextPage} onRefresh={onReload} />
      }
      ListHeaderComponent={header}
      ListFooterComponent={
        <>
          {isFetchingOn ? <StatusRow tx="TopicDetail.isLoading" /> : null}
          {isError && !isFetchingOn ? (
            <LoadFailed onReload={rows.length > 0 ? fetchOn : onReload} />
          ) : null}
        </>
      }
    />
  );
};
