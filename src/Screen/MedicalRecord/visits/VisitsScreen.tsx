/*
 * Shows one visit with its findings, and a sheet from which another can be picked. The rows of
 * useVisits give the first visit to show; from then on the state holds it, and only the picker
 * changes it. ShownVisit reads the details by the visit's id and passes them through FromHospital
 * to VisitFindings. Until there is a visit to show, Loaded stands in for waiting, failure and an
 * empty list.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { DAY, TIME } from '../../../utils/timeFormats';
import { FromHospital } from '../parts/FromHospital';
import { writtenTime } from '../records';
import type { MedicalRecordParams } from '../routes';
import { VisitFindings } from './parts/VisitFindings';
import { VisitPickerSheet } from './parts/VisitPickerSheet';
import { useVisit, useVisits } from './queries';
import { clinicOf, contactOf, type Visit, visitStates } from './records';
import { useChosenRooms } from './useChosenRooms';

/**
 * From a clinic's record, the title is the clinic and the patient stands below. From the results,
 * where the type is 'all_skb', the patient is the title, with birth date and phone below; a
 * missing one is dropped together with its spaces.
 */
const headingOf = ({ item, type }: MedicalRecordParams['DetailHealthRecord']) => {
  const record = item.item;
  const { name, born, phone } = contactOf(record);
  if (type !== 'all_skb') return { title: clinicOf(record).name, subTitle: name };
  return { title: name, subTitle: [born, phone].filter(Boolean).join('  ') };
};

/** A patient's visits to one clinic: one of them in full, the others to choose from. */
export default function VisitsScreen() {
  const { params } = useRoute<RouteProp<MedicalRecordParams, 'DetailHealthRecord'>>();
  const visits = useVisits(params);
  // Passed to the picker only for 'all_skb'. On the way from a patient's clinics it gets an empty
  // list, so a choice made for the results has no effect there.
  const { rooms = [] } = useChosenRooms();
  const [shown, show] = useState<Visit>();
  const [isPicking, setPicking] = useState(false);

  // The first of a list from earlier may be the newest no longer.
  const listed = visits.isFetchedAfterMount && !visits.isRefetchError ? visits.rows : undefined;
  // An undefined listed means that this opening has no good answer yet, so Loaded can't say that
  // there are no visits; an empty array means that the server said so. The state is set during
  // rendering, which React allows for a component's own state, and the check for shown keeps it
  // from repeating.
  const newest = listed?.[0];
  // What is being read doesn't change by itself when a newer visit comes in.
  if (!shown && newest) show(newest);

  return (
    <ScreenFrame>
      <HeaderCustom showBack {...headingOf(params)} />
      {shown ? (
        <ShownVisit key={shown.id} visit={shown} onPick={() => setPicking(true)} />
      ) : (
        <Loaded query={{ ...visits, data: listed }}>
          {() => <EmptyList label="Không có dữ liệu phiên khám" />}
        </Loaded>
      )}
      <VisitPickerSheet
        visits={visits}
        rooms={params.type === 'all_skb' ? rooms : []}
        chosen={shown}
        visible={isPicking}
        onPick={show}
        onClose={() => setPicking(false)}
      />
    </ScreenFrame>
  );
}

/**
 * The key given by the parent is the visit's id, so picking another visit mounts this afresh and
 * nothing of the former one is carried over.
 */
const ShownVisit = ({ visit, onPick }: { visit: Visit; onPick: () => void }) => {
  const t = useText();
  const read = useVisit(visit.id);
  // The status in the details wins over the list's, which serves until they are read. A status of
  // 0 counts too, because ?? passes over only null and undefined. One without an entry in
  // visitStates leaves the line out.
  const status = visitStates[read.data?.data?.status ?? visit.status];
  return (
    <>
      <PressableRow onPress={onPick} style={styles.bar}>
        <Image source={Images.CALENDAR_MONTH} style={styles.icon} />
        <View style={styles.when}>
          <Text style={textStyles.heading}>
            {t('health_record.examDate')}
            {writtenTime(visit.startTime, `${TIME} - ${DAY}`)}
          </Text>
          {status ? <Text style={textStyles.text}>{status}</Text> : null}
        </View>
        <Image source={Images.ARROW_RIGHT_BLACK} style={styles.arrow} />
      </PressableRow>
      <ScrollView contentContainerStyle={styles.content}>
        <FromHospital query={read}>
          {(detail) => (
            <View style={styles.findings}>
              <VisitFindings detail={detail} />
            </View>
          )}
        </FromHospital>
      </ScrollView>
    </>
  );
};

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.primary_50 },
  icon: { height: 24, resizeMode: 'contain', width: 24 },
  when: { flex: 1, gap: 2 },
  arrow: { height: 16, resizeMode: 'contain', width: 16 },
  content: { padding: 16 },
  findings: { paddingTop: 12 },
});
