import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../frame/LoadingOverlay';
import { LoadFailed } from './LoadFailed';
import { BelowNote, NotRefreshed } from './NotRefreshed';
import { pageSpinner } from './PageEnd';

/** What `useScreenQuery` gives, or several of them put together. */
export type Loading<Data> = {
  data: Data | undefined;
  error: unknown;
  isFetching: boolean;
  refetch: () => unknown;
};

type Props<Data> = {
  query: Loading<Data>;
  children: (data: Data) => ReactNode;
  /** Takes the place of the content when an answer holds nothing. */
  empty?: ReactNode;
  /** Only a part of the screen waits for it. */
  isPart?: boolean;
  spinner?: ReactNode;
  /** What stands below whatever the answer is, and waits for it: it would be pushed away. */
  below?: ReactNode;
};

const isEmpty = (data: unknown) => data === null || (Array.isArray(data) && data.length === 0);

/**
 * What was asked of the server, or what has become of the question: it is under way, it failed and
 * can be asked again, there is nothing.
 */
export const Loaded = <Data,>({
  query,
  children,
  empty,
  isPart,
  spinner = pageSpinner,
  below,
}: Props<Data>) => {
  const { data, error, isFetching, refetch } = query;
  if (data !== undefined)
    return (
      <>
        {error && !isFetching ? <NotRefreshed onReload={() => void refetch()} /> : null}
        <BelowNote isOld={!!error}>
          {empty && isEmpty(data) ? empty : children(data)}
          {below}
        </BelowNote>
      </>
    );
  if (error && !isFetching)
    return (
      <>
        <LoadFailed error={error} onReload={() => void refetch()} />
        {below}
      </>
    );
  if (isPart) return spinner;
  return (
    <View style={styles.screen}>
      <LoadingOverlay />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
