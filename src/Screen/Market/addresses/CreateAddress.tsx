/*
 * Opens the shared address form with blank fields and an ordinary, not default, address. The draft
 * name must stay equal to the one in useAddAddress.
 */
import { AddressFields } from './parts/AddressFields';
import { useAddAddress } from './queries';
import { type AddressForm, ORDINARY } from './records';

const empty: AddressForm = {
  name: '',
  phone: '',
  city: '',
  address: '',
  email: '',
  default: ORDINARY,
};

export default function CreateAddress() {
  return (
    <AddressFields
      title="Market.address.new"
      draft="new address"
      initial={empty}
      save={useAddAddress()}
      savedTx="Market.address.addSuccessfully"
    />
  );
}
