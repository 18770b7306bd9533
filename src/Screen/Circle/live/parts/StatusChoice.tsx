/*
 * Lets the doctor choose between a draft and an announced session with two radio buttons side by
 * side in a required form field. The component keeps no choice of its own: it marks the one equal
 * to status and reports a tap through onChoose, so the mark moves only when the caller passes the
 * new value back.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import type { CircleSchedule } from '../../../../api/records/liveStreams';
import { FormField, formStyles } from '../../../../Components/forms/FormField';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

type Status = CircleSchedule['status'];

/**
 * The numbers are the values of CircleSchedule's status, so they must match the record; the order
 * here is the order on the screen.
 */
const choices: { status: Status; tx: 'circle.draft' | 'circle.announcement' }[] = [
  { status: 1, tx: 'circle.draft' },
  { status: 2, tx: 'circle.announcement' },
];

type Props = { status: Status; onChoose: (status: Status) => void };

export const StatusChoice = ({ status, onChoose }: Props) => {
  const t = useText();
  return (
    <FormField isRequired title={t('circle.status')}>
      <View role="radiogroup" aria-label={t('circle.status')} style={styles.choices}>
        {choices.map((choice) => {
          // Sets the icon, the border, the text colour and aria-checked together, so what is seen
          // and what is read aloud can't differ.
          const isChosen = choice.status === status;
          return (
            <Pressable
              key={choice.status}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(choice.status)}
              style={[formStyles.box, styles.choice, isChosen && styles.chosen]}
            >
              <Image
                source={isChosen ? Images.CHECKED_CIRCLE : Images.UNCHECKED_CIRCLE}
                resizeMode="contain"
                style={styles.mark}
              />
              <TranslatedText
                tx={choice.tx}
                style={[formStyles.text, styles.text, isChosen && styles.chosenText]}
              />
            </Pressable>
          );
        })}
      </View>
    </FormField>
  );
};

/**
 * Both boxes share the width equally through flex, and the text may shrink so that a long
 * translation wraps beside the icon.
 */
const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: 12 },
  choice: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 8, minHeight: 56 },
  chosen: { borderColor: Colors.blue_primary },
  mark: { height: 20, width: 20 },
  text: { flexShrink: 1 },
  chosenText: { color: Colors.blue_primary },
});
