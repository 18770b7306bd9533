/*
 * Shows found messages in a list that asks for more when its end is reached.
 */
import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import type { ReactElement, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../../chat-kit/icons/Spinner';
import type { ChatMessage } from '../../../platform/chat/records';
import { MessageSearchRow } from './MessageSearchRow';

/** So many messages are asked for at a time. */
export const DEFAULT_PAGINATION_LIMIT = 10;

type Props = {
  /** Absent until the first ones have come. */
  messages?: ChatMessage[];
  loading: boolean;
  loadMore: () => void;
  EmptySearchIndicator: ReactElement;
  ref?: Ref<LegendListRef>;
};

/** Messages of several channels, each of which opens in its own. */
export const MessageSearchList = ({
  messages,
  loading,
  loadMore,
  EmptySearchIndicator,
  ref,
}: Props) => {
  // The spinner stands in only while there are no rows. When a further page is loading, the list
  // stays mounted and keeps its place.
  if (loading && !messages?.length)
    return (
      <View style={styles.loading}>
        <Spinner />
      </View>
    );
  // Undefined and empty differ: before any answer nothing is drawn, while an empty array goes on
  // to the list, which then shows EmptySearchIndicator.
  if (!messages) return null;
  // Messages with a parent_id are left out here, after the loading, so ten loaded messages of
  // which three have a parent make seven rows.
  return (
    <LegendList
      ref={ref}
      data={messages.filter(({ parent_id }) => !parent_id)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <MessageSearchRow message={item} />}
      estimatedItemSize={61}
      ListEmptyComponent={EmptySearchIndicator}
      keyboardDismissMode="on-drag"
      onEndReached={loadMore}
      style={styles.list}
    />
  );
};

const styles = StyleSheet.create({
  loading: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  list: { flex: 1 },
});
