/*
 * Shows the patient of a care plan in a row: picture, name, gender with age, and address. Pressing
 * the picture opens the patient's own screen by the plan's `person_id`, so the way there works
 * even when the plan came without its `person`.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { ageText, pictureOf } from '../../../Patients/records';
import { genderInPlan } from '../../records';

/** Who needs the team. His picture leads to the rest about him. */
export const InvitePatientCard = ({ CarePlan }: { CarePlan: PersonDisease }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { person_id, person } = CarePlan;
  // Undefined for a third gender, which the line below the name then leaves out.
  const gender = genderInPlan(person?.gender);
  // Stays empty without a person. The filter before the join drops whichever part is missing, so
  // no stray comma is left: an age alone reads as just the age.
  const age = person && ageText(person);

  return (
    <View style={styles.card}>
      <Touchable
        aria-label={t('PatientDetailScreen.title')}
        hitSlop={8}
        onPress={() => navigate('PatientDetailScreen', { user_id: person_id })}
      >
        <Avatar path={pictureOf(person)} fallback={Images.AVATAR} size={45} />
      </Touchable>
      <View style={styles.texts}>
        <Text role="heading" style={textStyles.heading}>
          {person?.name}
        </Text>
        <Text style={textStyles.quiet}>
          {[gender && t(gender), age].filter(Boolean).join(', ')}
        </Text>
        <Text style={textStyles.quiet}>{person?.address}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
