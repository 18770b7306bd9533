import type { EcomVariant } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { showAlert } from '../../../utils/showAlert';
import type { CartLine } from '../records';
import { cart } from './cart';
import { changeQuantity, changeVariant, removeLines, selectLines } from './lines';

const save = (edit: (lines: CartLine[]) => CartLine[]) =>
  void cart.change(edit).catch(() => showAlert('common.unknownErrorMessage'));

/** What a doctor does with the lines of his cart; each is known by its variant. */
export const cartActions = {
  select: (ids: Id[], isSelected: boolean) => save((lines) => selectLines(lines, ids, isSelected)),

  setQuantity: (id: Id, change: (quantity: number) => number) =>
    save((lines) => changeQuantity(lines, id, change)),

  setVariant: (id: Id, variant: EcomVariant) => save((lines) => changeVariant(lines, id, variant)),

  askToRemove: (id: Id) =>
    alert(
      translate('common.alert'),
      translate('Market.cart.removeProduct'),
      [
        { text: translate('common.cancel'), style: 'cancel' },
        { text: translate('common.ok'), onPress: () => save((lines) => removeLines(lines, [id])) },
      ],
      { cancelable: false },
    ),
};
