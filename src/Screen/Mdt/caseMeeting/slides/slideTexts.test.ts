/*
 * Checks the wording of a slide against one concluded case with texts in two languages, numbered 1
 * and 3. The later checks spread that case and take one field away, to show that a missing part
 * vanishes from the line together with its punctuation.
 */
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { textsIn } from '../../records';
import { isOffered, slideHead, slidePatient } from './slideTexts';

const disease = {
  id: 1,
  status: 2,
  patient_name: 'Võ Văn Tài',
  patient_gender: 1,
  medical_record: { ref_id: '26140007' },
  doctor: { name: 'Nguyễn Minh Anh' },
  multilang: [
    { lang: 1, patient_diagnostic: 'Suy giáp' },
    { lang: 3, patient_diagnostic: 'Hypothyroïdie' },
  ],
} as MdtCase;

test('a slide speaks the language of the meeting as far as its case does', () => {
  expect(textsIn('fr', disease.multilang)?.patient_diagnostic).toBe('Hypothyroïdie');
  // The case has no English text, so textsIn falls back to the Vietnamese one, while isOffered
  // still reports English as not offered.
  expect(textsIn('en', disease.multilang)?.patient_diagnostic).toBe('Suy giáp');
  expect((['vi', 'en', 'fr'] as const).map((code) => isOffered(code, [disease]))).toEqual([
    true,
    false,
    true,
  ]);
  expect(isOffered('vi', [])).toBe(true);
  // Places count from zero, so 9 becomes case 10.
  expect(slideHead(disease, 9, 'fr')).toEqual({
    title: 'Cas 10    MRN: 26140007',
    approved: ' - Approuvée',
  });
  // Nobody guesses an age, a gender or a name.
  expect(slidePatient(disease, 'vi')).toBe('Võ Văn Tài (Nam) - Bác sĩ phụ trách : Nguyễn Minh Anh');
  expect(slidePatient({ ...disease, patient_gender: undefined }, 'vi')).toMatch(/^Võ Văn Tài - /);
  expect(slidePatient({ ...disease, patient_name: undefined }, 'vi')).toMatch(/^\(Nam\) - /);
});
