/*
 * Checks the address screens against a faked back end: that the book doesn't show an outdated
 * address after an edit, and that a copied phone number is sent without its spaces. The first test
 * goes through book, form and book again, so it covers saving and reloading together.
 */
import { useRoute } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import CreateAddress from './CreateAddress';
import EditAddress from './EditAddress';
import MarketAddress from './MarketAddress';

/**
 * One component plays both screens, because openScreen is given a single one. The isBook parameter
 * picks which.
 */
const BookOrAddress = () => {
  const { isBook } = useRoute().params as { isBook: boolean };
  return isBook ? <MarketAddress /> : <EditAddress />;
};

it('shows no address as it was before the doctor changed it', async () => {
  await changeLanguage('en');
  const address = {
    id: 4,
    name: 'Hoa',
    phone: '0912345678',
    city: 'Huế',
    address: '1 Lê Lợi',
    email: 'hoa@example.com',
    default: 1,
  };
  const getListEcomAddress = jest.fn().mockResolvedValue({ data: [address] });
  const requests = {
    getListEcomAddress,
    getEcomAddressDetail: async () => ({ status: 200, data: address }),
    updateEcomAddress: async () => ({ status: 200, data: address }),
  };
  // The same object is changed between openings, so each openAnew finds the new value of isBook.
  const shown = { addressId: 4, isBook: true };
  const { goBack, openAnew } = await openScreen(BookOrAddress, requests, shown);
  expect(screen.getByText('1 Lê Lợi, Huế')).toBeVisible();
  await goBack();

  shown.isBook = false;
  await openAnew();
  const street = screen.getByDisplayValue('1 Lê Lợi');
  await act(async () => fireEvent.changeText(street, '9 Trần Phú'));
  await press('button', 'Save');

  shown.isBook = true;
  // The second request for the list never settles. Whatever the book shows now can only come from
  // what was kept earlier, so the old street must not appear.
  getListEcomAddress.mockReturnValue(new Promise(() => {}));
  await openAnew();
  expect(screen.queryByText('1 Lê Lợi, Huế')).toBeNull();
});

it('takes a phone number as it was copied from a contact', async () => {
  await changeLanguage('en');
  // Echoes the form with an id, since an answer without one counts as a failure.
  const createEcomAddress = jest.fn(async (form: object) => ({ ...form, id: 5 }));
  await openScreen(CreateAddress, { createEcomAddress });
  const type = (label: string, text: string) =>
    fireEvent.changeText(screen.getByLabelText(label), text);
  type('Fullname', 'Hoa');
  // Three groups of 3, 4 and 4 digits, expected to arrive as the 11 digits 02838554137.
  type('Phone Number', '028 3855 4137');
  type('Specific address', '1 Lê Lợi');
  type('Email', 'hoa@example.com');
  await press('button', 'Save');
  expect(createEcomAddress).toHaveBeenCalledWith(expect.objectContaining({ phone: '02838554137' }));
});
