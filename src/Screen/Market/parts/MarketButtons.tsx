/*
 * Draws the icon buttons that lead from the market's screens to its search, cart and account. Two
 * buttons can stand alone, and two groups nest them in a row: the larger group puts search before
 * the smaller one. Each button navigates for itself, so a header needs to pass nothing but a
 * keyword.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { useCart } from '../cart/useCart';

const icon = { tintColor: Colors.neutral_60 };

/**
 * The keyword travels as a route parameter, so the search screen receives what was searched for
 * here, or an empty string by default.
 */
const SearchButton = ({ keyword }: { keyword: string }) => {
  const { navigate } = useOwnScreen();
  return (
    <IconButton
      icon={Images.SEARCH}
      label={useText()('common.search')}
      onPress={() => navigate('SearchDetail', { keyword })}
      iconStyle={icon}
    />
  );
};

/** Counts the lines of the cart, whatever their quantities. */
export const OnlyCart = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Without a cart to read, the list counts as empty, and the button still works.
  const lines = useCart() ?? [];
  // Two lines with quantities 3 and 1 give 2. At 0 the label leaves the number out.
  const count = lines.length;
  return (
    <IconButton
      icon={Images.shopping_basket}
      label={count ? `${t('Market.cart.cart')}: ${count}` : t('Market.cart.cart')}
      count={count}
      onPress={() => navigate('MarketCart')}
      iconStyle={icon}
    />
  );
};

export const OnlyAccount = () => {
  const { navigate } = useOwnScreen();
  return (
    <IconButton
      icon={Images.ACCOUNT_TAB}
      label={useText()('AccountScreen.account')}
      onPress={() => navigate('MarketAccount')}
      iconStyle={icon}
    />
  );
};

export const CartAndAccount = () => (
  <View style={styles.group}>
    <OnlyCart />
    <OnlyAccount />
  </View>
);

export const SearchCartAccount = ({ keyword = '' }: { keyword?: string }) => (
  <View style={styles.group}>
    <SearchButton keyword={keyword} />
    <CartAndAccount />
  </View>
);

const styles = StyleSheet.create({
  group: { flexDirection: 'row', gap: 12 },
});
