import { useState } from 'react';
import type { EcomProduct } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { cart } from '../cart/cart';
import { addLine, lineOf } from '../cart/lines';

/** Which unit of a product the doctor wants and how many, and what he does with them. */
export const useProductChoice = (product: EcomProduct) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const [variantId, setVariantId] = useState<Id>();
  const [quantity, setQuantity] = useState(1);
  // Looked up each time, since a reload may bring another price.
  const variant = product.variants.find(({ id }) => id === variantId);

  const addToCart = useOneAtATime(async (onAdded: () => void) => {
    if (!variant) return;
    try {
      await cart.change((lines) => addLine(lines, lineOf(product, variant, quantity)));
    } catch {
      return showAlert('common.unknownErrorMessage');
    }
    onAdded();
    tell(t('Market.product.addSuccessfully'), { at: 'bottom' });
  });

  const buyNow = () => {
    if (!variant) return;
    if (quantity) navigate('Payment', { buyNowItem: [lineOf(product, variant, quantity)] });
    // A toast would lie under the sheet.
    else showAlert('Market.cart.chooseProduct');
  };

  return { variant, setVariantId, quantity, setQuantity, addToCart, buyNow };
};

export type ProductChoice = ReturnType<typeof useProductChoice>;
