import { navigate } from '../../../navigation/navigationService';
import { AddressBook } from './parts/AddressBook';

export default function MarketAddress() {
  return <AddressBook onPress={({ id }) => navigate('EditAddress', { addressId: id })} />;
}
