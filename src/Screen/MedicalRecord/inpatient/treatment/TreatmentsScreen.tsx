/*
 * Shows a record's treatment sheets by day, in two views of the same paged `days`: folding
 * sections with the complete sheets, and cards with one line for each sheet. Tapping a line puts
 * the sheet's id in `chosen`, which opens `TreatmentSheet`; closing clears it. The pages of days
 * serve to find the sheets, while the details are read by id through `useTreatment`. From both the
 * full view and the panel, editing hands the sheet as read to the `EditTreatment` route.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { EmrTreatment, EmrTreatmentDay } from '../../../../api/records/medicalRecords';
import type { GivenId, Id } from '../../../../api/records/values';
import { ALREADY_READ } from '../../../../api/useScreenQuery';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../../Components/lists/PagedList';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { AddEventAmplitude } from '../../../../session/analyticsEvents';
import { Colors } from '../../../../utils/colors';
import { FoldingSection, useSections } from '../../parts/FoldingSection';
import { FromHospital } from '../../parts/FromHospital';
import { IconRow } from '../../parts/IconRow';
import { dayText, writtenTime } from '../../records';
import type { MedicalRecordParams } from '../../routes';
import { useHospitalRefresh } from '../../useHospitalQuery';
import { FullOrList } from '../parts/FullOrList';
import { RecordSheet } from '../parts/RecordSheet';
import { usePatientName, useRecord } from '../queries';
import { useTreatment, useTreatmentDays } from './queries';
import { TreatmentRows } from './TreatmentRows';

const EVENT_SCREEN = 'TabTreatment';

/**
 * A hook because it needs the navigation, so it is called while rendering, and the function it
 * returns on a press. The sheet goes along so that the edit page has rows to show before its own
 * query answers.
 */
const useEdit = () => {
  const { navigate } = useOwnScreen();
  return (id: GivenId, data: EmrTreatment) => {
    AddEventAmplitude('Create Note', 'ModalDetail');
    navigate('EditTreatment', { id, data });
  };
};

/** A record's treatment sheets by day: in full, or as a list. */
export default function TreatmentsScreen() {
  const { id } = useRoute<RouteProp<MedicalRecordParams, 'TabTreatment'>>().params;
  const patient = usePatientName(id);
  const days = useTreatmentDays(id);
  const refresh = useHospitalRefresh();
  const sections = useSections({ isFirstOpen: true });
  // Holds the id and not the listed sheet, so the panel shows what its own query reads. Undefined
  // means that no panel is open.
  const [chosen, setChosen] = useState<Id>();

  // The empty list sends the event once for each time the page is mounted, not whenever the days
  // are loaded again.
  useEffect(() => AddEventAmplitude('View List Phiếu Điều Trị', EVENT_SCREEN), []);

  const choose = (sheetId: Id) => {
    AddEventAmplitude('Open Detail Phiếu Điều trị', EVENT_SCREEN);
    setChosen(sheetId);
  };

  // The date is the key in both lists, so a day may occur just once across the pages. A day
  // without `emr_treatments` keeps its heading and has nothing below it. `key={chosen}` mounts the
  // panel anew for another sheet, so no state carries over from the one before.
  return (
    <ScreenFrame>
      <FullOrList
        title="Phiếu điều trị"
        patient={patient}
        full={() => (
          <PagedList
            pages={days}
            onRefresh={refresh}
            keyOf={({ date }) => date}
            renderRow={(day, index) => (
              <FoldingSection
                icon={Images.CALENDAR_4}
                title={dayText(day.date)}
                {...sections(day.date, index)}
              >
                {day.emr_treatments?.map((sheet) => (
                  <FullSheet key={sheet.id} recordId={id} sheetId={sheet.id} />
                ))}
              </FoldingSection>
            )}
            contentStyle={styles.list}
          />
        )}
        list={() => (
          <PagedList
            pages={days}
            keyOf={({ date }) => date}
            renderRow={(day) => <DayCard day={day} onChoose={choose} />}
            contentStyle={styles.list}
          />
        )}
      />
      {chosen ? (
        <TreatmentSheet
          key={chosen}
          recordId={id}
          sheetId={chosen}
          onClose={() => setChosen(undefined)}
        />
      ) : null}
    </ScreenFrame>
  );
}

