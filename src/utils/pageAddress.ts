import { isWebAddress } from './isWebAddress';

/** With its scheme: without one, any words could pass for an address. */
export const pageAddress = (address: string) =>
  isWebAddress(address) ? address : `http://${address}`;
