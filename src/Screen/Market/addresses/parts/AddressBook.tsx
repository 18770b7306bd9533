/*
 * Lists the doctor's addresses page by page, with a search in the header and a button for a new
 * one. The same list serves editing and choosing: the parent decides with isChoice and handles the
 * press. What is typed becomes the keyword of useAddresses, which fetches the matching pages.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EcomAddress } from '../../../../api/records/market';
import type { Id } from '../../../../api/records/values';
import { underButton } from '../../../../Components/buttons/FloatingButton';
import { RoundAddButton } from '../../../../Components/buttons/RoundAddButton';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../../Components/lists/PagedList';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { useAddresses } from '../queries';
import { AddressCard } from './AddressCard';

type Props = {
  onPress: (address: EcomAddress) => void;
  /** The list is for choosing one address, not for editing them. */
  isChoice?: boolean;
  /**
   * Has an effect only together with isChoice. Left out, no card is marked.
   */
  selectedId?: Id;
};

/** All addresses of the doctor, to change one or to choose it. */
export const AddressBook = ({ onPress, isChoice, selectedId }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Part of the query's key, so each new keyword has its own pages and starts out as an empty
  // search.
  const [keyword, setKeyword] = useState('');
  const addresses = useAddresses(keyword);
  // In a choice each card gets true or false, and the list is a radio group. Otherwise isSelected
  // stays undefined, not false, because AddressCard tells a button from a radio by that
  // difference.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        title={t('Market.account.address')}
        onTextChange={setKeyword}
      />
      <View style={styles.ground}>
        <PagedList
          pages={addresses}
          role={isChoice ? 'radiogroup' : undefined}
          contentStyle={styles.rows}
          renderRow={(address) => (
            <AddressCard
              address={address}
              isSelected={isChoice ? address.id === selectedId : undefined}
              onPress={() => onPress(address)}
            />
          )}
        />
      </View>
      <RoundAddButton tx="Market.address.new" onPress={() => navigate('CreateAddress')} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  rows: { paddingHorizontal: 16, ...underButton },
});
