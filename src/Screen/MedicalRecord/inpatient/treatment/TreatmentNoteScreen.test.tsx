import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { envelope, openScreen } from '../../../../testing/openScreen';
import TreatmentNoteScreen from './TreatmentNoteScreen';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
jest.mock('../../../../utils/showToast', () => ({ showToast: jest.fn() }));

it('never replaces a note that the doctor hasn’t seen', async () => {
  const listed = { id: 13, date: '2026-12-21T07:30:00Z', note: 'Cũ' };
  let note = 'Theo dõi kali máu.';
  const postEmrTreatment = jest.fn(async (_: number, body: { note: string }) => {
    note = body.note;
    return envelope({});
  });
  const requests = {
    getMedicalRecord: async () => envelope({ person: { name: 'Hoa' } }),
    getTreatmentById: async () => ({ status: 200, data: { ...listed, note } }),
    postEmrTreatment,
  };
  const { goBack, openRoute } = await openScreen(TreatmentNoteScreen, requests, {
    id: 11,
    data: listed,
  });
  const field = () => screen.getByLabelText('Ghi chú');
  const save = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Lưu' })));
  expect(field().props.value).toBe(note);

  note = 'DỊ ỨNG PENICILLIN';
  await act(async () => fireEvent.changeText(field(), 'Thay băng chiều.'));
  await save();
  expect(postEmrTreatment).not.toHaveBeenCalled();
  const [, message, buttons] = alert.mock.lastCall ?? [];
  expect(message).toContain(note);
  await act(async () => buttons?.[1]?.onPress?.());
  await save();
  expect(note).toBe('DỊ ỨNG PENICILLIN\nThay băng chiều.');
  await goBack();
  expect(openRoute()).toBe('Before');
});
