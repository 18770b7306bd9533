/*
 * Loads the address named by the route and hands it to the shared form; until there is data,
 * Loaded stands in for the form under the same header.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import type { MarketParams } from '../routes';
import { AddressFields } from './parts/AddressFields';
import { changeAddress, readAddress, removeAddress, useAddress } from './queries';
import { formOf } from './records';

export default function EditAddress() {
  const t = useText();
  const { addressId } = useRoute<RouteProp<MarketParams, 'EditAddress'>>().params;
  const address = useAddress(addressId);

  // Saving ignores the form's plain values. It reads the address once more, gives that state to
  // merge and sends what merge returns, so the request builds on the server's present data and not
  // on what was loaded at opening. The draft name carries the id, which keeps drafts of different
  // addresses apart.
  if (address.data)
    return (
      <AddressFields
        title="Market.address.change"
        draft={`address ${addressId}`}
        initial={formOf(address.data)}
        save={async (_, merge) =>
          changeAddress(addressId, await merge(formOf(await readAddress(addressId))))
        }
        remove={() => removeAddress(addressId)}
        savedTx="Market.address.editSuccessful"
      />
    );
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Market.address.change')} />
      <Loaded query={address}>{() => null}</Loaded>
    </ScreenFrame>
  );
}
