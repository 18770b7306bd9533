import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import type { Loading } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { navigate } from '../../../../navigation/navigationService';
import { Colors, getColor } from '../../../../utils/colors';
import { planName } from '../../../Careplan/records';
import { DetailList } from './DetailList';

type Props = { carePlan: Loading<PersonDisease[]> };

export const PatientCarePlanSection = ({ carePlan }: Props) => (
  <DetailList tx="common.careplan" list={carePlan} renderRow={(plan) => <PlanRow plan={plan} />} />
);

const PlanRow = ({ plan }: { plan: PersonDisease }) => {
  const t = useText();
  const name = planName(plan, t);
  return (
    <View role="group" aria-label={name} style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={2} style={styles.state}>
          {plan.diseases_current_cure}
        </Text>
      </View>
      <Pressable
        role="button"
        onPress={() => navigate('CareplanParticipatingDetail', { person_diseases_id: plan.id })}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <TranslatedText tx="PatientDetailScreen.detail" style={styles.buttonText} />
        <Image source={Images.ARROW_RIGHT_BLUE} resizeMode="contain" style={styles.arrow} />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  name: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: 16 },
  state: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: 14 },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  pressed: { opacity: 0.6 },
  buttonText: { color: Colors.blue_primary, fontFamily: FontPicker.bold, fontSize: 14 },
  arrow: { height: 16, width: 16 },
});
