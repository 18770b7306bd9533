/*
 * Runs an upload through two failures to show that the test result is created once while the
 * document is sent again. The back end is a set of stubs given to `openScreen`, and the file
 * picker is a mock that answers at once.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { showDocumentPicker } from '../../../utils/files/showDocumentPicker';
import TestDocument from './TestDocument';

jest.mock('../../../Components/pictures/ZoomArea', () => ({ ZoomArea: () => null }));
// Hands the parts back as they are, so no real form data is built.
jest.mock('../../../utils/files/formData', () => ({ formDataOf: async (parts: unknown) => parts }));
jest.mock('../../../utils/files/showDocumentPicker');
// Refused attempts raise an alert, which has nowhere to appear in a test.
jest.spyOn(Alert, 'alert').mockImplementation(() => {});

it('names a test among the results once, however often its document is sent', async () => {
  await changeLanguage('en');
  jest.mocked(showDocumentPicker).mockImplementation(async (onPicked) => {
    const file = { name: 'scan.pdf', uri: 'file:///scan.pdf', type: 'application/pdf' } as const;
    onPicked({ ...file, category: 'document' });
  });
  const createTestResult = jest.fn().mockRejectedValue({ message: 'Network Error' });
  // The lookup in useUploadDocument accepts only results stored since the sending, so the stubbed
  // result needs a current time.
  const created_at = new Date().toISOString();
  const getTestResult = async () =>
    envelope({ data: [{ id: 1, test_result_name: 'Glucose', created_at }] });
  const uploadDocument = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockResolvedValue(envelope({}));
  await openScreen(
    TestDocument,
    {
      getCarePlanDocument: async () => envelope({ data: [], current_page: 1, last_page: 1 }),
      createTestResult,
      getTestResult,
      uploadDocument,
    },
    { careplan: { id: 9, person_id: 7 } },
  );
  await press('button', 'Upload image');
  fireEvent.changeText(screen.getByLabelText('Document name'), 'Glucose');
  await press('button', 'Document');
  await press('button', 'Update');
  // The first press fails while creating the result, so the document is never reached.
  expect(uploadDocument).not.toHaveBeenCalled();
  await press('button', 'Update');
  await press('button', 'Update');
  // The second press finds the result by its name instead of creating it again, then the upload is
  // refused with 500. The third skips the result and the upload succeeds: two uploads, one
  // creation.
  expect(uploadDocument).toHaveBeenCalledTimes(2);
  expect(createTestResult.mock.calls).toEqual([
    [
      {
        person_diseases_id: 9,
        person_id: 7,
        test_result_name: 'Glucose',
        test_result_desc: '',
        type: 1,
      },
    ],
  ]);
  // The sheet closes after success, taking its name field with it.
  expect(screen.queryByLabelText('Document name')).toBeNull();
});
