/*
 * Renders `SlideView` with handmade query states and checks what somebody in the meeting sees and
 * can press. `draw` supplies a loaded list with one case, and each test overrides only what it is
 * about. The slides speak Vietnamese, the default of `firstPresentation`, while the app around
 * them is set to English; the expected texts therefore come in both languages.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import type { Loading } from '../../../../Components/lists/Loaded';
import { changeLanguage } from '../../../../i18n/i18n';
import { navigate } from '../../../../navigation/navigationService';
import { firstPresentation } from '../presentation';
import type { OpenRoom } from '../queries';
import { SlideView } from './SlideView';

// Opening a paper ends in this function, so the last test can read from it which screen was asked
// for and with what.
jest.mock('../../../../navigation/navigationService', () => ({ navigate: jest.fn() }));
// Pressing the report logs an event before the PDF opens; this logger swallows it.
globalThis.$amp = { logEvent() {} } as never;

const refetch = jest.fn();
const onOpenPicture = jest.fn();
const known = { id: 1, patient_name: 'Võ Văn Tài' } as MdtCase;

/**
 * `cases` is spread last, so an explicit `data: undefined` replaces the known case. The client is
 * needed because the case slide watches running mutations, and a new one for each drawing keeps
 * them apart.
 */
const draw = (showing_id: number | null, cases: Partial<Loading<MdtCase[]>>) =>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <SlideView
        shown={{ ...firstPresentation, showing_id }}
        room={{ id: 9001, name: 'Endocrinology' } as OpenRoom}
        day={new Date(2026, 11, 23)}
        cases={{ data: [known], error: null, isFetching: false, refetch, ...cases }}
        checkins={{ data: [], error: null, isFetching: false, refetch }}
        onApprove={jest.fn()}
        onOpenPicture={onOpenPicture}
        onShrink={jest.fn()}
      />
    </QueryClientProvider>,
  );

beforeEach(async () => {
  await changeLanguage('en');
  // The mock is shared by the tests: without clearing it, a reload pressed in one would satisfy
  // `toHaveBeenCalled` in the next.
  refetch.mockClear();
});

test('a case that this phone doesn’t know is called missing, and can be asked for', () => {
  // Case 2 isn't in the list, which holds only case 1. While the list is being fetched it may
  // still arrive, so nothing is called missing yet.
  draw(2, { isFetching: true });
  expect(screen.queryByText(/couldn’t be loaded/)).toBeNull();
  draw(2, {});
  screen.getByText(/couldn’t be loaded/);
  expect(screen.queryByText(/Võ Văn Tài/)).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  expect(refetch).toHaveBeenCalled();
});

test('the title doesn’t hide that the cases can’t be loaded', () => {
  draw(null, { data: undefined, isFetching: true });
  screen.getByText('Endocrinology');
  // With neither data nor a fetch under way, the title gives way to the error and its button.
  draw(null, { data: undefined, error: { response: { status: 503 } } });
  fireEvent.press(screen.getByRole('button'));
  expect(refetch).toHaveBeenCalled();
});

test('a case that nobody has translated is shown in its own words', () => {
  const [patient_diagnostic, patient_diseases_current_cure] = ['Suy giáp', 'Mệt mỏi từ ba tháng'];
  // An empty `multilang` leaves no translation to prefer, so both facts must come from the case
  // itself.
  draw(1, {
    data: [{ ...known, multilang: [], patient_diagnostic, patient_diseases_current_cure }],
  });
  screen.getByText(patient_diagnostic);
  screen.getByText(patient_diseases_current_cure);
});

test('a report or picture that is opened from a slide says whose it is: the next one is about somebody else', () => {
  const url = 'https://files.test/report.pdf';
  const concluding = { multilang: [{ lang: 1, file_name_printing: url }] };
  const xray = { image_url_1: 'https://files.test/x.png', image_name_1: 'X-ray' };
  draw(1, { data: [{ ...known, ...xray, concluding } as unknown as MdtCase] });
  // The button is found by its Vietnamese label, and the same label becomes the title of the PDF.
  fireEvent.press(screen.getByRole('button', { name: 'Biên bản hội chẩn' }));
  const file = { url, title: 'Biên bản hội chẩn', patient: 'Võ Văn Tài' };
  expect(navigate).toHaveBeenCalledWith('PDFViewer', file);
  fireEvent.press(screen.getByRole('button', { name: 'X-ray' }));
  const picture = expect.objectContaining({ name: 'X-ray', patient: 'Võ Văn Tài' });
  expect(onOpenPicture).toHaveBeenCalledWith(picture);
});
