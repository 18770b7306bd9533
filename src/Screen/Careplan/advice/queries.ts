import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId, Id } from '../../../api/records/values';
import { isStoredSince, useSendOnce } from '../../../api/useSendOnce';

const advicePage = (planId: GivenId, page: number) =>
  backEnd().getAdvice(planId, { limit: 20, page, sort: 'created_at', sort_by: 'desc' });

/** What the doctors told the plan's patient, the newest first. */
export const useAdvice = (planId: GivenId | undefined) =>
  usePages({
    queryKey: ['doctor_advice', planId],
    load: (page) => advicePage(planId ?? '', page),
    enabled: !!planId,
  });

/** The server has the text of an advice once there is an `id`; nobody can change it any more. */
export type NewAdvice = { content: string; todos: AdviceTodo[]; id?: Id };

/** Text and to-dos go out apart: after a failure between them, only the to-dos are sent again. */
export const useSendAdvice = (planId: GivenId) => {
  const createOnce = useSendOnce({
    send: async (content: string) => (await backEnd().createAdvice(planId, { content })).id,
    find: async (content, since) => {
      const { data } = await advicePage(planId, 1);
      return data.find(
        (advice) =>
          advice.content.trim() === content.trim() && isStoredSince(advice.created_at, since),
      )?.id;
    },
  });
  const addTodosOnce = useSendOnce<{ id: Id; todos: AdviceTodo[] }, unknown>({
    send: ({ id, todos }) => backEnd().createTodo(id, { todos }),
    find: async ({ id }) => {
      const { data } = await advicePage(planId, 1);
      // They are stored together, and nobody else adds any.
      return data.find((advice) => advice.id === id && advice.todos.length > 0);
    },
  });

  return async ({ content, todos, id }: NewAdvice, onStored: (id: Id) => void) => {
    const storedId = id ?? (await createOnce(content));
    onStored(storedId);
    if (todos.length > 0) await addTodosOnce({ id: storedId, todos });
  };
};