type DayProps = { day: EmrTreatmentDay; onChoose: (sheetId: Id) => void };

/**
 * The brackets in `HH[h]mm` make the h a plain letter, so five past seven reads '07h05'. Without a
 * department the filter drops the second part, and the time stands alone with no dot after it.
 */
const DayCard = ({ day, onChoose }: DayProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Image source={Images.CALENDAR_4} style={styles.icon} />
      <Text style={textStyles.heading}>{dayText(day.date)}</Text>
    </View>
    {day.emr_treatments?.map(({ id, date, treatment_workspace: department }) => (
      <IconRow
        key={id}
        icon={Images.file_blue}
        title={[writtenTime(date, 'HH[h]mm'), department && `Khoa: ${department}`]
          .filter(Boolean)
          .join(' • ')}
        onPress={() => onChoose(id)}
      />
    ))}
  </View>
);

/**
 * The sheet's id isn't enough: `recordId` finds the patient's record, and `useTreatment` needs it
 * to ask the hospital for the sheet anew.
 */
type SheetProps = { recordId: GivenId; sheetId: Id };

const titleOf = ({ date }: EmrTreatment) => `Phiếu điều trị: ${dayText(date)}`;

/**
 * Each sheet of a day has a query of its own, so one that fails or is slow doesn't hold back its
 * neighbours.
 */
const FullSheet = ({ recordId, sheetId }: SheetProps) => {
  const edit = useEdit();
  // May be undefined at first. The sheet doesn't wait for it, as `TreatmentRows` leaves out the
  // patient's lines until it is there.
  const { data: record } = useRecord(recordId, ALREADY_READ);
  const query = useTreatment(recordId, sheetId);
  return (
    <FromHospital query={query}>
      {(sheet) => (
        <View style={styles.sheet}>
          <View style={styles.head}>
            <Text style={[textStyles.heading, styles.title]}>{titleOf(sheet)}</Text>
            <IconButton
              icon={Images.EDIT_CIRCLE}
              label="Chỉnh sửa"
              onPress={() => edit(recordId, sheet)}
            />
          </View>
          <TreatmentRows sheet={sheet} record={record} />
        </View>
      )}
    </FromHospital>
  );
};

/**
 * Reads under the same cache key as `FullSheet`, since `useTreatment` builds the key from the
 * sheet's id alone. What one view has loaded is therefore there for the other.
 */
const TreatmentSheet = ({ recordId, sheetId, onClose }: SheetProps & { onClose: () => void }) => {
  const edit = useEdit();
  const { data: record } = useRecord(recordId, ALREADY_READ);
  const query = useTreatment(recordId, sheetId);
  // Taken from the query here as well, because the edit action lies outside `FromHospital` and
  // can't get the sheet from its callback.
  const { data: sheet } = query;
  // The action has no `onPress` until the sheet is there, since `edit` has to pass on a whole
  // sheet and not just its id.
  return (
    <RecordSheet
      visible
      title="Chi tiết"
      onClose={onClose}
      action={{ label: 'Chỉnh sửa', onPress: sheet && (() => edit(recordId, sheet)) }}
    >
      <FromHospital query={query}>
        {(shown) => (
          <>
            <Text style={textStyles.heading}>{titleOf(shown)}</Text>
            <TreatmentRows sheet={shown} record={record} />
          </>
        )}
      </FromHospital>
    </RecordSheet>
  );
};

/**
 * `head` serves the day cards and the full sheets alike. In the latter `title` takes up the free
 * width, which pushes the edit button to the end of the row.
 */
const styles = StyleSheet.create({
  list: { padding: 16 },
  card: {
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    marginBottom: 12,
    padding: 16,
  },
  sheet: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, gap: 12, paddingBottom: 16 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 20, resizeMode: 'contain', width: 20 },
  title: { flex: 1 },
});
