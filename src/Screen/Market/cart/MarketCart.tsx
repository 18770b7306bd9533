import { RefreshControl, StyleSheet, View } from 'react-native';
import { FormScroll } from '../../../Components/forms/FormScroll';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { moneyText } from '../../../utils/money';
import { tell } from '../../../utils/tell';
import { AmountRow } from '../parts/AmountRow';
import { OnlyAccount } from '../parts/MarketButtons';
import { cart } from './cart';
import { cartActions } from './cartActions';
import { idOf, isSelected, orderedLines, totalOf } from './lines';
import { CartRow } from './parts/CartRow';
import { CheckBox } from './parts/CheckBox';
import { Suggestions } from './parts/Suggestions';
import { TotalBar } from './parts/TotalBar';
import { useCart } from './useCart';

export default function MarketCart() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const lines = useCart();

  const total = totalOf(lines ?? []);

  const purchase = () => {
    if (orderedLines(lines ?? []).length) navigate('Payment');
    else tell(t('Market.cart.chooseProduct'), { at: 'bottom' });
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Market.cart.cart')} RightComponents={<OnlyAccount />} />
      <FormScroll
        refreshControl={<RefreshControl refreshing={false} onRefresh={cart.refresh} />}
        contentStyle={styles.ground}
      >
        {lines?.length ? (
          <View style={styles.all}>
            <CheckBox
              isShown
              isChecked={lines.every(isSelected)}
              onCheck={(isChecked) => cartActions.select(lines.map(idOf), isChecked)}
              label={t('Market.cart.selectAll', { cartlength: lines.length })}
            />
          </View>
        ) : null}
        <View style={styles.lines}>
          {lines?.map((line) => (
            <CartRow key={idOf(line)} line={line} />
          ))}
        </View>
        {lines?.length === 0 ? <EmptyList /> : null}
        {/* Not before the cart is read: its products would push them down beneath a finger. */}
        {lines ? <Suggestions /> : null}
      </FormScroll>
      <TotalBar
        title="Market.cart.provisional"
        total={total}
        buttonTx="Market.cart.purchase"
        onPress={purchase}
      >
        <AmountRow title={t('Market.cart.total')} value={moneyText(total)} />
      </TotalBar>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100, flexGrow: 1 },
  all: { backgroundColor: Colors.white, marginBottom: 1, paddingHorizontal: 16 },
  lines: { gap: 1 },
});
