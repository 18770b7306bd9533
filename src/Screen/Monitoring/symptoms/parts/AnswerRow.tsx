/*
 * Draws one symptom with its answer, as a box to tick or as a pair of choices, and a text field
 * below it while the answer is yes. The row keeps no state: it shows the answer it is given and
 * reports each change through onChange, and the new answer comes back as a prop. Both looks go
 * through the same helper, so they report alike.
 */
import { memo } from 'react';
import { Image, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import type { Id } from '../../../../api/records/values';
import { formStyles, PLACEHOLDER_COLOR } from '../../../../Components/forms/FormField';
import { RadioChoice } from '../../../../Components/forms/RadioChoice';
import { growing } from '../../../../Components/texts/growing';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import type { DayAnswer } from '../records';

type Props = {
  id: Id;
  name: string;
  answer: DayAnswer;
  /**
   * Gets a record with the row's own id as its single key, to be laid over the other answers. As
   * the id travels along, one function can serve all the rows; a new function for each drawing
   * would defeat the memo.
   */
  onChange: (answers: Record<Id, DayAnswer>) => void;
  /** Offers "yes" and "no" instead of a box to tick. */
  hasChoices?: boolean;
};

/** Whether the patient has a symptom, and how it shows. Drawn anew only for its own answer. */
export const AnswerRow = memo(({ id, name, answer, onChange, hasChoices }: Props) => {
  const t = useText();
  const { hasSymptom, description } = answer;
  // Empties the description with each choice, so a "no" carries no text from an earlier "yes". For
  // symptom 5, unticking reports 5 with hasSymptom false and an empty description.
  const choose = (has: boolean) => onChange({ [id]: { hasSymptom: has, description: '' } });

  return (
    <View style={styles.row}>
      {hasChoices ? (
        <View role="radiogroup" aria-label={name} style={styles.line}>
          <Text style={styles.name}>{name}</Text>
          <RadioChoice
            text={t('SymptomUpdate.no')}
            isChosen={!hasSymptom}
            onChoose={() => choose(false)}
          />
          <RadioChoice
            text={t('SymptomUpdate.yes')}
            isChosen={hasSymptom}
            onChoose={() => choose(true)}
          />
        </View>
      ) : (
        <Pressable
          role="checkbox"
          aria-checked={hasSymptom}
          aria-label={name}
          onPress={() => choose(!hasSymptom)}
          style={styles.line}
        >
          <Image
            source={hasSymptom ? Images.SQUARE_CHECKED : Images.SQUARE_CHECK}
            style={styles.box}
          />
          <Text style={styles.name}>{name}</Text>
        </Pressable>
      )}
      {hasSymptom ? (
        <TextInput
          multiline
          scrollEnabled={false}
          value={description}
          onChangeText={(text) => onChange({ [id]: { hasSymptom, description: text } })}
          aria-label={`${name}: ${t('SymptomUpdate.AddSymptomModal.description')}`}
          placeholder={t('SymptomUpdate.symptomPlaceholder')}
          placeholderTextColor={PLACEHOLDER_COLOR}
          style={[formStyles.box, formStyles.text, styles.input]}
        />
      ) : null}
    </View>
  );
});

/**
 * Minimum heights instead of fixed ones let a line grow with a long name and the field with its
 * text. The field doesn't scroll by itself, so it has to grow to show everything.
 */
const styles = StyleSheet.create({
  row: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, paddingVertical: 6 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  box: { height: 24, width: 24 },
  name: { ...textStyles.text, flex: 1 },
  input: { ...growing, marginBottom: 8, minHeight: 48, paddingVertical: 12 },
});
