import { useIsFocused } from '@react-navigation/native';
import {
  type DefaultError,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';

/** For a part of a screen that has asked for the same by itself */
export const ALREADY_READ = { refetchOnMount: false };

/** What a screen shows: read anew whenever the doctor comes back to it, and only while he is there. */
export const useScreenQuery = <Answer, Data = Answer, Key extends QueryKey = QueryKey>({
  enabled = true,
  ...options
}: Omit<UseQueryOptions<Answer, DefaultError, Data, Key>, 'enabled'> & { enabled?: boolean }) =>
  useQuery({ ...options, enabled: useIsFocused() && enabled });
