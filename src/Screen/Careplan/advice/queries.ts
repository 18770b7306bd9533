import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId, Id } from '../../../api/records/values';

/** What the doctors told the plan's patient, the newest first. */
export const useAdvice = (planId: GivenId | undefined) =>
  usePages({
    queryKey: ['doctor_advice', planId],
    load: (page) =>
      backEnd().getAdvice(planId ?? '', {
        limit: 20,
        page,
        sort: 'created_at',
        sort_by: 'desc',
      }),
    enabled: !!planId,
  });

type NewAdvice = { content: string; todos: AdviceTodo[] };

/** Advice and to-dos go out apart: after a failure between them, only the to-dos are sent again. */
export const useSendAdvice = (planId: GivenId) => {
  const [storedId, setStoredId] = useState<Id>();
  const sending = useMutation({
    mutationFn: async ({ content, todos }: NewAdvice) => {
      const id = storedId ?? (await backEnd().createAdvice(planId, { content })).id;
      setStoredId(id);
      if (todos.length > 0) await backEnd().createTodo(id, { todos });
    },
  });
  return {
    send: sending.mutateAsync,
    isSending: sending.isPending,
    /** The server has the text, which nobody can change any more. */
    isTextStored: storedId !== undefined,
  };
};
