import { ActivityIndicator, Image, StyleSheet, Text } from 'react-native';
import type { Id } from '../../../api/records/values';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../session/useDoctorId';
import { Colors, getColor } from '../../../utils/colors';
import { useCareTeam } from '../queries';
import { careTeamState } from '../records';

/**
 * The way to the patient's care plan, for who belongs to its team or shall do so. It stands there from
 * the first moment, as most do; the card keeps its height without it.
 */
export const PlanRow = ({ planId, personId }: { planId: Id; personId: Id }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { data: team, isError, isLoading, refetch } = useCareTeam(planId, personId);
  const doctorId = useDoctorId();
  const isUnknown = isError && team === undefined;
  const isOutside = careTeamState(team, doctorId) === 'NOT_IN_CARETEAM';
  if (isOutside && !isUnknown && !isLoading) return null;

  const open = async () => {
    if (isUnknown) return refetch();
    // A tap that comes before the answer waits for it.
    const { data } = isLoading ? await refetch({ cancelRefetch: false }) : { data: team };
    const place = careTeamState(data, doctorId);
    const params = { person_diseases_id: planId };
    if (place === 'JOINED') navigate('CareplanParticipatingDetail', params);
    if (place === 'UNJOINED') navigate('CareplanNewDetail', params);
  };

  return (
    <Touchable aria-busy={isLoading} onPress={open} style={styles.row}>
      <TranslatedText tx="common.careplan" style={textStyles.link} />
      {isUnknown ? (
        <Text style={styles.reload}>{t('common.reload')}</Text>
      ) : isLoading ? (
        <ActivityIndicator size="small" color={getColor('main-color')} />
      ) : (
        <Image source={Images.ARROW_RIGHT_BLACK} resizeMode="contain" style={styles.arrow} />
      )}
    </Touchable>
  );
};

const PLAN_ROW = 48;
const OVERHANG = 12;

/** What the row adds to a card */
export const PLAN_SPACE = PLAN_ROW - OVERHANG;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderTopColor: Colors.gray_300,
    borderTopWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: -OVERHANG,
    minHeight: PLAN_ROW,
  },
  reload: { ...textStyles.strong, color: getColor('red') },
  arrow: { height: 20, width: 20 },
});
