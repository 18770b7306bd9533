import { reasonOf } from '../../../api/reasonOf';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { lateNews, type Subject } from '../../../Components/forms/lateNews';
import { useForm } from '../../../Components/forms/useForm';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { usePatientName } from '../queries';
import { type NewAdvice, useSendAdvice } from './queries';
import { emptyTodo, type NewTodo, type TodoEntries, todoText } from './records';

/** `todo` is the one that is being written. */
type Entries = NewAdvice & { todo?: TodoEntries };

const emptyAdvice: Entries = { content: '', todos: [] };

/**
 * The form of a new advice. `onSent` is called after each attempt; only a successful one closes the
 * screen.
 */
export const useAdviceForm = (planId: GivenId, onSent: (isSaved: boolean) => void) => {
  const sendAdvice = useSendAdvice(planId);
  const subject: Subject = { matter: 'DoctorAdvice.title', name: usePatientName({ planId }) };

  const { values, change, submit, isSaving, isLost } = useForm({
    initial: emptyAdvice,
    draft: `advice on ${planId}`,
    about: () => subject,
    // The unfinished to-do is split off here and is never sent.
    save: async ({ todo: _, ...advice }) => {
      const news = lateNews(subject);
      // Noting the id at once lets the next attempt go straight to the to-dos. The failure has to
      // be thrown again: swallowed, it would leave staying undefined and hide the failed attempt
      // from useForm.
      const staying = await sendAdvice(advice, (id) => change({ id })).catch((failure) => {
        onSent(false);
        throw failure;
      });
      // If A and B had arrived but the answer was lost, and the doctor removed B before trying
      // again, staying is [B] and the alert names B below its first line.
      if (staying.length > 0)
        news.alert([translate('DoctorAdvice.todosStay'), ...staying.map(todoText)].join('\n'));
    },
    isSentInParts: true,
    onSaved: (_, leave, confirm) => {
      confirm('DoctorAdvice.addAdviceSuccessfully');
      leave();
      onSent(true);
    },
    // An empty reason counts as none, so the general text takes its place.
    onRefused: (failure) =>
      alert(translate('common.alert'), reasonOf(failure) || translate('DoctorAdvice.alertError')),
  });
  const { content, todos, todo, id } = values;
  const isTextStored = id !== undefined;

  return {
    content,
    setContent: (text: string) => change({ content: text }),
    todos,
    removeTodo: (gone: AdviceTodo) => change({ todos: todos.filter((one) => one !== gone) }),
    // Starts from an empty text with frequency "1" and the unit day.
    openSheet: () => change({ todo: emptyTodo }),
    sheet: {
      todo,
      onChange: (changes: Partial<TodoEntries>) =>
        change({ todo: { ...emptyTodo, ...todo, ...changes } }),
      onClose: () => change({ todo: undefined }),
      // Closes the sheet and appends the to-do in a single change, so neither can happen without
      // the other.
      onAddTodo: ({ content: text, value, unit }: NewTodo) => {
        change({
          todo: undefined,
          todos: [...todos, { content: text, frequency_value: value, frequency_unit: unit }],
        });
      },
    },
    save: submit,
    canSave: content.trim() !== '',
    isSending: isSaving,
    isTextStored,
    /** Once it is known that the text is there, the form says so instead. */
    isLost: isLost && !isTextStored,
  };
};
