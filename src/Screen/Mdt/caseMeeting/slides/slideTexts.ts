/*
 * Builds the texts at the top of a case slide and tells which languages a meeting can offer.
 * Labels come from slideLabels in the slide's language, not the app's, while names and record
 * numbers are taken from the case as they are.
 */
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { ageInYears, youngAge } from '../../../../utils/age';
import { CONCLUDED, languageNumbers, MALE, withDetails } from '../../records';
import type { SlideLanguage } from '../presentation';
import { slideLabels } from './slideLabels';

/** In which languages a meeting can show its cases; Vietnamese always */
export const isOffered = (language: SlideLanguage, cases: readonly MdtCase[]) =>
  language === 'vi' ||
  cases.some(({ multilang }) => multilang?.some(({ lang }) => lang === languageNumbers[language]));

/** "Ca 01    MHS: 2301 - Đã duyệt" */
export const slideHead = (disease: MdtCase, place: number, language: SlideLanguage) => {
  const labels = slideLabels[language];
  const record = disease.medical_record?.ref_id;
  // Place 0 reads as 01 and place 9 as 10. Without a record number the title ends after the place.
  return {
    title: `${labels.case} ${String(place + 1).padStart(2, '0')}${record ? `    ${labels.id}: ${record}` : ''}`,
    approved: disease.status === CONCLUDED ? ` - ${labels.approved}` : '',
  };
};

/** "Nguyễn Thị Hoa (Nữ - 60 tuổi) - Bác sĩ phụ trách : Lê Văn An" */
export const slidePatient = (disease: MdtCase, language: SlideLanguage) => {
  const labels = slideLabels[language];
  const { patient_name, patient_gender, patient_birthday, doctor } = disease;
  // What youngAge gives is spread last, so its count and unit win over the years. Without a
  // birthday there is no age at all.
  const age = patient_birthday && {
    count: ageInYears(patient_birthday),
    unit: 'yearOld' as const,
    ...youngAge(patient_birthday),
  };
  const patient = withDetails(
    patient_name,
    patient_gender && (patient_gender === MALE ? labels.male : labels.female),
    age && `${age.count} ${labels[age.unit]}`,
  );
  return `${patient} - ${labels.doctorInCharge} : ${doctor?.name ?? ''}`;
};
