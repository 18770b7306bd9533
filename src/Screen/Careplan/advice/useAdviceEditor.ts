/*
 * Joins the values of a new advice and the open state of its to-do sheet to useForm and
 * useSendAdvice. Submitting sends the text, notes its id in the values and then sends the to-dos.
 * Success shows a toast, leaves and reports true; a refusal or a lost answer shows an alert and
 * reports false.
 */
import { useState } from 'react';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { useForm } from '../../../Components/forms/useForm';
import { translate } from '../../../i18n/i18n';
import { showAlert } from '../../../utils/showAlert';
import { showToast } from '../../../utils/showToast';
import type { NewTodo } from './parts/DoctorAdviceCreateModal';
import { type NewAdvice, useSendAdvice } from './queries';

const emptyAdvice: NewAdvice = { content: '', todos: [] };

/** A new advice until the server has it; only a saved one lets go of its screen. */
export const useAdviceEditor = (planId: GivenId, onSent: (isSaved: boolean) => void) => {
  const [isAddingTodo, setAddingTodo] = useState(false);
  const sendAdvice = useSendAdvice(planId);

  const fail = () => {
    showAlert('DoctorAdvice.alertError');
    onSent(false);
  };

  const { values, change, submit, isSaving } = useForm({
    initial: emptyAdvice,
    draft: `advice on ${planId}`,
    hasMore: isAddingTodo,
    // The callback runs once the text is stored and before the to-dos go out. Without the id in
    // the values, another attempt would go through creating the text again.
    save: (advice) => sendAdvice(advice, (id) => change({ id })),
    onSaved: (_, leave) => {
      showToast(true, 'success', translate('DoctorAdvice.addAdviceSuccessfully'));
      leave();
      onSent(true);
    },
    onRefused: fail,
    onLost: fail,
  });
  const { content, todos } = values;

  return {
    content,
    setContent: (text: string) => change({ content: text }),
    todos,
    // Compares by identity, so of two equal to-dos only the pressed one goes.
    removeTodo: (todo: AdviceTodo) => change({ todos: todos.filter((one) => one !== todo) }),
    openSheet: () => setAddingTodo(true),
    sheet: {
      visible: isAddingTodo,
      onClose: () => setAddingTodo(false),
      // Turns value and unit into the record's field names; content is renamed so that it doesn't
      // hide the advice's own.
      onAddTodo: ({ content: text, value, unit }: NewTodo) => {
        setAddingTodo(false);
        change({
          todos: [...todos, { content: text, frequency_value: value, frequency_unit: unit }],
        });
      },
    },
    save: submit,
    canSave: content.trim() !== '',
    isSending: isSaving,
    isTextStored: values.id !== undefined,
  };
};
