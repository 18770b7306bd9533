import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsOld } from '../../api/useIsOld';
import { LoadingOverlay } from '../frame/LoadingOverlay';
import { LoadFailed } from './LoadFailed';
import { BelowNote, NotRefreshed } from './NotRefreshed';
import { pageSpinner } from './PageEnd';

/** What `useScreenQuery` gives, or several of them put together. */
export type Loading<Data> = {
  data: Data | undefined;
  error: unknown;
  isFetching: boolean;
  dataUpdatedAt?: number;
  refetch: () => unknown;
};

type Props<Data, Shown = Data> = {
  query: Loading<Data>;
  children: (data: Shown) => ReactNode;
  /** Takes the place of the content when an answer holds nothing. */
  empty?: ReactNode;
  /**
   * It fills only a part of the screen: show `spinner` in place, not an overlay over the whole
   * screen.
   */
  isPart?: boolean;
  spinner?: ReactNode;
  /**
   * Content below, which is there whatever the answer is but appears only together with it:
   * otherwise it would be pushed down when the answer comes.
   */
  below?: ReactNode;
};

/** An answer without a body is an empty text. */
const isEmpty = (data: unknown) =>
  data === null || data === '' || (Array.isArray(data) && data.length === 0);

/** Where `empty` takes its place, the content needn't know that an answer may hold nothing. */
type Loaded = {
  <Data>(props: Props<Data, NonNullable<Data>> & { empty: ReactElement }): ReactNode;
  <Data>(props: Props<Data>): ReactNode;
};

/** Draws the data of a query, or its state: loading, failed with a button to retry, or empty. */
export const Loaded: Loaded = <Data,>({
  query,
  children,
  empty,
  isPart,
  spinner = pageSpinner,
  below,
}: Props<Data>) => {
  const { data, error, isFetching, refetch } = query;
  const isOld = useIsOld(query);
  if (data !== undefined)
    return (
      <>
        {isOld ? (
          <NotRefreshed error={error} isFetching={isFetching} onReload={() => void refetch()} />
        ) : null}
        <BelowNote isOld={isOld}>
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
