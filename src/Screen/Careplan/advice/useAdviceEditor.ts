import { useState } from 'react';
import type { AdviceTodo } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import { showAlert } from '../../../utils/showAlert';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import type { NewTodo } from './parts/DoctorAdviceCreateModal';
import { useSendAdvice } from './queries';

/** A new advice until the server has it; only a saved one lets go of its screen. */
export const useAdviceEditor = (planId: GivenId, onSent: (isSaved: boolean) => void) => {
  const [content, setContent] = useState('');
  const [todos, setTodos] = useState<AdviceTodo[]>([]);
  const [isAddingTodo, setAddingTodo] = useState(false);
  const { send, isSending, isTextStored } = useSendAdvice(planId);
  const leaveSaved = useUnsavedGuard(content !== '' || todos.length > 0 || isAddingTodo);

  const save = useOneAtATime(async () => {
    try {
      await send({ content, todos });
      showToast(true, 'success', translate('DoctorAdvice.addAdviceSuccessfully'));
      leaveSaved();
      onSent(true);
    } catch {
      showAlert('DoctorAdvice.alertError');
      onSent(false);
    }
  });

  return {
    content,
    setContent,
    todos,
    removeTodo: (todo: AdviceTodo) => setTodos((former) => former.filter((one) => one !== todo)),
    openSheet: () => setAddingTodo(true),
    sheet: {
      visible: isAddingTodo,
      onClose: () => setAddingTodo(false),
      onAddTodo: ({ content, value, unit }: NewTodo) => {
        setAddingTodo(false);
        setTodos((former) => [
          ...former,
          { content, frequency_value: value, frequency_unit: unit },
        ]);
      },
    },
    save,
    canSave: content.trim() !== '',
    isSending,
    isTextStored,
  };
};
