/*
 * Shows how an invoice stands and offers a button to open it, whatever its status. The colour and
 * the wording come from paymentStates; the price takes the place of the wording where a state has
 * none.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { getColor } from '../../../utils/colors';
import { priceText } from '../../../utils/money';
import { paymentStates } from '../records';

export const PaymentCard = ({ invoice }: { invoice: Invoice }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { id, token, price, status } = invoice;
  // Status 1 has a colour but no text, so the price appears in red; 2 and 3 show their translated
  // text. A status outside the table gives undefined, and no text is shown.
  const state = paymentStates[status];
  // Computed for each status, though only a state without a text displays it.
  const unpaid = priceText(price, t('TelemedicineDetailScreen.vnDong'));

  return (
    <Card tx="TelemedicineDetailScreen.payment">
      <View style={styles.row}>
        <Text style={[styles.state, { color: getColor(state?.color) }]}>
          {state && (state.text ? t(state.text) : unpaid)}
        </Text>
        <PrimaryButton
          tx="TelemedicineDetailScreen.invoice"
          onPress={() => navigate('InvoiceScreen', { id, token })}
          customStyle={styles.button}
        />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  state: { ...textStyles.strong, flex: 1 },
  button: { backgroundColor: getColor('sub-main-color'), paddingHorizontal: 24 },
});
