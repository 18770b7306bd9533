/*
 * Lists a patient's care plans, each with its name, its last change and state, and a button to its
 * detail page. The query goes through to `DetailList`, which calls back for a `PlanRow` per plan.
 * The button hands over the plan's id together with the id of the person it belongs to.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import { Touchable } from '../../../../Components/buttons/Touchable';
import type { Loading } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { DAY } from '../../../../utils/timeFormats';
import { planName } from '../../../Careplan/records';
import { DetailList } from './DetailList';

type Props = { plans: Loading<PersonDisease[]> };

/**
 * Passes no `empty` text, unlike the family section.
 */
export const PatientCarePlanSection = ({ plans }: Props) => (
  <DetailList tx="common.careplan" list={plans} renderRow={(plan) => <PlanRow plan={plan} />} />
);

/**
 * A component of its own because it uses hooks, which may not be called directly in `renderRow`,
 * as that runs once per row and the number of rows changes.
 */
const PlanRow = ({ plan }: { plan: PersonDisease }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const name = planName(plan, t);
  // Either part may be missing. The filter below drops it before joining, so no dash is left
  // hanging: both give "13/06/2026 – No attack since May", the state alone just "No attack since
  // May".
  const { diseases_current_cure: state, updated_at } = plan;
  // It may be months ago, and a second plan may look the same, with another treatment.
  const change = updated_at && hospitalTime(updated_at).format(DAY);
  // The buttons of all rows read the same, so the group carries the plan's name to tell them
  // apart.
  return (
    <View role="group" aria-label={name} style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.heading}>
          {name}
        </Text>
        <Text numberOfLines={3} style={textStyles.quiet}>
          {[change, state].filter(Boolean).join(' – ')}
        </Text>
      </View>
      <Touchable
        onPress={() =>
          navigate('CareplanParticipatingDetail', {
            person_diseases_id: plan.id,
            from: plan.person_id,
          })
        }
        style={styles.button}
      >
        <TranslatedText tx="PatientDetailScreen.detail" style={textStyles.link} />
        <Image source={Images.ARROW_RIGHT_BLUE} resizeMode="contain" style={styles.arrow} />
      </Touchable>
    </View>
  );
};

/**
 * `texts` gives way to the button, so a long name is cut and the button keeps its width.
 * `minHeight` keeps the button easy to hit although its text and arrow are small.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  arrow: { height: 16, width: 16 },
});
