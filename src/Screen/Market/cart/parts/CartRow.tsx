import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { moneyText } from '../../../../utils/money';
import { normalize } from '../../../../utils/normalize';
import { useOwnWidth } from '../../../../utils/useOwnWidth';
import { ProductPicture } from '../../parts/ProductPicture';
import { QuantityBox } from '../../parts/QuantityBox';
import type { CartLine } from '../../records';
import { cartActions } from '../cartActions';
import { idOf, isSelected } from '../lines';
import { CheckBox } from './CheckBox';
import { UnitPicker } from './UnitPicker';

const DELETE_WIDTH = 80;

/** A line of the cart. Swiped to the left it can be deleted. */
export const CartRow = ({ line }: { line: CartLine }) => {
  const { navigate } = useOwnScreen();
  const { width, onLayout } = useOwnWidth();
  const { product, cart } = line;
  const { name, slug, primary_image, variants } = product;
  const { quantity, variant } = cart;
  const id = idOf(line);
  const openProduct = () => navigate('ProductDetail', { slug });

  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      // The first is for phones, the second for browsers.
      snapToOffsets={[0, DELETE_WIDTH]}
      pagingEnabled
      onLayout={onLayout}
    >
      <View role="group" aria-label={name} style={[styles.row, { width }]}>
        <CheckBox
          isChecked={isSelected(line)}
          onCheck={(isChecked) => cartActions.select([id], isChecked)}
          label={name}
        />
        {/* Hidden from screen readers and the keyboard: the name beside it is the same link. */}
        <Touchable aria-hidden tabIndex={-1} onPress={openProduct}>
          <ProductPicture uri={primary_image} size={72} />
        </Touchable>
        <View style={styles.texts}>
          <Touchable role="link" onPress={openProduct}>
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
          </Touchable>
          <Text style={textStyles.link}>{moneyText(variant.price)}</Text>
          <View style={styles.choices}>
            <UnitPicker
              variant={variant}
              variants={variants}
              onPick={(unit) => cartActions.setVariant(id, unit)}
            />
            <QuantityBox
              quantity={quantity}
              onChange={(change) => cartActions.setQuantity(id, change)}
              onRemove={() => cartActions.askToRemove(id)}
            />
          </View>
        </View>
      </View>
      <Touchable onPress={() => cartActions.askToRemove(id)} style={styles.delete}>
        <Image source={Images.TRASH_CAN} style={styles.trash} />
        <TranslatedText tx="common.delete" style={whiteTexts.link} />
      </Touchable>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    flexDirection: 'row',
    gap: 8,
    padding: 16,
  },
  texts: { flex: 1, gap: 4 },
  name: { ...textStyles.strong, lineHeight: normalize(20) },
  choices: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  delete: {
    alignItems: 'center',
    backgroundColor: Colors.error,
    // As high as the row, also in browsers, which put a box of their own around it.
    flexGrow: 1,
    gap: 4,
    justifyContent: 'center',
    width: DELETE_WIDTH,
  },
  trash: { height: 24, tintColor: Colors.white, width: 24 },
});
