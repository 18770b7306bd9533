/*
 * Shows the address book as a choice, with the address picked so far marked.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { MarketParams } from '../routes';
import { AddressBook } from './parts/AddressBook';

/** Where an order goes to */
export default function SelectAddress() {
  const { goBack } = useOwnScreen();
  const { params } = useRoute<RouteProp<MarketParams, 'SelectAddress'>>();
  return (
    <AddressBook
      isChoice
      selectedId={params.selectedItem?.id}
      onPress={(address) => {
        // The choice goes back through the callback in the route's parameters, before this screen
        // is left.
        params.setSelectedItem(address);
        goBack();
      }}
    />
  );
}
