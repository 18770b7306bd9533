import { useIsFocused } from '@react-navigation/native';
import {
  type DefaultError,
  onlineManager,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';
import { REFRESH, REFRESH_SOON } from '../utils/queryClient';

/** Option for a part of a screen whose parent has just loaded the same data */
export const ALREADY_READ = { refetchOnMount: false };

/**
 * Option for what isn't asked for anew while the doctor looks at it: nobody changes it meanwhile, the
 * answer costs the server much, asking has an effect, or a form would change under his hands.
 */
export const READ_ONCE = { refetchInterval: false } as const;

/** Option for what colleagues change hour by hour, and patients when they feel worse */
export const READ_OFTEN = { refetchInterval: REFRESH_SOON } as const;

/** When to ask again. To ask faster after a failure would only burden a bad line. */
export const pauseOf = ({ state }: { state: { error: unknown } }, pause?: number | false) =>
  onlineManager.isOnline() && pause ? (state.error ? REFRESH_SOON : pause) : false;

/**
 * `useQuery` for a screen's data: reloads when the doctor comes back to the screen, and doesn't
 * load or poll while another screen is in front.
 */
export const useScreenQuery = <Answer, Data = Answer, Key extends QueryKey = QueryKey>({
  enabled = true,
  refetchInterval = REFRESH,
  ...options
}: Omit<UseQueryOptions<Answer, DefaultError, Data, Key>, 'enabled'> & { enabled?: boolean }) =>
  useQuery({
    ...options,
    enabled: useIsFocused() && enabled,
    refetchInterval: (query) =>
      pauseOf(
        query,
        typeof refetchInterval === 'function' ? refetchInterval(query) : refetchInterval,
      ),
  });
