/*
 * Offers the `genders` as a row of radio buttons, of which the parent holds the chosen one. A
 * press reports the id through `onChange`, and the mark moves once the parent passes it back as
 * `value`.
 */
import { StyleSheet, View } from 'react-native';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { RadioChoice } from '../../../Components/forms/RadioChoice';
import { useText } from '../../../i18n/useText';
import { genders, type PatientForm } from '../records';

type Gender = PatientForm['gender'];
type Props = { value: Gender; onChange: (gender: Gender) => void };

/**
 * If `value` matches none of the `genders`, no button is marked.
 */
export const GenderChoice = ({ value, onChange }: Props) => {
  const t = useText();
  return (
    <View>
      <FieldLabel isRequired tx="common.gender" />
      <View role="radiogroup" aria-label={t('common.gender')} style={styles.row}>
        {genders.map(({ id, label }) => (
          <RadioChoice
            key={id}
            text={t(label)}
            isChosen={id === value}
            onChoose={() => onChange(id)}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 24 } });
