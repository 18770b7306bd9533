import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { type ChosenMethod, paymentMethods } from '../../payment/records';

type Props = {
  visible: boolean;
  method: ChosenMethod;
  onChange: (method: ChosenMethod) => void;
  onClose: () => void;
};

/** A choice that wasn't applied is still selected when the sheet opens again. */
export const ChangePaymentModal = ({ visible, method, onChange, onClose }: Props) => {
  const [choice, setChoice] = useState(method);

  const apply = () => {
    onChange(choice);
    onClose();
  };

  return (
    <BottomSheet
      hasTitle
      visible={visible}
      onClose={onClose}
      label="Chọn hình thức thanh toán"
      style={styles.sheet}
    >
      <View role="radiogroup" style={styles.cards}>
        {paymentMethods.map(({ id, name, subTitle }) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === choice}
            onPress={() => setChoice(id)}
            style={[styles.card, id === choice && styles.chosen]}
          >
            <View style={styles.texts}>
              <Text style={textStyles.strong}>{name}</Text>
              {subTitle ? <Text style={textStyles.quiet}>{subTitle}</Text> : null}
            </View>
            <Image
              source={id === choice ? Images.CIRCLE_CHECKED : Images.CIRCLE_CHECK}
              style={styles.check}
            />
          </Pressable>
        ))}
      </View>
      <PrimaryButton text="Áp dụng" onPress={apply} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingHorizontal: 16 },
  cards: { gap: 12 },
  card: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: 64,
    padding: 12,
  },
  chosen: { borderColor: Colors.blue_5 },
  texts: { flex: 1, gap: 2 },
  check: { height: 24, width: 24 },
});
