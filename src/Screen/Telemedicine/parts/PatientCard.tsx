import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../api/records/appointments';
import { Avatar } from '../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { navigate } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import type { CareTeamState } from '../records';
import { Card } from './Card';

type Props = { person: Person; planId: number | null; place: CareTeamState };

/** The patient, with the way to the care plan for who belongs to its team or shall do so. */
export const PatientCard = ({ person, planId, place }: Props) => {
  const openPlan = () => {
    const params = { person_diseases_id: planId ?? undefined };
    if (place === 'JOINED') navigate('CareplanParticipatingDetail', params);
    else navigate('CareplanNewDetail', params);
  };

  return (
    <Card>
      <View style={styles.person}>
        <Avatar path={person.user?.avatar} fallback={Images.AVATAR} size={56} />
        <View style={styles.texts}>
          <Text style={styles.name}>{person.name}</Text>
          <Text style={styles.phone}>{person.phone}</Text>
        </View>
      </View>
      {place === 'NOT_IN_CARETEAM' ? null : (
        <Pressable role="button" onPress={openPlan} style={styles.plan}>
          <TranslatedText tx="common.careplan" style={styles.planText} />
          <Image source={Images.ARROW_RIGHT_BLACK} resizeMode="contain" style={styles.arrow} />
        </Pressable>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  person: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  name: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.bold, fontSize: normalize(16) },
  phone: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
  plan: {
    alignItems: 'center',
    borderTopColor: Colors.gray_300,
    borderTopWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: -12,
    minHeight: 48,
  },
  planText: {
    color: getColor('main-color'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(15),
  },
  arrow: { height: 20, width: 20 },
});
