import { useIsFocused } from '@react-navigation/native';
import {
  type DefaultError,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';

/** For a part of a screen that has asked for the same by itself */
export const ALREADY_READ = { refetchOnMount: false };

/** In milliseconds. Each failure tells the doctor that his connection is bad. */
const PAUSE_AFTER_FAILURE = 30_000;

/** What a screen shows: read anew whenever the doctor comes back to it, and only while he is there. */
export const useScreenQuery = <Answer, Data = Answer, Key extends QueryKey = QueryKey>({
  enabled = true,
  refetchInterval,
  ...options
}: Omit<UseQueryOptions<Answer, DefaultError, Data, Key>, 'enabled'> & { enabled?: boolean }) =>
  useQuery({
    ...options,
    enabled: useIsFocused() && enabled,
    refetchInterval: (query) => {
      const pause =
        typeof refetchInterval === 'function' ? refetchInterval(query) : refetchInterval;
      return pause && query.state.error ? PAUSE_AFTER_FAILURE : pause;
    },
  });
