/*
 * Shows the field for an appointment's price, with the present price as placeholder and the new
 * one as text held by the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Invoice } from '../../../../api/records/appointments';
import { FieldLabel } from '../../../../Components/forms/FieldLabel';
import { InputField } from '../../../../Components/forms/InputField';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { useText } from '../../../../i18n/useText';
import { getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

type Props = { invoice: Invoice | null; price: string; onChange: (price: string) => void };

/** A new price for an online appointment; what is free stays free. */
export const PriceField = ({ invoice, price, onChange }: Props) => {
  const t = useText();
  // Only a price of exactly 0 locks the field. Without an invoice the comparison is with
  // undefined, so the field stays editable and has an empty placeholder.
  const isFree = invoice?.price === 0;
  // Text is passed on only if it consists of digits: "150000" gets through, "1.5" is dropped and
  // the former price stays. Empty text passes too, so that the field can be cleared.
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
        <Text style={styles.currency}>VND</Text>
      </InputField>
    </View>
  );
};

const styles = StyleSheet.create({
  free: {
    color: getColor('red'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
    marginBottom: 8,
  },
  currency: { color: getColor('gray-text'), fontFamily: FontPicker.bold, fontSize: normalize(14) },
});
