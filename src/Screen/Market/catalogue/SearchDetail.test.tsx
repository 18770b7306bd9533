/*
 * Checks that the submit key of the keyboard starts a search with the typed text, and does nothing
 * while the field is empty.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { openScreen } from '../../../testing/openScreen';
import SearchDetail from './SearchDetail';

// Replaced by a mock so that the test can see the call without a real navigator.
jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));
jest.mock('../parts/MarketButtons', () => ({ CartAndAccount: () => null }));

it('searches with the key of the keyboard, once there is something to look for', async () => {
  await changeLanguage('en');
  await openScreen(SearchDetail, {});
  // Looked up anew for each event, so that it is the field as last rendered.
  const field = () => screen.getByLabelText(/^Enter product name/);
  await act(async () => fireEvent(field(), 'submitEditing'));
  expect(navigate).not.toHaveBeenCalled();
  fireEvent.changeText(field(), 'găng');
  await act(async () => fireEvent(field(), 'submitEditing'));
  expect(navigate).toHaveBeenCalledWith('SearchProduct', { keyword: 'găng' });
});
