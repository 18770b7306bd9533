import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text } from 'react-native';
import type { EcomVariant } from '../../../../api/records/market';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { isInStock, unitPriceText } from '../../records';

type Props = {
  variant: EcomVariant;
  variants: EcomVariant[];
  onPick: (variant: EcomVariant) => void;
};

/** The unit of a line, which can be changed where the product is sold in several. */
export const UnitPicker = ({ variant, variants, onPick }: Props) => {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  const name = variant.ecom_unit?.name;
  if (variants.length < 2) return <Text style={textStyles.text}>{name}</Text>;

  return (
    <>
      <Touchable
        aria-label={`${t('Market.product.unit')}: ${name}`}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Text style={textStyles.text}>{name}</Text>
        <Image source={Images.triangle_black} resizeMode="contain" style={styles.arrow} />
      </Touchable>
      <BottomSheet
        hasTitle
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={t('Market.product.unit')}
        style={styles.sheet}
      >
        {variants.map((unit) => {
          const isSoldOut = !isInStock(unit);
          return (
            <Pressable
              key={unit.id}
              role="radio"
              aria-checked={unit.id === variant.id}
              disabled={isSoldOut}
              onPress={() => {
                setOpen(false);
                onPick(unit);
              }}
              style={styles.option}
            >
              <Text
                style={[
                  textStyles.text,
                  unit.id === variant.id && styles.chosen,
                  isSoldOut && styles.grey,
                ]}
              >
                {unitPriceText(unit)}
              </Text>
            </Pressable>
          );
        })}
      </BottomSheet>
    </>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 44 },
  arrow: { height: 8, width: 8 },
  chosen: { color: Colors.blue_5, fontFamily: FontPicker.Inter.semiBold },
  grey: { color: Colors.neutral_40 },
  sheet: { paddingHorizontal: 16 },
  option: {
    borderColor: Colors.gray_300,
    borderTopWidth: 1,
    justifyContent: 'center',
    minHeight: 52,
  },
});
