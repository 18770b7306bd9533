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
  const { navigate, isInFront } = useOwnScreen();
  const t = useText();
  const [variantId, setVariantId] = useState<Id>();
  const [quantity, setQuantity] = useState(1);
  const [sheet, setSheet] = useState<'closed' | 'open' | 'bought from'>('closed');
  // Looked up each time, since a reload may bring another price.
  const variant = product.variants.find(({ id }) => id === variantId);

  const addToCart = useOneAtATime(async () => {
    if (!variant) return;
    try {
      const line = lineOf(product, variant, quantity);
      await cart.change((lines) => addLine(lines, line, sheet === 'bought from'));
    } catch {
      return showAlert('common.unknownErrorMessage');
    }
    setSheet('closed');
    tell(t('Market.product.addSuccessfully'), { at: 'bottom' });
  });

  const buyNow = () => {
    // A second tap may come when the checkout has opened already.
    if (!variant || !isInFront()) return;
    // A toast would lie under the sheet.
    if (!quantity) return showAlert('Market.cart.chooseProduct');
    const line = lineOf(product, variant, quantity);
    // There it waits if he doesn't order after all. He can order without it, too.
    const waiting = { ...line, cart: { ...line.cart, boughtNow: quantity } };
    cart.change((lines) => addLine(lines, waiting)).catch(() => {});
    setSheet('bought from');
    navigate('Payment', { buyNowItem: [line] });
  };

  return {
    isOpen: sheet !== 'closed',
    open: () => setSheet('open'),
    close: () => setSheet('closed'),
    variant,
    setVariantId,
    quantity,
    setQuantity,
    addToCart,
    buyNow,
  };
};

export type ProductChoice = ReturnType<typeof useProductChoice>;
