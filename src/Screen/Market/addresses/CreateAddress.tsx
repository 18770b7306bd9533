import { AddressFields } from './parts/AddressFields';
import { useAddAddress } from './queries';
import type { AddressForm } from './records';

const empty: AddressForm = { name: '', phone: '', city: '', address: '', email: '', default: 1 };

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
