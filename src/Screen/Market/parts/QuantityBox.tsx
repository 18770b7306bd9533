import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = {
  quantity: number;
  /** Gets a function, because quick taps come before the last change is rendered. */
  onChange: (change: (quantity: number) => number) => void;
  /** With this, the "less" button becomes a delete button at the last unit. */
  onRemove?: () => void;
};

/** Of what is typed: the stock limits the order. */
const MOST_DIGITS = 6;

export const QuantityBox = ({ quantity, onChange, onRemove }: Props) => {
  const t = useText();
  // An emptied field stays empty for the next digit, and counts as one.
  const [isEmpty, setEmpty] = useState(false);
  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    setEmpty(!digits);
    onChange(() => (digits ? Number(digits) : 1));
  };
  // On phones the field keeps the cursor while a button beside it is pressed.
  const step = (change: (quantity: number) => number) => {
    setEmpty(false);
    onChange(change);
  };
  const isLast = !!onRemove && quantity <= 1;
  return (
    <View role="group" aria-label={t('Market.product.quantity')} style={styles.box}>
      <IconButton
        icon={isLast ? Images.TRASH_BLUE : Images.minus}
        label={t(isLast ? 'common.delete' : 'Market.product.less')}
        onPress={isLast ? onRemove : () => step((now) => Math.max(now - 1, 1))}
        size={20}
        style={styles.button}
      />
      <TextInput
        aria-label={t('Market.product.quantity')}
        inputMode="numeric"
        maxLength={MOST_DIGITS}
        selectTextOnFocus
        value={isEmpty ? '' : String(quantity)}
        onChangeText={type}
        onBlur={() => setEmpty(false)}
        style={styles.field}
      />
      <IconButton
        icon={Images.ADD}
        label={t('Market.product.more')}
        onPress={() => step((now) => now + 1)}
        size={20}
        style={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
  },
  button: { height: 44, width: 44 },
  field: { ...textStyles.strong, height: 44, padding: 0, textAlign: 'center', width: 48 },
});
