/*
 * Draws two buttons under a care plan. The first opens the history by the plan's id alone; the
 * second looks the doctor up in the plan's care team and opens the edit form only if he has a row
 * there, else it shows a reminder. The form gets the whole plan, whether the doctor counts as
 * main, and the clinic id found by usePlanHouse.
 */
import { StyleSheet, View } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../../session/useDoctorId';
import { Colors } from '../../../../utils/colors';
import { showAlert } from '../../../../utils/showAlert';
import { placeInTeam, TeamRole } from '../../records';
import { usePlanHouse } from '../../shared/usePlanHouse';

/** Leads to the plan's history, and those who care for the patient to its form. */
export const UpdateBar = ({ carePlan }: { carePlan: PersonDisease }) => {
  const { navigate } = useOwnScreen();
  const doctorId = useDoctorId();
  const clinic_id = usePlanHouse(carePlan);

  const update = () => {
    const place = placeInTeam(carePlan.care_team, doctorId);
    // Everyone but a supporter counts as main, even a row without a role. Without a place this is
    // true as well, but then the value goes unused, because the next line navigates only when
    // there is a place.
    const isMain = place?.role !== TeamRole.supporter;
    if (place) navigate('CarePlanEdit', { careplan: carePlan, isMain, clinic_id });
    else showAlert('CareplanParticipatingDetail.TabCareplan.alertCareplan', 'common.remind');
  };

  return (
    <View style={styles.buttons}>
      <PrimaryButton
        tx="CareplanParticipatingDetail.history"
        onPress={() => navigate('CareplanHistory', { person_diseases_id: carePlan.id })}
        customStyle={[styles.button, styles.history]}
        textStyle={styles.historyText}
      />
      <PrimaryButton text="Cập nhật" onPress={update} customStyle={styles.button} />
    </View>
  );
};

/**
 * The history button lays white over the shared blue style and so keeps the blue border, which
 * makes it the outlined one of the pair.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, margin: 16 },
  button: {
    backgroundColor: Colors.blue_primary,
    borderColor: Colors.blue_primary,
    borderRadius: 18,
    borderWidth: 1,
    flex: 1,
  },
  history: { backgroundColor: Colors.white },
  historyText: { color: Colors.blue_primary },
});
