/*
 * Shows the address book for editing: a press opens EditAddress with that address's id.
 */
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { AddressBook } from './parts/AddressBook';

export default function MarketAddress() {
  const { navigate } = useOwnScreen();
  return <AddressBook onPress={({ id }) => navigate('EditAddress', { addressId: id })} />;
}
