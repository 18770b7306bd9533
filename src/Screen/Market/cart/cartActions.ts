import type { EcomVariant } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { askToConfirm } from '../../../utils/askToConfirm';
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
    askToConfirm('Market.cart.removeProduct', () => save((lines) => removeLines(lines, [id]))),
};
