/*
 * Holds the fixed texts of the meeting slides in Vietnamese, English and French. The Vietnamese
 * table sets the list of labels, and the other two are typed against it, so the three cannot drift
 * apart without a type error. The exported record is then indexed with the meeting's language to
 * get a complete table.
 */
import type { SlideLanguage } from '../presentation';

/**
 * A new label starts here: `en` and `fr` fail to compile until they have it too, and removing one
 * here makes it an excess key there.
 */
const vi = {
  case: 'Ca',
  id: 'MHS',
  approval: 'Duyệt',
  approved: 'Đã duyệt',
  cancelApproval: 'Huỷ duyệt',
  doctorInCharge: 'Bác sĩ phụ trách',
  reportMDT: 'Biên bản hội chẩn',
  docsAndTests: 'Tài liệu/ Xét nghiệm',
  medicalImaging: 'Chẩn đoán hình ảnh',
  hospitalizationDate: 'Ngày nhập viện',
  diagnosis: 'Chẩn đoán',
  summary: 'Tóm tắt bệnh án',
  conclusion: 'Kết luận',
  furtherTreatment: 'Hướng điều trị tiếp',
  male: 'Nam',
  female: 'Nữ',
  yearOld: 'tuổi',
  surgicalSummary: 'Tóm tắt thông qua mổ',
  anesthesiaMethod: 'Phương pháp vô cảm',
  surgeryCrew: 'Kíp mổ',
  anesthesiaTeam: 'Kíp gây mê',
};

/**
 * Without `as const` the values widen to string, so this type fixes the keys but leaves each
 * language free in its wording.
 */
type SlideLabels = typeof vi;

const en: SlideLabels = {
  case: 'Case',
  id: 'ID',
  approval: 'Approval',
  approved: 'Approved',
  cancelApproval: 'Cancel approval',
  doctorInCharge: 'Doctor in charge',
  reportMDT: 'MDT Meeting Report',
  docsAndTests: 'Laboratory testing/Paramedical exam',
  medicalImaging: 'Medical Imaging',
  hospitalizationDate: 'Hospitalization date',
  diagnosis: 'Diagnosis',
  summary: 'Medical record summary',
  conclusion: 'Conclusion',
  furtherTreatment: 'Further treatment',
  male: 'Male',
  female: 'Female',
  yearOld: 'years old',
  surgicalSummary: 'Surgical Multidisciplinary Board Meeting Report',
  anesthesiaMethod: 'Anaesthetic method',
  surgeryCrew: 'Surgery Team',
  anesthesiaTeam: 'Anaesthetic team',
};

const fr: SlideLabels = {
  case: 'Cas',
  id: 'MRN',
  approval: 'Approuvé',
  approved: 'Approuvée',
  cancelApproval: 'Annuler Approuvé',
  doctorInCharge: 'Médecin responsable',
  reportMDT: 'Réunion de Concertation Report',
  docsAndTests: 'Examen de laboratoire/paramédical',
  medicalImaging: "Analyse d'images",
  hospitalizationDate: "Date d'admission",
  diagnosis: 'Diagnostic',
  summary: 'Antécédents de maladies',
  conclusion: 'Conclusion',
  furtherTreatment: 'Décision',
  male: 'Mâle',
  female: 'Femelle',
  yearOld: 'ans',
  surgicalSummary: 'Rapport de réunion du Conseil multidisciplinaire chirurgical',
  anesthesiaMethod: 'Méthode anesthésique',
  surgeryCrew: 'Équipe de chirurgie',
  anesthesiaTeam: "Équipe d'anesthésie",
};

/** The slides speak the meeting's language, whatever that of the app is. */
export const MDTMultiLang: Record<SlideLanguage, SlideLabels> = { vi, en, fr };
