import { backEnd } from '../../../api/backEnd';
import { isStoredSince } from '../../../api/lostAnswers';
import { NEWEST_FIRST, usePages } from '../../../api/pages';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId, Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { useSendOnce } from '../../../Components/forms/useSendOnce';

const keyOf = (planId: GivenId | undefined) => ['doctor_advice', String(planId)];

const advicePage = (planId: GivenId, page: number) =>
  backEnd().getAdvice(planId, { limit: 20, page, ...NEWEST_FIRST });

/**
 * What the doctors told the plan's patient, the newest first. Without `isAsked` nothing is
 * requested, and only what another screen has loaded is returned.
 */
export const useAdvice = (planId: GivenId | undefined, isAsked = true) =>
  usePages({
    queryKey: keyOf(planId),
    load: (page) => advicePage(planId ?? '', page),
    enabled: !!planId && isAsked,
  });

/** The server has the text of an advice once there is an `id`; nobody can change it any more. */
export type NewAdvice = { content: string; todos: AdviceTodo[]; id?: Id };

const isSameTodo = (one: AdviceTodo) => (other: AdviceTodo) =>
  one.content === other.content &&
  one.frequency_value === other.frequency_value &&
  one.frequency_unit === other.frequency_unit;

/** Text and to-dos go out apart: after a failure between them, only the to-dos are sent again. */
export const useSendAdvice = (planId: GivenId) => {
  const createOnce = useSendOnce({
    draft: `advice on ${planId}`,
    send: async (content: string) => (await backEnd().createAdvice(planId, { content })).id,
    find: async (content, since) => {
      const { data } = await advicePage(planId, 1);
      return data.find(
        (advice) =>
          advice.content.trim() === content.trim() && isStoredSince(advice.created_at, since),
      )?.id;
    },
  });
  const todosOf = async (id: Id) =>
    (await advicePage(planId, 1)).data.find((advice) => advice.id === id)?.todos ?? [];

  const addTodosOnce = useSendOnce<{ id: Id; todos: AdviceTodo[] }, AdviceTodo[]>({
    draft: `advice on ${planId}/to-dos`,
    send: ({ id, todos }) => backEnd().createTodo(id, { todos }),
    find: async ({ id }) => {
      const stored = await todosOf(id);
      // The to-dos are stored all together, and nobody else adds any, so any found here are ours.
      return stored.length > 0 ? stored : undefined;
    },
    edit: async (_, { id, todos }) => {
      const stored = await todosOf(id);
      const missing = todos.filter((todo) => !stored.some(isSameTodo(todo)));
      if (missing.length > 0) await backEnd().createTodo(id, { todos: missing });
    },
    // Stored to-dos can't be deleted, so the new list has to contain them all.
    canEdit: (former, { todos }) => former.todos.every((todo) => todos.some(isSameTodo(todo))),
  });

  const send = async ({ content, todos, id }: NewAdvice, onStored: (id: Id) => void) => {
    const storedId = id ?? (await createOnce(content));
    onStored(storedId);
    if (todos.length > 0) await addTodosOnce({ id: storedId, todos });
  };
  return (...sent: Parameters<typeof send>) =>
    thenReload(send(...sent), () => reload(keyOf(planId)));
};
