import { useIsMutating } from '@tanstack/react-query';
import { queryClient } from '../utils/queryClient';
import type { GivenId } from './records/values';
import { unlessGone } from './unlessGone';

const keyOf = (kind: string, id: GivenId) => ['deletion', kind, String(id)];

/** Deletes something, which `useIsBeingDeleted` marks on all screens until the answer comes. */
export const deleteMarked = (kind: string, id: GivenId, request: () => Promise<unknown>) =>
  queryClient
    .getMutationCache()
    .build(queryClient, { mutationKey: keyOf(kind, id), mutationFn: request })
    .execute(undefined)
    .catch(unlessGone);

/** The doctor has asked for it: it stays readable, but offers nothing any more. */
export const useIsBeingDeleted = (kind: string, id: GivenId) =>
  useIsMutating({ mutationKey: keyOf(kind, id) }) > 0;
