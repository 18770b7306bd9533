import { backEnd } from '../../../api/backEnd';
import { isStoredSince, mayHaveArrived } from '../../../api/lostAnswers';
import { NEWEST_FIRST, usePages } from '../../../api/pages';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId, Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useKept } from '../../../session/useKept';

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

  /** Set while nobody knows whether the patient has any: the answer was lost. */
  const mayHaveTodos = useKept<true>(`advice on ${planId}/to-dos`);

  /**
   * Returns those that the doctor has removed, but that had arrived before: stored to-dos can't be
   * deleted.
   */
  const addTodos = async (id: Id, todos: AdviceTodo[]) => {
    const former = mayHaveTodos.read();
    // Nobody else adds any, so all that are there are ours.
    const stored = former ? await todosOf(id) : [];
    const missing = todos.filter((todo) => !stored.some(isSameTodo(todo)));
    if (missing.length > 0) {
      mayHaveTodos.write(true);
      await backEnd()
        .createTodo(id, { todos: missing })
        .catch((failure) => {
          if (!mayHaveArrived(failure)) mayHaveTodos.write(former);
          throw failure;
        });
    }
    mayHaveTodos.end();
    return stored.filter((todo) => !todos.some(isSameTodo(todo)));
  };

  const send = async ({ content, todos, id }: NewAdvice, onStored: (id: Id) => void) => {
    const storedId = id ?? (await createOnce(content));
    onStored(storedId);
    return addTodos(storedId, todos);
  };
  return (...sent: Parameters<typeof send>) =>
    thenReload(send(...sent), () => reload(keyOf(planId)));
};
