import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FormScreen } from '../../../../Components/forms/FormScreen';
import type { useAdviceEditor } from '../useAdviceEditor';
import { DoctorAdviceCreateModal } from './DoctorAdviceCreateModal';

type Props = {
  editor: ReturnType<typeof useAdviceEditor>;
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
        customStyle: !editor.canSave && styles.pale,
      }}
      isSaving={editor.isSending}
    >
      {children}
    </FormScreen>
    <DoctorAdviceCreateModal {...editor.sheet} />
  </>
);

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
