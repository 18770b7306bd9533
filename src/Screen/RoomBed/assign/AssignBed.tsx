import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../api/records/values';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { withAnyCount } from '../../../utils/counts';
import { useTimePassing } from '../../../utils/useTimePassing';
import { BedListItem } from '../parts/BedListItem';
import { PatientInfoCard } from '../parts/PatientInfoCard';
import { SectionTitle } from '../parts/SectionTitle';
import { type Span, withLeastStay } from '../records';
import type { RoomBedParams } from '../routes';
import { useStay } from '../stay/queries';
import { SpanFields } from './parts/SpanFields';
import { useFreeBeds } from './queries';
import { firstSpan } from './records';
import { useAssignment } from './useAssignment';

/** Finds a free bed for a patient, or another one for who has a bed already. */
export default function AssignBed() {
  const t = useText();
  const { params } = useRoute<RouteProp<RoomBedParams, 'AssignBed'>>();
  const { patient, isSwitchBedAction } = params;
  const opened = isSwitchBedAction ? params.reservation : undefined;
  // A colleague may let the patient stay longer than the doctor saw when he opened it.
  const { data: previous = opened } = useStay(opened?.ID);
  // The screen may be left open over lunch: the patient comes in the next half hour from then on.
  useTimePassing('minute');
  const usual = firstSpan(previous);
  const [chosen, choose] = useState<Partial<Span>>();
  const span = withLeastStay({ ...usual, ...chosen });
  const [picked, pick] = useState<Id>();
  const beds = useFreeBeds(span, previous?.bed.ID);
  // A bed that a colleague has taken meanwhile can't be chosen any more.
  const bed = beds.rows?.find(({ id }) => id === picked);
  const { assign, isSending } = useAssignment(patient, previous);

  const changeSpan = (wanted: Span) => {
    pick(undefined);
    const { timeIn, timeOut } = wanted;
    choose(timeIn.isSame(usual.timeIn) ? { timeOut } : wanted);
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('RoomBedScreen.createRev')}
        // His card is gone where the bed is chosen.
        subTitle={[patient.name, previous && `${t('RoomBedScreen.transfer')} ${previous.bed.name}`]
          .filter(Boolean)
          .join(' • ')}
      />
      <PagedList
        pages={beds}
        columns={4}
        role="radiogroup"
        emptyLabel={t('RoomBedScreen.noEmptyBedFound')}
        header={
          <View style={styles.header}>
            <SectionTitle text={t('RoomBedScreen.patientInfo')} />
            <PatientInfoCard patient={patient} />
            <SectionTitle text={t('RoomBedScreen.ravInfo')} />
            <SpanFields span={span} onChange={changeSpan} hasOnlyEnd={!!previous} />
            <SectionTitle text={withAnyCount(t('RoomBedScreen.emptyBed'), beds.total)} />
          </View>
        }
        renderRow={(free) => (
          <BedListItem item={free} active={free.id === picked} onPress={() => pick(free.id)} />
        )}
        contentStyle={styles.list}
      />
      {bed ? (
        <BottomBar>
          <PrimaryButton
            tx="RoomBedScreen.select"
            disabled={isSending}
            onPress={() => assign({ bed, span })}
          />
        </BottomBar>
      ) : null}
      {isSending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 4 },
  list: { paddingBottom: 24, paddingHorizontal: 12 },
});
