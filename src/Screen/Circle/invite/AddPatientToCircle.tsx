/*
 * Lets the doctor tick patients in a searchable list and invites them into the circle with one
 * request. The choice lives in the form, the keyword and the tick for all in local state, so a new
 * search changes the rows but not who is chosen. `toggle` and `toggleAll` both write through
 * `choose`, and `save` sends what has gathered there before the circle is reloaded.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import { thenReload } from '../../../api/reload';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { useForm } from '../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Avatar } from '../../../Components/pictures/Avatar';
import { Images } from '../../../Image/Images';
import { type Invitable, reloadCircle, usePatientsOutside } from '../queries';
import type { CircleParams } from '../routes';
import { tellCircleFailure } from '../shared/tellCircleFailure';
import { ChoiceRow } from './parts/ChoiceRow';

/** The doctor's patients who can still be asked into an open circle. */
export default function AddPatientToCircle() {
  const { circle_id } = useRoute<RouteProp<CircleParams, 'AddPatientToCircle'>>().params;
  const [keyword, setKeyword] = useState('');
  // Kept apart from `chosen`: it says only whether the row for all is ticked, not whether each
  // patient is.
  const [isAll, setAll] = useState(false);
  const patients = usePatientsOutside(circle_id, keyword);
  const { values, change, submit, isSaving, isLost } = useForm({
    /** In the order in which they were ticked. Another search doesn't untick them. */
    initial: { chosen: [] as Invitable[] },
    draft: `patients for circle ${circle_id}`,
    about: () => ({ matter: 'AddMemberToCircle.addMember' }),
    save: ({ chosen }) => {
      // The request takes the ids of the users, whereas ticks are kept by the `id` of the
      // `Invitable` itself.
      const user_ids = chosen.map(({ user }) => user.id);
      return thenReload(backEnd().postInvitePatientIntoCircle({ circle_id, user_ids }), () =>
        reloadCircle(circle_id),
      );
    },
    onRefused: tellCircleFailure,
  });

  const { chosen } = values;
  const choose = (patients: Invitable[]) => change({ chosen: patients });

  const search = (text: string) => {
    // The rows are about to change, so the tick for all no longer fits them. The chosen patients
    // stay.
    setAll(false);
    setKeyword(text);
  };

  // Ids are compared because the same patient may come back from another search as a new object.
  const chosenIds = new Set(chosen.map(({ id }) => id));
  const toggle = (patient: Invitable) => {
    setAll(false);
    // With 4 and 9 chosen, pressing 6 gives 4, 9, 6; pressing 4 after that gives 9, 6.
    choose(
      chosenIds.has(patient.id)
        ? chosen.filter(({ id }) => id !== patient.id)
        : [...chosen, patient],
    );
  };
  const toggleAll = () => {
    setAll(!isAll);
    // `isAll` still has its old value in this render. True means untick, which empties the whole
    // choice; false means take the rows on hand, or none if there are no rows yet.
    choose(isAll ? [] : (patients.rows ?? []));
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack showSearch title="Thêm thành viên" onTextChange={search} />
      <View style={styles.list}>
        <PagedList
          pages={patients}
          header={
            patients.rows?.length && !keyword ? (
              <ChoiceRow text="Chọn tất cả" isChosen={isAll} onPress={toggleAll} />
            ) : undefined
          }
          renderRow={(patient) => (
            <ChoiceRow
              text={patient.user.name}
              isChosen={chosenIds.has(patient.id)}
              onPress={() => toggle(patient)}
            >
              <Avatar path={patient.user.avatar} fallback={Images.DEFAULT_USER} size={40} />
            </ChoiceRow>
          )}
        />
      </View>
      <BottomBar>
        {isLost ? <FailureLine tx="common.maybeUnsaved" style={{ paddingBottom: 12 }} /> : null}
        <PrimaryButton text="Gửi lời mời" disabled={!chosen.length || isSaving} onPress={submit} />
      </BottomBar>
      {isSaving ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
