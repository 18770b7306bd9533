/*
 * Shows one inpatient record: the patient's card, the latest files and the main kinds of
 * documents, with a button to the full catalogue. The route's id feeds all the queries, and the
 * record and the files are joined by `useWhole` for the card's `Loaded`. Rows of both lists open
 * through one `useDocumentOpener`, whose `sheet` props drive the admission sheet. The loaded
 * record is also put into the store.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import {
  Image,
  type ImageSourcePropType,
  RefreshControl,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import type { EmrRecentFile } from '../../../api/records/medicalRecords';
import { useWhole } from '../../../api/useWhole';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { usePull } from '../../../Components/lists/usePull';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { setEMRInfo } from '../../../store/actions';
import { store } from '../../../store/store';
import { Colors } from '../../../utils/colors';
import { hospitalTime } from '../../../utils/hospitalClock';
import { DAY, EXACT_TIME } from '../../../utils/timeFormats';
import { IconRow } from '../parts/IconRow';
import type { MedicalRecordParams } from '../routes';
import { AdmissionSheet } from './admission/AdmissionSheet';
import { AddMenu } from './parts/AddMenu';
import { ArrowButton } from './parts/ArrowButton';
import { CatalogueRow } from './parts/CatalogueRow';
import { PatientCard } from './parts/PatientCard';
import { usePatientName, useRecentFiles, useRecord } from './queries';
import { kindOfFile, mainEntries } from './records';
import { useDocumentOpener } from './useDocumentOpener';

/** Of the latest files */
const SHOWN = 3;

/** A patient's record in the hospital, and the way to its documents. */
export default function RecordScreen() {
  const { navigate } = useOwnScreen();
  const { id } = useRoute<RouteProp<MedicalRecordParams, 'EMRDetail'>>().params;
  const record = useRecord(id);
  const patient = usePatientName(id);
  const files = useRecentFiles(id);
  const whole = useWhole(record, [files]);
  const documents = useDocumentOpener(id);
  // `allSettled` waits for both queries and does not reject, so one failing does not end the pull
  // while the other still runs.
  const pull = usePull(() => Promise.allSettled([record.refetch(), files.refetch()]));

  // Handed to `Loaded` apart from the patient card, as this part needs no loaded record: the
  // catalogue rows are fixed, and the card of recent files is left out while there are none.
  const below = (
    <>
      {files.data?.length ? (
        <Card icon={Images.ClockFill} title="Gần đây">
          {files.data.slice(0, SHOWN).map((file, index) => {
            // The file's own title comes first, and that of its kind stands in for a missing one.
            // A kind without a `target` gets no `onPress`, as there is nothing to open.
            const { title, target } = kindOfFile(file);
            return (
              <IconRow
                // biome-ignore lint/suspicious/noArrayIndexKey: the files have no ids
                key={index}
                icon={Images.fileType_word}
                title={file.entry_title || title}
                detail={updateOf(file)}
                onPress={target && (() => documents.open(target))}
              />
            );
          })}
        </Card>
      ) : null}
      <Card icon={Images.FilesFill} title="Danh mục tài liệu">
        {mainEntries.map((entry) => (
          <CatalogueRow key={entry.name} entry={entry} open={documents.open} />
        ))}
        <ArrowButton
          title="Hiển thị tất cả"
          icon={Images.ARROW_RIGHT}
          onPress={() => navigate('ListEMRDocument', { id })}
        />
      </Card>
    </>
  );

  // The store is written in an effect, not while drawing, and again whenever a refetch brings a
  // new record object. Until the first load it keeps what it had.
  useEffect(() => {
    if (record.data) store.dispatch(setEMRInfo(record.data));
  }, [record.data]);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={patient ?? 'Chi tiết bệnh án'} isPatient={!!patient} />
      <ScrollView
        refreshControl={<RefreshControl {...pull} />}
        style={styles.screen}
        contentContainerStyle={styles.content}
      >
        <Loaded isPart query={whole} below={below}>
          {(shown) => <PatientCard record={shown} />}
        </Loaded>
      </ScrollView>
      <AddMenu />
      <AdmissionSheet {...documents.sheet} />
    </ScreenFrame>
  );
}

/**
 * The line under a recent file: when it was last entered and, if known, by whom. Without an author
 * the text ends after the day.
 */
const updateOf = ({ entry_date, entry_author_name: author }: EmrRecentFile) => {
  if (!entry_date) return undefined;
  // `entry_date` counts seconds while `Date` takes milliseconds: 1700000000 becomes 1700000000000,
  // in November 2023. Without the factor it would fall in January 1970.
  const time = hospitalTime(new Date(entry_date * 1000)).format(`${EXACT_TIME}, ${DAY}`);
  return [`Cập nhật mới ${time}`, author && `bởi ${author}`].filter(Boolean).join(' ');
};

type CardProps = { icon: ImageSourcePropType; title: string; children: ReactNode };

const Card = ({ icon, title, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Image source={icon} style={styles.icon} />
      <Text role="heading" style={textStyles.heading}>
        {title}
      </Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.gray_100 },
  content: { gap: 12, padding: 16, paddingBottom: 96 },
  card: { backgroundColor: Colors.white, borderRadius: 16, padding: 16 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 8, marginBottom: 8 },
  icon: { height: 22, resizeMode: 'contain', width: 22 },
});
