import { Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/TranslatedText';
import { useText } from '../../../i18n/useText';
import { getColor } from '../../../utils/colors';
import { genders, type PatientForm } from '../records';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';

type Gender = PatientForm['gender'];
type Props = { value: Gender; onChange: (gender: Gender) => void };

export const GenderChoice = ({ value, onChange }: Props) => {
  const t = useText();
  return (
    <View>
      <FieldLabel isRequired tx="common.gender" />
      <View role="radiogroup" aria-label={t('common.gender')} style={styles.row}>
        {genders.map(({ id, label }) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === value}
            onPress={() => onChange(id)}
            style={styles.choice}
          >
            <View style={styles.ring}>{id === value ? <View style={styles.dot} /> : null}</View>
            <TranslatedText tx={label} style={fieldStyles.text} />
          </Pressable>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24 },
  choice: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  ring: {
    alignItems: 'center',
    borderColor: getColor('main-color'),
    borderRadius: 10,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  dot: { backgroundColor: getColor('main-color'), borderRadius: 6, height: 12, width: 12 },
});
