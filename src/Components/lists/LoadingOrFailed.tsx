/*
 * Fills the space with a loading overlay, or with LoadFailed once the query has failed and no
 * fetch is under way. A retry therefore brings the overlay back until it ends.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../frame/LoadingOverlay';
import { LoadFailed } from './LoadFailed';

/**
 * Just these three fields, so a caller needn't have a whole query result.
 */
type Props = { query: Pick<UseQueryResult, 'isError' | 'isFetching' | 'refetch'> };

/** Stands below a screen's header until there is something to show. */
export const LoadingOrFailed = ({ query: { isError, isFetching, refetch } }: Props) => (
  <View style={styles.body}>
    {isError && !isFetching ? <LoadFailed onReload={() => void refetch()} /> : <LoadingOverlay />}
  </View>
);

const styles = StyleSheet.create({ body: { flex: 1 } });
