/*
 * Shows one consultation of a visit as a card of labelled rows, with a button for its document if
 * there is one. The table of fields drives the rows, so a new field needs just an entry there.
 */
import { Text } from 'react-native';
import type { PatientVisitDetail } from '../../../../api/records/medicalRecords';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { isWebAddress } from '../../../../utils/isWebAddress';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { LabelledRow } from '../../parts/LabelledRow';
import { writtenTime } from '../../records';
import { VisitCard } from './VisitCard';

/**
 * One entry of the list, whose type has to be freed from undefined before it can be indexed.
 */
type Consultation = NonNullable<PatientVisitDetail['consultation_list']>[number];

/**
 * The order here is the order on the card. Without as const the field names would be plain strings
 * and couldn't index an item.
 */
const rows = [
  ['reason', 'Lý do khám'],
  ['prehistoric', 'Tiền sử bệnh bản thân'],
  ['prehistoric_family', 'Tiền sử bệnh gia đình'],
  ['progression', 'Diễn biến'],
  ['examine', 'Khám bệnh'],
  ['examine_parts', 'Khám bộ phận'],
  ['diagnose', 'Chẩn đoán'],
  ['conclusion', 'Kết luận'],
  ['treatment', 'Phương pháp điều trị'],
  ['solution', 'Hướng điều trị'],
  ['handling_direction', 'Hướng xử trí'],
] as const;

/**
 * A field without content keeps its row and says that there is no data yet, so each card has the
 * same eleven rows.
 */
export const ConsultationCard = ({ item, patient }: { item: Consultation; patient?: string }) => {
  const { navigate } = useOwnScreen();
  const { document_link: url } = item;
  const time = writtenTime(item.start_time, TIME_AND_DAY);
  // Serves both as the button's label and as the heading of the PDF; the card has a shorter one.
  const title = `Phiếu khám bệnh ${time}`;
  return (
    <VisitCard
      title={`Phiếu khám ${time}`}
      before={
        isWebAddress(url) ? (
          <IconButton
            icon={Images.visibility}
            label={title}
            onPress={() => navigate('PDFViewer', { url, title, patient })}
            style={{ marginLeft: 12, marginRight: -8 }}
          />
        ) : null
      }
    >
      {rows.map(([field, label]) =>
        item[field] ? (
          <LabelledRow key={field} isHtml title={label} value={item[field]} />
        ) : (
          <LabelledRow key={field} title={label}>
            <Text style={textStyles.quiet}>(Chưa có dữ liệu)</Text>
          </LabelledRow>
        ),
      )}
    </VisitCard>
  );
};
