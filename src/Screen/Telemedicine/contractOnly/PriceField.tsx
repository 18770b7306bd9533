/*
 * Lets the doctor type a new price in whole digits, with the present one as the placeholder. The
 * text is tested as a whole before it reaches the parent: '12' passes, '12a' is dropped and the
 * field stays at '12', and an empty text passes, so the field can be cleared.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { InputField } from '../../../Components/forms/InputField';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { getColor } from '../../../utils/colors';

/**
 * The price is text because it is what has been typed so far; empty means that no new price is to
 * be saved.
 */
type Props = { invoice: Invoice | null; price: string; onChange: (price: string) => void };

/** A new price for an online appointment; what is free stays free. */
export const PriceField = ({ invoice, price, onChange }: Props) => {
  const t = useText();
  // Only an invoice with a price of exactly 0 locks the field. Without an invoice the comparison
  // is false, and the field stays open with an empty placeholder.
  const isFree = invoice?.price === 0;
  return (
    <View>
      <FieldLabel tx="AppointmentEditScreen.pay" />
      {isFree ? (
        <TranslatedText tx="AppointmentEditScreen.freeAppointment" style={styles.free} />
      ) : null}
      <InputField
        label={t('AppointmentEditScreen.pay')}
        readOnly={isFree}
        keyboardType="decimal-pad"
        placeholder={invoice ? String(invoice.price) : ''}
        placeholderTextColor={getColor('blur-gray')}
        value={price}
        onChangeText={(text) => /^\d*$/.test(text) && onChange(text)}
      >
        <Text style={textStyles.quiet}>VND</Text>
      </InputField>
    </View>
  );
};

const styles = StyleSheet.create({
  free: { ...textStyles.text, color: getColor('red'), marginBottom: 8 },
});
