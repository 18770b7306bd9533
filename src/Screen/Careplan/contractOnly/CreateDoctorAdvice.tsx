/*
 * Lets somebody write a new advice for the plan whose id is in the route. The values and the
 * sending live in useAdviceForm; this screen binds them to the fields and hands the whole editor
 * to AdviceFrame, which draws the save button and the sheet.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Image, StyleSheet } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TextInputMultiline } from '../../../Components/forms/FormTextInput';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { getColor } from '../../../utils/colors';
import { AddTodoButton } from '../advice/parts/AddTodoButton';
import { AdviceFrame } from '../advice/parts/AdviceFrame';
import { TodoList } from '../advice/parts/TodoList';
import { useAdviceForm } from '../advice/useAdviceForm';
import type { CareplanParams } from '../routes';
import { TitleCloseHeader } from './TitleCloseHeader';

export default function CreateDoctorAdvice() {
  // Serves the close button only; after a successful save the form leaves the screen by itself.
  const { goBack } = useOwnScreen();
  const t = useText();
  const { id, fetchData } = useRoute<RouteProp<CareplanParams, 'CreateDoctorAdvice'>>().params;
  // Called after failed attempts too, so isSaved keeps fetchData from running unless the advice
  // was saved.
  const editor = useAdviceForm(id, (isSaved) => isSaved && fetchData(true));

  // The text field is locked once the server has the text, because a further attempt sends to-dos
  // alone and an edit would be lost. To-dos can still be added and removed then. The dashed box
  // offers the first one, a smaller link the next; both open the same sheet.
  return (
    <AdviceFrame
      editor={editor}
      header={<TitleCloseHeader tx="DoctorAdvice.title" onClose={goBack} />}
    >
      <TextInputMultiline
        placeHolder={t('DoctorAdvice.contentPlaceholder')}
        isActive={!editor.isTextStored}
        value={editor.content}
        onTextChange={editor.setContent}
      />
      <TodoList todos={editor.todos} onRemove={editor.removeTodo} />
      {editor.todos.length > 0 ? (
        <Touchable onPress={editor.openSheet} style={styles.add}>
          <Image source={Images.ADD} style={styles.addIcon} />
          <TranslatedText tx="common.add" style={textStyles.link} />
        </Touchable>
      ) : (
        <AddTodoButton onPress={editor.openSheet} />
      )}
    </AdviceFrame>
  );
}

/**
 * The minimum height gives the small link a press area taller than its icon of 20.
 */
const styles = StyleSheet.create({
  add: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 48 },
  addIcon: { height: 20, tintColor: getColor('main-color'), width: 20 },
});
