import { Image, Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PLACEHOLDER_COLOR } from '../../../../Components/forms/FormField';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { alert } from '../../../../utils/alert';
import { askToDiscard } from '../../../../utils/askToDiscard';
import { Colors } from '../../../../utils/colors';
import { keepKeyboard } from '../../../../utils/keepKeyboard';
import { frequencyOf, type NewTodo, type TodoEntries, units } from '../records';

type Props = {
  /** Absent while the sheet is closed */
  todo?: TodoEntries;
  /**
   * Carries just the entries that changed, so the caller has to merge them with the others.
   */
  onChange: (changes: Partial<TodoEntries>) => void;
  /**
   * Reached at once when the text is empty, otherwise by way of askToDiscard.
   */
  onClose: () => void;
  onAddTodo: (todo: NewTodo) => void;
};

/** Asks for one to-do. */
export const DoctorAdviceCreateModal = ({ todo, ...answers }: Props) =>
  todo ? <TodoSheet {...todo} {...answers} /> : null;

const TodoSheet = ({
  content,
  frequency,
  unit,
  onChange,
  onClose,
  onAddTodo,
}: TodoEntries & Omit<Props, 'todo'>) => {
  const t = useText();

  const send = () => {
    // A whole number from 1 on, or undefined: "2" gives 2, while "", "0" and "1.5" give undefined
    // and end in the second alert.
    const value = frequencyOf(frequency);
    // Trimmed for the check alone: a text of spaces is refused, but an accepted one is passed on
    // with its outer spaces. With both entries wrong, only this alert shows.
    if (!content.trim()) alert('', t('DoctorAdvice.DoctorAdviceCreateModal.alertAdvice'));
    else if (!value) alert('', t('DoctorAdvice.DoctorAdviceCreateModal.alertFrequency'));
    else {
      // The keyboard goes first, while the focused input is still mounted; onAddTodo may take the
      // whole sheet away.
      Keyboard.dismiss();
      onAddTodo({ content, value, unit });
    }
  };

  // Not trimmed, unlike in send, so even a single space leads to the question. A changed frequency
  // or unit is given up without asking.
  const close = () => {
    if (!content) onClose();
    else askToDiscard(onClose);
  };

  // The outer Pressable lets a tap beside the fields put the keyboard away. It must stay
  // inaccessible, or screen readers would treat the fields inside as one element.
  return (
    <BottomSheet visible onClose={close} label={t('DoctorAdvice.addAdvice')}>
      <Pressable accessible={false} onPress={Keyboard.dismiss} style={styles.sheet}>
        <View style={styles.row}>
          <TextInput
            autoFocus
            multiline
            aria-label={t('DoctorAdvice.addAdvice')}
            placeholder={t('DoctorAdvice.DoctorAdviceCreateModal.advicePlaceholder')}
            placeholderTextColor={PLACEHOLDER_COLOR}
            value={content}
            onChangeText={(text) => onChange({ content: text })}
            style={styles.content}
          />
          <IconButton
            icon={Images.SEND}
            label={t('common.add')}
            onPress={send}
            style={styles.send}
          />
        </View>
        <View style={styles.row}>
          <Image source={Images.CALENDAR_3} style={styles.calendar} />
          <TranslatedText
            tx="DoctorAdvice.DoctorAdviceCreateModal.frequency"
            style={textStyles.quiet}
          />
          <TextInput
            aria-label={t('DoctorAdvice.DoctorAdviceCreateModal.frequency')}
            keyboardType="number-pad"
            selectTextOnFocus
            value={frequency}
            onChangeText={(text) => onChange({ frequency: text })}
            style={styles.frequency}
          />
          <View {...keepKeyboard} role="radiogroup" style={styles.units}>
            {units.map((choice) => {
              // Compared by the stored unit, which is also what onChange sends; the translated
              // label is for display only.
              const isChosen = choice.unit === unit;
              return (
                <Pressable
                  key={choice.unit}
                  role="radio"
                  aria-checked={isChosen}
                  onPress={() => onChange({ unit: choice.unit })}
                  style={[styles.unit, isChosen && styles.chosen]}
                >
                  <TranslatedText
                    tx={choice.tx}
                    numberOfLines={1}
                    style={[textStyles.quiet, isChosen && styles.chosenText]}
                  />
                </Pressable>
              );
            })}
          </View>
        </View>
      </Pressable>
    </BottomSheet>
  );
};

/**
 * The hidden overflow clips the chosen unit's background to the rounded border. A unit of 42 plus
 * two borders of 1 gives 44, the height of the frequency field.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, paddingHorizontal: 16 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  content: {
    ...textStyles.reading,
    flex: 1,
    height: 88,
    textAlignVertical: 'top',
  },
  send: { alignSelf: 'flex-start', height: 44, width: 44 },
  calendar: { height: 20, width: 20 },
  frequency: {
    ...textStyles.field,
    borderColor: Colors.gray_300,
    borderRadius: 8,
    borderWidth: 1,
    height: 44,
    textAlign: 'center',
    width: 48,
  },
  units: {
    borderColor: Colors.gray_300,
    borderRadius: 8,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    overflow: 'hidden',
  },
  unit: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', minHeight: 42 },
  chosen: { backgroundColor: Colors.blue_primary },
  chosenText: { color: Colors.white },
});
