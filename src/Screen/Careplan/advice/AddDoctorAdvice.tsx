/*
 * Lets the doctor write an advice, made of a title and to-dos, for the plan named in the route.
 * `useAdviceForm` holds the state and the actions; the screen binds them to the fields, and
 * `AdviceFrame` gets the whole editor for the rest.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, TextInput } from 'react-native';
import { PLACEHOLDER_COLOR } from '../../../Components/forms/FormField';
import { growing } from '../../../Components/texts/growing';
import { textStyles } from '../../../Components/texts/textStyles';
import type { CareplanParams } from '../routes';
import { PatientHeader } from '../shared/PatientHeader';
import { AddTodoButton } from './parts/AddTodoButton';
import { AdviceFrame } from './parts/AdviceFrame';
import { TodoList } from './parts/TodoList';
import { useAdviceForm } from './useAdviceForm';

/** The same words in every language, as the doctors know them. */
const TITLE = 'Tiêu đề';

export default function AddDoctorAdvice() {
  const { id, refetch } = useRoute<RouteProp<CareplanParams, 'AddDoctorAdvice'>>().params;
  // `refetch` is optional: `DoctorAdvice`, for one, opens this screen without it.
  const editor = useAdviceForm(id, () => refetch?.());

  // Once the text is stored, the title is locked, while to-dos can still be added or removed
  // before the next attempt to save.
  return (
    <AdviceFrame editor={editor} header={<PatientHeader of={{ planId: id }} />}>
      <TextInput
        autoFocus
        multiline
        scrollEnabled={false}
        aria-label={TITLE}
        placeholder={TITLE}
        placeholderTextColor={PLACEHOLDER_COLOR}
        editable={!editor.isTextStored}
        value={editor.content}
        onChangeText={editor.setContent}
        style={styles.title}
      />
      <TodoList todos={editor.todos} onRemove={editor.removeTodo} />
      <AddTodoButton onPress={editor.openSheet} />
    </AdviceFrame>
  );
}

const styles = StyleSheet.create({
  title: {
    ...textStyles.large,
    ...growing,
    minHeight: 56,
    textAlignVertical: 'top',
  },
});
