/*
 * Lists the advice for one care plan page by page, and leads on to reading one or writing another.
 * The plan's id is taken from the route and then used throughout: for the header, the query and
 * both ways onward.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Image, StyleSheet } from 'react-native';
import { FloatingButton, underButton } from '../../../Components/buttons/FloatingButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { CareplanParams } from '../routes';
import { PatientHeader } from '../shared/PatientHeader';
import { AdviceRow } from './parts/AdviceRow';
import { useAdvice } from './queries';

export default function DoctorAdvice() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { carePlan, person_diseases_id } =
    useRoute<RouteProp<CareplanParams, 'DoctorAdvice'>>().params;
  // The route may bring a whole plan or just an id, and the plan wins if both are there. With
  // neither, `planId` is undefined; `useAdvice` is called all the same, since hooks must run on
  // each render, and the button to add an advice is left out, as the editor needs an id.
  const planId = carePlan?.id ?? person_diseases_id;
  const advice = useAdvice(planId);

  // The tapped item travels along as `data`, so the detail screen has something to show even if it
  // doesn't find the advice in the list.
  return (
    <ScreenFrame>
      <PatientHeader of={{ planId }} title={t('DoctorAdvice.title')} />
      <PagedList
        pages={advice}
        keyOf={({ id }) => id}
        renderRow={(item, _, former) => (
          <AdviceRow
            item={item}
            former={former}
            onPress={() => navigate('DoctorAdviceDetail', { data: item, planId })}
          />
        )}
        emptyComponent={
          <EmptyList
            label={t('DoctorAdvice.empty')}
            imageComponent={<Image source={Images.DOCTOR_ADVICE_EMPTY} style={styles.picture} />}
          />
        }
        contentStyle={[styles.list, underButton]}
      />
      {planId ? (
        <FloatingButton
          icon={Images.PLUS}
          tx="DoctorAdvice.add"
          // Without `refetch`: the editor reads the list anew, and a screen that is to answer another
          // one wouldn't come back after an update.
          onPress={() => navigate('AddDoctorAdvice', { id: planId })}
        />
      ) : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 16 },
  picture: { height: 160, resizeMode: 'contain', width: 240 },
});
