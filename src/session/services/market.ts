import { store } from '../../store/store';
import { openMarket } from '../openMarket';
import type { Service } from '../Service';

/** The sign-in opens the shop, but the app may be closed or cut off before it is found. */
export const market: Service = {
  name: 'market',
  start: () => (store.getState().authStackReducer.ecom_supplier ? undefined : openMarket()),
};
