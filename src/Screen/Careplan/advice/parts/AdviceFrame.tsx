/*
 * Shares the result of useAdviceForm out between two siblings: the form screen gets the save
 * button and the sending state, the sheet gets its own props. The line about the stored text waits
 * until sending ends, because isTextStored already turns true between the text and the to-dos.
 */
import type { ReactNode } from 'react';
import { FailureLine } from '../../../../Components/forms/FailureLine';
import { FormScreen } from '../../../../Components/forms/FormScreen';
import type { useAdviceForm } from '../useAdviceForm';
import { DoctorAdviceCreateModal } from './DoctorAdviceCreateModal';

type Props = {
  /**
   * Tied to the hook's return value, so a member renamed there no longer compiles here.
   */
  editor: ReturnType<typeof useAdviceForm>;
  header: ReactNode;
  children: ReactNode;
};

/** What both editors of an advice have around their fields. */
export const AdviceFrame = ({ editor, header, children }: Props) => (
  <>
    <FormScreen
      tx="DoctorAdvice.title"
      header={header}
      button={{
        tx: 'DoctorAdvice.save',
        disabled: !editor.canSave,
        onPress: editor.save,
      }}
      isSaving={editor.isSending}
      isLost={editor.isLost}
    >
      {children}
      {editor.isTextStored && !editor.isSending ? (
        <FailureLine tx="DoctorAdvice.isTextStored" />
      ) : null}
    </FormScreen>
    <DoctorAdviceCreateModal {...editor.sheet} />
  </>
);
