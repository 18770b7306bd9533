/*
 * Renders the to-dos in array order, numbered from 1, each with its text, its frequency and a
 * delete button. The list keeps no state: a press hands the to-do to onRemove, and the row goes
 * when the parent passes a shorter array. Without to-dos nothing is drawn, not even the heading.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { AdviceTodo } from '../../../../api/records/carePlans';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { frequencyLabel } from '../records';
import { NumberBadge } from './NumberBadge';

type Props = { todos: AdviceTodo[]; onRemove: (todo: AdviceTodo) => void };

/** The to-dos of an advice that is being written. */
export const TodoList = ({ todos, onRemove }: Props) => {
  // Has to stay above the early return, since hooks must run in the same order on each render.
  const t = useText();
  if (todos.length === 0) return null;
  return (
    <View style={styles.list}>
      <TranslatedText role="heading" tx="DoctorAdvice.listToDo" style={textStyles.heading} />
      {todos.map((todo, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two to-dos may say the same
        <View key={index} style={styles.row}>
          <NumberBadge number={index + 1} />
          <View style={styles.texts}>
            <Text style={textStyles.reading}>{todo.content}</Text>
            <View style={styles.frequency}>
              <Image source={Images.CALENDAR_3} style={styles.calendar} />
              <TranslatedText
                tx={frequencyLabel(todo)}
                option={{ value: todo.frequency_value }}
                style={textStyles.quiet}
              />
            </View>
          </View>
          <IconButton
            icon={Images.TRASH_BLUE}
            label={`${t('common.delete')}: ${todo.content}`}
            onPress={() => onRemove(todo)}
            style={styles.remove}
          />
        </View>
      ))}
    </View>
  );
};

/**
 * The texts take the width between badge and button, so long content wraps and leaves the button
 * in place.
 */
const styles = StyleSheet.create({
  list: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 6, paddingTop: 3 },
  frequency: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  calendar: { height: 16, width: 16 },
  remove: { height: 44, width: 44 },
});
