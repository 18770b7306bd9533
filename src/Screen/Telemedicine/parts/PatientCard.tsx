import { StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { Card } from '../../../Components/frame/Card';
import { Avatar } from '../../../Components/pictures/Avatar';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { PLAN_SPACE, PlanRow } from './PlanRow';

export const PatientCard = ({ person, planId }: { person: Person; planId: Id | null }) => (
  <Card>
    <View style={planId ? styles.withPlan : undefined}>
      <View style={styles.person}>
        <Avatar path={person.user?.avatar} fallback={Images.AVATAR} size={AVATAR} />
        <View style={styles.texts}>
          <Text style={styles.name}>{person.name}</Text>
          <Text style={styles.phone}>{person.phone}</Text>
        </View>
      </View>
      {planId ? <PlanRow planId={planId} /> : null}
    </View>
  </Card>
);

const AVATAR = 56;
const GAP = 12;

const styles = StyleSheet.create({
  withPlan: { gap: GAP, justifyContent: 'center', minHeight: AVATAR + GAP + PLAN_SPACE },
  person: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  name: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.bold, fontSize: normalize(16) },
  phone: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
});
