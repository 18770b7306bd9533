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

/** The server has the text of an advice once there is an `id`; nobody can change it any more. */
export type NewAdvice = { content: string; todos: AdviceTodo[]; id?: Id };

/** Text and to-dos go out apart: after a failure between them, only the to-dos are sent again. */
export const sendAdvice = async (
  planId: GivenId,
  { content, todos, id }: NewAdvice,
  onStored: (id: Id) => void,
) => {
  const storedId = id ?? (await backEnd().createAdvice(planId, { content })).id;
  onStored(storedId);
  if (todos.length > 0) await backEnd().createTodo(storedId, { todos });
};
