/*
 * Renders a sheet's rows to check that the note keeps its markup-like words and that the bed is
 * labelled as the present one.
 */
import { render, screen } from '@testing-library/react-native';
import type { EmrTreatment, MedicalRecord } from '../../../../api/records/medicalRecords';
import { TreatmentRows } from './TreatmentRows';

it('shows a note with all its words', async () => {
  // Read as markup, everything from `<!--` on would vanish, and with it the limit at which insulin
  // is to be stopped.
  const note = 'Tiếp tục insulin <!-- nhưng ngưng khi đường huyết < 4 -->';
  const sheet = {
    ...{ id: 13, date: '2026-12-21T07:30:00Z', note, sign_by_user: { name: 'Minh Anh' } },
  } as EmrTreatment;
  await render(<TreatmentRows sheet={sheet} />);
  screen.getByText('Minh Anh (Đã ký)');
  screen.getByText(note);
});

it('doesn’t say that the patient lay in his present bed when the sheet was written', async () => {
  const sheet = { id: 13, date: '2026-12-21T07:30:00Z' } as EmrTreatment;
  const master = { admission_room: '201', admission_bed: '201-1' };
  const record = { person: { name: 'Hoa' }, medical_record_master: master } as MedicalRecord;
  await render(<TreatmentRows sheet={sheet} record={record} />);
  // Two parents up is the row with both title and value.
  expect(screen.getByText('201 201-1').parent?.parent).toHaveTextContent(/^Giường hiện tại/);
});
