/*
 * Lays out everything recorded of one visit as a column of cards, in a fixed order from the
 * patient to the documents. Each part of the answer is optional and decides by itself whether its
 * card appears, so one missing part doesn't affect the others. The patient's name is taken out
 * once and handed to the cards that need it. Nothing is loaded or kept here.
 */
import type { PatientVisitDetail } from '../../../../api/records/medicalRecords';
import { useText } from '../../../../i18n/useText';
import { LabelledRow } from '../../parts/LabelledRow';
import { dayText } from '../../records';
import { ConsultationCard } from './ConsultationCard';
import { FileRow } from './FileRow';
import { IndicationResultsCard } from './IndicationResultsCard';
import { LabResultsCard } from './LabResultsCard';
import { PrescriptionCard } from './PrescriptionCard';
import { VisitCard } from './VisitCard';

/** All that a clinic has recorded of a visit; what it hasn't sent isn't there, what is empty is. */
export const VisitFindings = ({ detail }: { detail: PatientVisitDetail }) => {
  // An empty array is truthy, so a test such as `file_list ?` still renders the card for `[]`. The
  // consultations and prescriptions are mapped instead: two items give two cards, and `[]` gives
  // none.
  const { data, consultation_list, presciption, indication_exam, file_list } = detail;
  // These three lists go through the same results card, one card for each list, so their results
  // are never mixed.
  const { indication_pacs, indication_other, indication_service_local } = detail;
  // Undefined when the visit came without a person; the cards below must accept that.
  const patient = data?.person?.name;
  return (
    <>
      {data?.person ? <VisitPatientCard data={data} /> : null}
      {consultation_list?.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the sheets have no ids
        <ConsultationCard key={index} item={item} patient={patient} />
      ))}
      {presciption?.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the prescriptions have no ids
        <PrescriptionCard key={index} item={item} />
      ))}
      {indication_exam ? <LabResultsCard listExam={indication_exam} /> : null}
      {indication_pacs ? (
        <IndicationResultsCard listPacs={indication_pacs} patient={patient} />
      ) : null}
      {indication_other ? (
        <IndicationResultsCard listPacs={indication_other} patient={patient} />
      ) : null}
      {indication_service_local ? (
        <IndicationResultsCard listPacs={indication_service_local} patient={patient} />
      ) : null}
      {file_list ? <VisitDocumentsCard listFile={file_list} patient={patient} /> : null}
    </>
  );
};

/**
 * The caller renders this only when there is a person. A missing or empty name gets a placeholder,
 * while an empty phone or start time loses its whole line.
 */
const VisitPatientCard = ({ data }: Pick<PatientVisitDetail, 'data'>) => (
  <VisitCard title="Thông tin bệnh nhân">
    <LabelledRow title="Tên bệnh nhân" value={data.person?.name || '(Chưa có dữ liệu)'} />
    {data.person?.phone ? <LabelledRow title="Điện thoại" value={data.person.phone} /> : null}
    {data.start_time ? (
      <LabelledRow title="Thời gian bắt đầu" value={dayText(data.start_time)} />
    ) : null}
  </VisitCard>
);

/**
 * The list can't be null here because the caller has tested it; the name still may be missing.
 */
type DocumentsProps = {
  listFile: NonNullable<PatientVisitDetail['file_list']>;
  patient?: string;
};

/**
 * The address serves as the row's key, so it has to be unique within the list. Each file is passed
 * on as a PDF, whatever its name ends in.
 */
const VisitDocumentsCard = ({ listFile, patient }: DocumentsProps) => {
  const t = useText();
  return (
    <VisitCard title={t('health_record.document')}>
      {listFile.map(({ name, url }) => (
        <FileRow key={url} name={name} address={url} patient={patient} isPdf />
      ))}
    </VisitCard>
  );
};
