/*
 * Shows the patient's picture, name and phone and, where there is a plan, the row that leads to
 * it. PlanRow may render nothing once it knows the doctor's place in the team, so the height is
 * reserved here, outside it.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../api/records/patients';
import type { Id } from '../../../api/records/values';
import { Card } from '../../../Components/frame/Card';
import { Avatar } from '../../../Components/pictures/Avatar';
import { PatientName } from '../../../Components/texts/PatientName';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { pictureOf } from '../../Patients/records';
import { PLAN_SPACE, PlanRow } from './PlanRow';

export const PatientCard = ({ person, planId }: { person: Person; planId: Id | null }) => (
  <Card>
    <View style={planId ? styles.withPlan : undefined}>
      <View style={styles.person}>
        <Avatar path={pictureOf(person)} fallback={Images.AVATAR} size={AVATAR} />
        <View style={styles.texts}>
          <PatientName style={textStyles.heading}>{person.name}</PatientName>
          <Text style={textStyles.quiet}>{person.phone}</Text>
        </View>
      </View>
      {planId ? <PlanRow planId={planId} personId={person.id} /> : null}
    </View>
  </Card>
);

const AVATAR = 56;
const GAP = 12;

/**
 * 56 + 12 + 36 = 104 is the least height with a plan. If PlanRow disappears, the card doesn't
 * shrink and the person moves to the middle. AVATAR and GAP must be declared above, as this runs
 * while the module loads.
 */
const styles = StyleSheet.create({
  withPlan: { gap: GAP, justifyContent: 'center', minHeight: AVATAR + GAP + PLAN_SPACE },
  person: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
