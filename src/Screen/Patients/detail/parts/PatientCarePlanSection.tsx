import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { push } from '../../../../navigation/navigationService';
import { Colors, getColor } from '../../../../utils/colors';
import { DetailList, type LoadedList } from './DetailList';

type Props = { carePlan: LoadedList<PersonDisease> };

export const PatientCarePlanSection = ({ carePlan }: Props) => (
  <DetailList
    tx="common.careplan"
    list={carePlan}
    renderRow={({ id, diseases_name, diseases_current_cure }) => (
      <View role="group" aria-label={diseases_name} style={styles.row}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {diseases_name}
          </Text>
          <Text numberOfLines={2} style={styles.state}>
            {diseases_current_cure}
          </Text>
        </View>
        <Pressable
          role="button"
          onPress={() => push('CareplanParticipatingDetail', { person_diseases_id: id })}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <TranslatedText tx="PatientDetailScreen.detail" style={styles.buttonText} />
          <Image source={Images.ARROW_RIGHT_BLUE} resizeMode="contain" style={styles.arrow} />
        </Pressable>
      </View>
    )}
  />
);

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
