/*
 * Lays out one treatment sheet as rows for reading. The texts come from the sheet, except for the
 * patient line, the present bed and the fallback doctor, which come from the record. Lists of
 * medicines, materials and tests arrive here as bulleted text, some of the doctor's texts are
 * passed on with `isHtml`, and the note goes to `SheetNote`, which shows it as plain text.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { EmrTreatment, MedicalRecord } from '../../../../api/records/medicalRecords';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { EXACT_TIME, TIME_AND_DAY } from '../../../../utils/timeFormats';
import { LabelledRow } from '../../parts/LabelledRow';
import { writtenTime } from '../../records';
import { bedText, namesOf, ownMedicinesOf, patientText, prescribedOf } from '../records';
import { SheetNote } from './SheetNote';

type Props = {
  sheet: EmrTreatment;
  /** Of the same patient; its lines are missing as long as it isn't there. */
  record?: MedicalRecord;
};

/** A treatment sheet in the list; `TreatmentNoteScreen` has rows of its own. */
export const TreatmentRows = ({ sheet, record }: Props) => {
  const { diagnostic_code, diagnostic_name, indications, images, sign_by_user } = sheet;
  // Whoever signed comes first and is marked so. Otherwise the record's treating doctor is named
  // without the mark, so that nobody seems to have signed; with neither, the value is undefined.
  const doctor = sign_by_user?.name ? `${sign_by_user.name} (Đã ký)` : record?.treat_doctor?.name;
  // The rows for tests and images depend on the list being there, not on its length: an empty
  // array still gives a row with an empty text, while null leaves it out. Medicines and materials
  // are passed on in either case. Examination and course of the illness share one row, joined by a
  // space, so one of them alone leaves no gap.
  return (
    <>
      <View>
        <View style={styles.time}>
          <Image source={Images.file_blue} style={styles.icon} />
          <Text style={[textStyles.text, styles.text]}>
            {[writtenTime(sheet.date, EXACT_TIME), sheet.treatment_workspace]
              .filter(Boolean)
              .join(' • ')}
          </Text>
        </View>
        {record ? <Text style={textStyles.text}>{patientText(record)}</Text> : null}
      </View>
      {/* The sheet may be weeks old, and he has been moved since. */}
      {record ? <LabelledRow title="Giường hiện tại" value={bedText(record)} /> : null}
      <LabelledRow
        isBelow
        title="Chẩn đoán"
        value={[diagnostic_code, diagnostic_name].filter(Boolean).join(' _ ')}
      />
      <LabelledRow
        isHtml
        title="Diễn biến bệnh"
        value={[sheet.examination, sheet.disease_progression].filter(Boolean).join(' ')}
      />
      <Text role="heading" style={textStyles.heading}>
        Y Lệnh:
      </Text>
      {indications ? (
        <LabelledRow isBelow title="Chỉ định xét nghiệm" value={namesOf(indications)} />
      ) : null}
      {images ? <LabelledRow isBelow title="Xét nghiệm hình ảnh" value={namesOf(images)} /> : null}
      <LabelledRow isHtml title="Chế độ ăn" value={sheet.diet_order} />
      <LabelledRow isHtml title="Chăm sóc" value={sheet.care_order} />
      <LabelledRow isHtml title="Xử trí" value={sheet.solution} />
      <LabelledRow isBelow title="Thuốc" value={prescribedOf(sheet)} />
      <LabelledRow isBelow title="Thuốc tự túc" value={ownMedicinesOf(sheet)} />
      <LabelledRow isBelow title="Vật tư" value={namesOf(sheet.materials)} />
      <SheetNote sheet={sheet} />
      <LabelledRow title="Ngày hẹn" value={writtenTime(sheet.appt_date, TIME_AND_DAY)} />
      <LabelledRow title="Bác sĩ điều trị" value={doctor} />
    </>
  );
};

/**
 * `flex: 1` leaves the text the width beside the icon, so a long workspace name wraps within the
 * row.
 */
const styles = StyleSheet.create({
  time: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 20, resizeMode: 'contain', width: 20 },
  text: { flex: 1 },
});
