import { useIsFocused } from '@react-navigation/native';
import {
  type DefaultError,
  onlineManager,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';

/** Option for a part of a screen whose parent has just loaded the same data */
export const ALREADY_READ = { refetchOnMount: false };

/**
 * Option for what others change while the doctor looks at it, without a notice to him. Nothing is asked
 * while the app is hidden or has no network.
 */
export const CHANGED_BY_OTHERS = { refetchInterval: 30_000 };

/**
 * In milliseconds: slower polling after a failure, since each one shows the toast about the bad
 * connection.
 */
const PAUSE_AFTER_FAILURE = 30_000;

/**
 * `useQuery` for a screen's data: reloads when the doctor comes back to the screen, and doesn't
 * load or poll while another screen is in front.
 */
export const useScreenQuery = <Answer, Data = Answer, Key extends QueryKey = QueryKey>({
  enabled = true,
  refetchInterval,
  ...options
}: Omit<UseQueryOptions<Answer, DefaultError, Data, Key>, 'enabled'> & { enabled?: boolean }) =>
  useQuery({
    ...options,
    enabled: useIsFocused() && enabled,
    refetchInterval: (query) => {
      if (!onlineManager.isOnline()) return false;
      const pause =
        typeof refetchInterval === 'function' ? refetchInterval(query) : refetchInterval;
      return pause && query.state.error ? PAUSE_AFTER_FAILURE : pause;
    },
  });
